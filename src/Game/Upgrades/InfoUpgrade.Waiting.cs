namespace Zestova.Game.Upgrades;

/// <summary>An upgrade on its way: the van drives along, gems or a video bring it sooner.</summary>
public sealed partial class InfoUpgrade
{
    /// <summary>How far the van drives.</summary>
    private const float Road = 232;

    private Signs? signs;

    /// <summary>Gems that bring the upgrade now, as its button says.</summary>
    public int gemSpeed { get; private set; }

    private DataTimeUpgrade? Wait => TimedUpgrades.Of(Item);

    /// <summary>What changes every second.</summary>
    private sealed record Signs(Label Time, LoadingBar Way, Node Van, Label Gems, Label Video);

    /// <summary>Shows how far the van has come.</summary>
    public void UpdateStateTime()
    {
        if (signs is not { } shown || Wait is not { } wait) return;
        var part = Math.Clamp(1 - (wait.Left / (float)wait.TimeWait), 0, 1);
        shown.Time.Text = TimeText.Left(TimeSpan.FromSeconds(wait.Left));
        shown.Way.Progress = part;
        shown.Van.X = (part - 0.5f) * Road;
        gemSpeed = TimedUpgrades.GemPrice(wait);
        shown.Gems.Text = $"{gemSpeed}";
        shown.Video.Text = Texts.Of(TimedUpgrades.IsNear(wait) ? "Upgrade/btn_GetNow" : "Upgrade/btn_watchvideo");
    }

    /// <summary>Pays gems, and the upgrade is here.</summary>
    public void GetNowGem()
    {
        if (Wait is not { } wait || StoreDoor.IgnoresTap()) return;
        if (TimedUpgrades.FinishForGems(wait, gemSpeed)) popup.ShowDone(wait);
        else StoreDoor.LacksGems(gemSpeed);
    }

    /// <summary>Watches a video: half of the time that is left is gone, or all of it.</summary>
    public void GetNowAds() => AllAdsController.Watch("Watch_ads_upgrade", "Watch_ads_upgrade", () =>
    {
        if (Wait is not { } wait) return;
        if (TimedUpgrades.Shorten(wait)) popup.ShowDone(wait);
        else UpdateStateTime();
    });

    private Panel ShowWait(TableUpgrade next)
    {
        var way = new LoadingBar(Road + 100, 26);
        var van = new Picture("map/car")
        {
            Y = 14, Components = { new TutorialTarget(PosTarget.ImgOto), new TutorialTarget(PosTarget.HandImgOto) },
        }.Within(76, 50);
        way.Children.Add(van);
        var time = new Label("00:00", Looks.Number, 130, 40);
        var gems = TileButton.Price(Texts.Of("Upgrade/btn_GetNow"), "ui/icons/gem", "0", "green", 230, 112, GetNowGem);
        gems.Components.Add(new TutorialTarget(PosTarget.BtnGetNow));
        gems.Components.Add(new TutorialTarget(PosTarget.HandBtnGetNow));
        var video = TileButton.Price(Texts.Of("Upgrade/btn_watchvideo"), "ui/video", "", "yellow", 230, 112, GetNowAds);
        video.IsActive = next.Double_Speed_ad > 0;
        signs = new Signs(time, way, van, gems.FindAll<Label>().Last(), video.FindFirst<Label>()!);
        UpdateStateTime();
        popup.ExplainWait();
        var words = MakeValues(next);
        words.Children.Add(
        [
            new Row { Gap = 10, Children = { new Label(Texts.Of("Upgrade/ContentTime"), Looks.Body, 270, 40) { Hugs = true }, time } },
            new Node { Size = new Vector2(Inner, 52), Children = { way.At(Spot.Bottom, 0, 14) } },
        ]);
        return Compare(words, video, gems);
    }
}
