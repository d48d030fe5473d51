using System.Collections;

namespace Zestova.Game.Daily;

/// <summary>A parcel of the mystery gift. What is in it is paid the moment it begins to open.</summary>
internal sealed class ItemMysteryGift : Node
{
    private readonly MysteryGift gift;
    private readonly REWARD_TYPE Type_Reward;
    private readonly int Quantity;
    private readonly Picture parcel;
    private Button? btnClaim;
    private bool Claimed;

    public ItemMysteryGift(MysteryGift gift, REWARD_TYPE kind, int amount, int place) : base("Parcel")
    {
        parcel = new Picture($"festive/parcel-{place}") { Y = 40 };
        (this.gift, Type_Reward, Quantity) = (gift, kind, amount);
        Size = new Vector2(220, 330);
        Children.Add(new Button(Claim) { Size = new Vector2(200, 200), Y = 40, Sound = "", Children = { parcel.At(Spot.Center, 0, 0) } });
        parcel.Add(new EffectGift { IsOn = false });
        UpdateUI();
    }

    /// <summary>Called when the parcel has been unpacked and its reward has landed.</summary>
    public Action? Opened { get; set; }

    /// <summary>Asks to be taken; only while nobody has.</summary>
    public bool IsCalling
    {
        set => parcel.Get<EffectGift>()!.IsOn = value && !Claimed;
    }

    /// <summary>A tap: the first parcel is free, the others open after a video.</summary>
    public void Claim()
    {
        if (Claimed || GameSetting.checkClaimMysteryGift) return;
        AudioManage.instance.PlayButtonNormalClick();
        if (gift.FreeClaim) StepFirstClaim();
        else WatchAds();
    }

    /// <summary>Open, open for a video, or yours.</summary>
    public void UpdateUI()
    {
        btnClaim?.Destroy();
        btnClaim = Claimed
            ? new TextButton(Texts.Of("Giftbox_Received"), "grey", 200, 84) { IsEnabled = false }
            : new TextButton(Texts.Of("Giftbox_Open"), gift.FreeClaim ? "green" : "yellow", 200, 84, Claim, gift.FreeClaim ? null : "ui/video") { Sound = "" };
        btnClaim.Y = -120;
        Children.Add(btnClaim);
    }

    private void WatchAds() => AllAdsController.Watch("Mystery Gift", "Reward_Mystery_Gift", () =>
    {
        if (IsDestroyed || Claimed) return;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsLandMark();
        StepFirstClaim();
    });

    private void StepFirstClaim()
    {
        Claimed = GameSetting.checkClaimMysteryGift = true;
        var paid = gift.Pay(Type_Reward, Quantity);
        OnItsWay.Add(this, (Type_Reward, paid));
        gift.UpdateStatusClaim();
        Run(Unpack(paid));
    }

    private IEnumerator Unpack(int paid)
    {
        AudioManage.instance.PlayCollectCream();
        parcel.Get<EffectGift>()!.IsOn = false;
        parcel.PunchScale(new Vector2(1.2f, 0.8f), 0.45f);
        yield return 0.45f;
        EffectController.Instance.RunEffect(parcel, EffectName.EffectStar);
        Children.Add(Confetti.Shot().At(Spot.Center, 0, 40));
        parcel.ScaleTo(1.4f, 0.2f);
        parcel.FadeTo(0, 0.2f);
        var cell = AddChild(new ItemRewardPopup(Type_Reward, paid, 170) { Y = 40, Zoom = 0 });
        yield return cell.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        yield return 0.5f;
        // A booster stays where it is seen: no backpack comes for it here.
        if (ItemRewardPopup.GetPosEnd(Type_Reward) is not null) cell.FlyCopy(Finish);
        else Finish();
    }

    private void Finish()
    {
        // Where the gift closes now, nothing else is opened any more.
        if (Opened is { } opened) After(0.5f, opened);
        else GameSetting.checkClaimMysteryGift = false;
    }
}
