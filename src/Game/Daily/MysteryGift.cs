namespace Zestova.Game.Daily;

/// <summary>
/// Four parcels, for a new sight or restaurant: one is free, whichever the player takes, and each other one costs a video.
/// Until the free one is unpacked the gift stays the player's, and the map brings it again (<see cref="Gates.GiftsWaiting"/>).
/// </summary>
[Template("Prefabs/MysteryGift")]
public sealed class MysteryGift : UIPopup
{
    private const int Parcels = 4;

    private readonly Row ParentItem = new("Parcels") { Gap = 26, Y = -70 };
    private readonly List<ItemMysteryGift> lstClones = [];
    private readonly Button btnClose;
    private int calling;

    public MysteryGift() => btnClose = new Button("ui/close", Close) { Position = new Vector2(520, 236), Sound = AudioManage.Closing };

    public static MysteryGift? Instance => Newest<MysteryGift>();

    /// <summary>Nothing was unpacked yet.</summary>
    public bool FreeClaim { get; private set; } = true;

    /// <summary>Whoever closes it before he has unpacked anything gets the first parcel.</summary>
    protected override void OnClose()
    {
        if (!btnClose.IsActive) return;
        if (!FreeClaim || lstClones.Count == 0)
        {
            HidePopup();
            return;
        }
        btnClose.IsActive = false;
        lstClones[0].Opened = HidePopup;
        lstClones[0].Claim();
    }

    /// <summary>Pays what is in a parcel. What was really paid comes back.</summary>
    internal int Pay(REWARD_TYPE kind, int amount)
    {
        var paid = Rewards.Grant(kind, amount, "Reward_MisteryGift");
        if (FreeClaim) Gates.GiftsWaiting--;
        FreeClaim = false;
        return paid;
    }

    /// <summary>The other parcels cost a video from now on.</summary>
    internal void UpdateStatusClaim()
    {
        foreach (var parcel in lstClones)
        {
            parcel.UpdateUI();
            parcel.IsCalling = false;
        }
    }

    protected override void Created()
    {
        GameSetting.checkClaimMysteryGift = false;
        base.Created();
        InitItemMystery();
    }

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    protected override Node Build() => new Node("MysteryGift")
    {
        Children =
        {
            new WinRibbon(Texts.Of("MysteryGift/Title")) { Y = 220 },
            ParentItem,
            btnClose,
        },
    };

    /// <summary>Draws another row of the table for each parcel.</summary>
    private void InitItemMystery()
    {
        var gifts = Table.GiftboxLandmark.Value.SelectMany(static row => row.Prizes).ToArray();
        App.Random.Shuffle(gifts);
        foreach (var (kind, amount) in gifts.Take(Parcels)) lstClones.Add(new ItemMysteryGift(this, kind, amount, lstClones.Count + 1));
        ParentItem.Children.Add(lstClones);
        Every(2.2f, CallNext, first: 0.5f);
    }

    // One parcel after the other, so that each is seen. While one is unpacked the others keep still.
    private void CallNext()
    {
        if (GameSetting.checkClaimMysteryGift) return;
        calling++;
        for (var i = 0; i < lstClones.Count; i++) lstClones[i].IsCalling = i == calling % lstClones.Count;
    }

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
