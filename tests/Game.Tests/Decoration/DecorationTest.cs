namespace Zestova.Game.Tests.Decoration;

/// <summary>Base of tests that build and choose in the garden, by taps.</summary>
public abstract class DecorationTest : GameTest
{
    /// <summary>What was on the disk after each frame that followed a tap.</summary>
    protected List<string> Saves { get; } = [];

    protected static DecorateController Area => DecorateController.Instance!;

    protected static int Cards => DataManager.m_DataCurrency.TotalCard;

    protected void Start()
    {
        Restart(Folder);
        ConnectDB.LoadDataGame();
        MoreTutorialBase.SkipAll();
    }

    protected void Enter(int area)
    {
        Scenes.Open(area == 1 ? 3 : 5);
        Step(0.2f);
    }

    /// <summary>Begins the first thing of the list: its card sets out.</summary>
    protected void SendACard()
    {
        Tap("List");
        Step(1);
        Tap(MissionController.Instance!.lstItemmissionClone[0].btnDoit);
    }

    /// <summary>Waits for the recipe book, in which a look is chosen.</summary>
    protected void SeeBook() => See(static () => App.Stage.Root.FindAll<Button>().LastOrDefault(static button => button.Name == "Choose"));

    protected void TakeLook(int look)
    {
        Tap(App.Stage.Root.FindAll<LookPage>()[look - 1]);
        Tap("Choose");
    }

    protected static Button Find(string name) => App.Stage.Root.FindAll<Button>().Last(button => button.Name == name);

    protected void Tap(string name) => Tap(Find(name));

    /// <summary>Taps, and keeps what is on the disk after each frame that follows.</summary>
    protected void Tap(Node node)
    {
        App.Stage.Input.Tap(node.StagePosition);
        for (var frame = 0; frame < 6; frame++)
        {
            Step();
            App.Preferences.Flush();
            if (File.ReadAllText(Path.Combine(Folder, "preferences.json")) is var save && save != Saves.LastOrDefault()) Saves.Add(save);
        }
    }
}
