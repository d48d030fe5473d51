namespace Zestova.Game.Tests.Daily;

/// <summary>The day's present, which opens by itself.</summary>
public sealed class LoginBonusTest : GameTest
{
    /// <summary>No button leads to the day's present, and a day without it begins the row of seven anew. A special offer is due, too.</summary>
    [Fact]
    public void APresentThatWasClosedComesAgainOnTheNextVisit()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(6);
            Assert.IsType<DailyBonusController>(UIController.Instance.Newest).Close();
        }
    }

    /// <summary>It opens by itself, and "Claim" comes below an impatient finger, perhaps one that taps on and on where another button was.</summary>
    [Fact]
    public void NobodyTakesTheDaysPresentBeforeHeHasSeenThatItCanBeDoubled()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        Visit();
        Step(1.5f);
        var claim = ButtonOf("Clam")!.StagePosition;
        Visit();
        var other = App.Stage.Root.AddChild(new Button { Size = new Vector2(100), Position = claim, Order = 99 });
        other.Tapped = other.Destroy;
        Hammer(2.4f);
        Assert.Equal((true, true), (other.IsDestroyed, LoginBonus.IsDue));
        // Nor does he think that the game hangs.
        Hammer(2);
        Assert.False(LoginBonus.IsDue);

        void Hammer(float seconds)
        {
            for (; seconds > 0; seconds -= 0.4f)
            {
                App.Stage.Input.Tap(claim);
                Step(0.4f);
            }
        }

        void Visit()
        {
            Scenes.Open(GameConstan.id_map1);
            while (DailyBonusController.Instance is null) Step();
        }
    }
}
