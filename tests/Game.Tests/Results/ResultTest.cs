namespace Zestova.Game.Tests.Results;

/// <summary>Base of tests with screens over a shift: the shift pays a win, and only notes whatever else it is asked for.</summary>
public abstract class ResultTest : GameTest
{
    protected ResultTest()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        Services.Add(new SkeletonIRVExample());
        App.Stage.Root.AddChild(new Node()).Add(Shift);
        Step();
    }

    protected TestShift Shift { get; } = new();

    protected static (int Coins, int Gems, int Keys, int Cards) Balances =>
        (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetWorldMapKeys(1), DataManager.m_DataCurrency.TotalCard);

    protected static void Choose(int level, int stars)
    {
        GameSetting.Num_Levels = level;
        DataManager.SetNewLevelStage(1, level, stars);
        DataManager.GetDataWorld(1).UnlockState = level;
    }

    protected static IEnumerable<Button> Buttons(string word) =>
        App.Stage.Root.FindAll<Button>().Where(button =>
            button is { IsAwake: true, IsEnabled: true } && button.FindAll<Label>().Any(label => label.Text == word));

    protected static UIPopup Open(string path) => Templates.Create<UIPopup>(path, UIController.Instance.Node)!;

    protected sealed class TestShift : Component, IShift
    {
        /// <summary>What the screens have asked for except a win, in order.</summary>
        public List<string> Heard { get; } = [];

        public void GoOn(int amount) => Heard.Add($"GoOn {amount}");

        public void Forgive() => Heard.Add("Forgive");

        public void StartBooster(int number) => Heard.Add($"Booster {number}");

        public WinResult Win() => WinResult.Pay();

        public void InitGameLose(int typelost) => Heard.Add($"Lose {typelost}");

        public void Leave(bool showsOffers = true) => Heard.Add(showsOffers ? "Leave" : "Walk out");
    }
}
