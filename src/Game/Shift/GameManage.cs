namespace Zestova.Game.Shift;

/// <summary>
/// Leads the shift from one <see cref="ShiftPhase"/> to the next.
/// <see cref="UIGameplayManager"/> starts it when the loading screen has gone (<see cref="StartGameplay"/>).
/// Who comes, who is served, the boosters, the rule and the ending each have a file of their own.
/// </summary>
public sealed partial class GameManage : Component, IUpdate
{
    // The shift's clock counts in tenths of a second.
    private const int TicksPerSecond = 10;
    private const float Tick = 1f / TicksPerSecond;

    private static GameManage? instance;
    private Figure[] cookingAnim = [];
    private bool isOpened;

    public static GameManage? Instance => instance.Alive();

    /// <summary>Where customers stand.</summary>
    public required Node LstCustomer { get; init; }

    /// <summary>The four places at the bar, from left to right.</summary>
    public required IReadOnlyList<BarClick> lstBar { get; init; }

    /// <summary>Everything in the kitchen that can be tapped, except the places for dishes.</summary>
    public IReadOnlyList<ItemClickBase> LstItemClick => ManageRestarant.Instance?.LstItemClick ?? [];

    /// <summary>The places for dishes on the counter.</summary>
    public IReadOnlyList<StorageBase> lstStorage => ManageRestarant.Instance?.lstStorage ?? [];

    /// <summary>Frames since the goal was shown, for the level's record.</summary>
    public int timeLevel { get; private set; }

    public void Update(float seconds)
    {
        if (startRun) timeLevel++;
    }

    /// <summary>The shift opens: its goal is shown, then the kitchen. It begins once.</summary>
    public void StartGameplay()
    {
        if (isOpened) return;
        isOpened = true;
        UIController.Instance.INITGoal();
        // Without its banner the shift begins all the same.
        if (GoalController.Instance is null) LoadGame();
        After(2.2f, Begin);
    }

    /// <summary>The goal is in its place: the kitchen opens.</summary>
    public void LoadGame()
    {
        // The goal was tapped away before its time: the music begins now.
        if (IsWaiting(Begin))
        {
            Cancel(Begin);
            Begin();
        }
        After(0.3f, () =>
        {
            ManageRestarant.Instance?.OpenFood();
            BoostGameplay.Instance?.CheckUnlockBoost();
            ShowBoosters();
        });
    }

    /// <summary>Things that were upgraded since the last shift shine.</summary>
    public void LoadItem()
    {
        var upgrades = DataManager.GetDataRes(GameSetting.IDRestaurant).dataUpgrade;
        foreach (var item in KitchenItems.Of(GameSetting.IDRestaurant))
        {
            var record = upgrades.GetUpgradeData(item.Id);
            if (record.effgp >= record.lvl) continue;
            // In a kitchen that was never seen there is nothing to compare it with.
            var isNews = record.effgp > 0;
            record.effgp = record.lvl;
            upgrades.SetData(record);
            if (!isNews) continue;
            foreach (var place in PlacesOf(item)) EffectController.Instance.RunEffect(place, EffectName.EffectDefaul);
        }
    }

    /// <summary>The kitchen is ready: customers come, the clock runs.</summary>
    public void CountTime()
    {
        cookingAnim = [.. LstItemClick.SelectMany(static station => station.Node.FindAll<Figure>())];
        RefreshGP();
        if (!IsWaiting(CountDownTimer)) Every(Tick, CountDownTimer, 0);
    }

    protected override void Enabled()
    {
        instance = this;
        GameSetting.isPlayGame = false;
        GameSetting.ResetDataGameplay();
        CountCusInit = CountCusTus = 0;
        CusNum_Level = totalCusLevel = GameSetting.IsTimed ? 0 : GameSetting.CUS_NUM;
        GameSetting.LstCustomerCreate = [];
        EventPoints.Begin(this);
        this.Listen(EventName.AutoServe, CheckServeFoodUsingBoost);
        if (GameSetting.useBoost12) PlayLiveMusic();
        // The loading screen still hides the kitchen. Its tune would begin now, and once more with the shift.
        GameSetting.StopAllAudio();
    }

    protected override void Started() => Cus_Index = App.Random.Next(Customers.Count);

    protected override void Disabled()
    {
        CancelAll();
        instance = null;
        // Neither the map nor the next shift begins with what was left of this one.
        Phase = ShiftPhase.Closed;
        GameSetting.isOnPause = false;
    }

    private void Begin()
    {
        startRun = true;
        GameSetting.PlayAllAudio();
        // From its first bar, not from where it has come to in silence.
        AudioManage.instance.Music.Play(0.3f);
        TopBar.instance?.ShowCloseCus(false);
        AudioManage.instance.PlayLevelStartSound();
    }

    private void RefreshGP()
    {
        Cancel(CheckInitCus);
        Every(Tick, CheckInitCus, GameSetting._timeDelayInitCus);
        Cancel(pauseCookingAnim);
        Every(Tick, pauseCookingAnim, 0);
        IndexCustomerWait = time = 0;
    }

    internal void pauseCookingAnim()
    {
        var speed = IsCooking ? 1 : 0;
        foreach (var figure in cookingAnim) figure.Speed = speed;
        if (TutorialManage.Instance is not { TutorialBurn: true }) return;
        // Whoever learns what to do with burnt food sees it burn.
        foreach (var station in LstItemClick)
        {
            if (station._clock is not { Phase: ClockPhase.Burnt }) continue;
            foreach (var figure in station.Node.FindAll<Figure>()) figure.Speed = 1;
        }
    }

    private IEnumerable<Node> PlacesOf(KitchenItem upgraded)
    {
        var item = upgraded.Kind == ItemKind.Goods ? ManageRestarant.Instance!.SeenAt(upgraded.Id) : upgraded.Id;
        return LstItemClick
            .Where(station => station.Station.Item == item || station._clock?.Item == item || station.Lstclock.Exists(cup => cup.Item == item))
            .Select(static station => station.Node)
            .Concat(lstStorage.Where(plate => plate.Item == item).Select(static plate => plate.Node))
            .Where(static node => node.IsAwake);
    }
}
