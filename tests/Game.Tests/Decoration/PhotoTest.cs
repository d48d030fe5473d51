namespace Zestova.Game.Tests.Decoration;

/// <summary>The photo of all that was built.</summary>
public sealed class PhotoTest : DecorationTest
{
    [Fact]
    public void NoTapKeepsThePhotoOfTheWholeGardenAway()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 1000;
        Enter(1);
        for (var thing = 1; thing <= Area.State.Things; thing++) Area.Choose(thing, 1, isPaid: false);
        Step(0.5f);
        Tap(ButtonMap.Instance!.Find("map")!);
        Step(4);
        Assert.IsType<CongratDecorate>(UIController.Instance.Newest).Close();
        Step(1);
        // Another look is nothing new.
        Area.Choose(1, 2, isPaid: true);
        Step(4);
        Assert.Null(App.Stage.Root.FindFirst<CongratDecorate>());
    }

    /// <summary>It comes a moment after the last thing was chosen, once and never again. The player is about to tap something in the garden.</summary>
    [Fact]
    public void ThePhotoOfAllThatWasBuiltStaysForATapThatWasMeantForTheGarden()
    {
        UIController.Instance.InitCongratDecorate();
        foreach (var isGone in (bool[])[false, true])
        {
            Step(0.2f);
            App.Stage.Input.Tap(new Vector2(300, 60));
            Step(1);
            Assert.Equal(isGone, App.Stage.Root.FindFirst<CongratDecorate>() is null);
        }
    }

    [Fact]
    public void BothEndsOfTheHarbourPassByInItsPhoto()
    {
        Templates.Prepare("Prefabs/CongratDecorate", "harbour");
        UIController.Instance.InitCongratDecorate();
        Step();
        var photo = App.Stage.Root.FindAll<Node>().First(static node => node.Name == "Photo").Children[0];
        var places = new List<float>();
        for (var tenths = 0; tenths < 300; tenths++)
        {
            places.Add(photo.X);
            Step(0.1f);
        }
        Assert.Equal((photo.Width - photo.Parent!.Width) / 2, places.Max(), 1f);
        Assert.Equal(-places.Max(), places.Min(), 1f);
    }
}
