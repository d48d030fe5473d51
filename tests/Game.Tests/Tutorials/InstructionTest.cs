namespace Zestova.Game.Tests.Tutorials;

public sealed class InstructionTest : Kitchen.KitchenTest
{
    private static Node Bar => UIInstructionHandle.Instance!.Node.Children[0];

    /// <summary>A dish that is held shows how it is made, in an order and on its plate, until the finger is lifted. The shift doesn't wait.</summary>
    [Theory]
    [InlineData(0.4f, false)]
    [InlineData(1.1f, true)]
    public void ADishThatIsHeldShowsItsRecipe(float seconds, bool isShown)
    {
        Open("2, 5");
        var guest = Seat(2)[1];
        Shift.Plates[0].Put(6);
        foreach (var dish in (Node[])[guest.StatusObj.LstImgProduct[0], Shift.Plates[0].Node])
        {
            App.Stage.Input.Down(dish.StagePosition);
            Step(seconds);
            Assert.Equal(isShown, Bar.X == 0);
            App.Stage.Input.Up(dish.StagePosition);
            Step(1);
            Assert.True(Bar.X <= -Bar.Width);
        }
        Assert.Equal(
            (isShown, false, false),
            (DataUtils.HasKey(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL), GameSetting.isOnPause, GameSetting.BrokenRules[Goals.NoBin]));
    }

    [Theory]
    [InlineData(2, 9, "pancake1 sot1 qua1 = base-a1 + jam_1 + fruit_1")]
    // What comes ready out of a machine.
    [InlineData(2, 1, "Juice_1 = juice-machine1")]
    [InlineData(3, 12, "Kem12 = maykemlv1 + che_lv1")]
    [InlineData(6, 10, "icream2_1 = catalan-cream1")]
    public void ARecipeNamesTheDishAndAllThatGoesIntoIt(int restaurant, int dish, string expected)
    {
        Open(restaurant, upgrades: 1);
        App.Stage.Root.AddChild(new Node { Components = { new UIInstructionHandle() } });
        // Nothing stays of the recipe before.
        foreach (var held in new[] { 4, dish }) UIInstructionHandle.Instance!.Show(held);
        var recipe = Bar.Find("Recipe")!.FindAll<Node>().Select(static part => part is Label label ? label.Text : Path.GetFileName((part as Picture)?.Source));
        Assert.Equal(expected, string.Join(' ', recipe.Where(static part => part?.Length > 0)));
        // All of it lies on the paper.
        var last = Bar.Find("Recipe")!.Children[^1];
        Assert.InRange(Middle(last).X + (last.Width * last.Zoom / 2), Middle(Bar).X, Middle(Bar).X + (Bar.Width / 2));
    }

    [Fact]
    public void APlateTellsOfTheDishThatItHoldsNow()
    {
        Open("2, 5");
        var plate = Shift.Plates[0];
        var recipes = new HashSet<string>();
        foreach (var dish in new[] { 6, 3 })
        {
            plate.Put(dish);
            App.Stage.Input.Down(plate.Node.StagePosition);
            Step(1.1f);
            recipes.Add(string.Join(' ', Bar.FindAll<Picture>().Select(static picture => picture.Source)));
            App.Stage.Input.Up(plate.Node.StagePosition);
            Step(1);
        }
        Assert.Equal(2, recipes.Count);
    }

    /// <summary>He hasn't read it to its end, and it goes already.</summary>
    [Fact]
    public void ATapBringsARecipeBackForAMomentAndAnotherSendsItAway()
    {
        Open("2, 5");
        var dish = Seat(2)[1].StatusObj.LstImgProduct[0].StagePosition;
        foreach (var isSentAway in (bool[])[false, true])
        {
            App.Stage.Input.Down(dish);
            Step(1.1f);
            App.Stage.Input.Up(dish);
            Step();
            Tap(Bar, isSentAway ? 1 : 2);
            Assert.Equal(0, Bar.X);
            if (isSentAway) Tap(Bar);
            Until(static () => Bar.X <= -Bar.Width, most: isSentAway ? 1 : 2);
        }
    }
}
