namespace Zestova.Game.Tables;

/// <summary>"Version": the newest version of the game.</summary>
public sealed class TableVersion
{
    public int ID;
    public string Version = "", Title = "", Content = "", ForceUpdate = "", State = "";
    public int GemX;
}

/// <summary>"ThanksUpdate".</summary>
public sealed class TableThanksUpdate
{
    public int ID, CoinReward, GemReward, HeartReward;
    public string Text = "";
}

/// <summary>"Language": 1 for each that is offered, by name.</summary>
public sealed class TableLanguage : Dictionary<string, int>;

/// <summary>"VolumeMusic": from 0 to 10.</summary>
public sealed class TableVolumeMusic
{
    public int ID;
    public float Volume;
    public string Name = "";
}

/// <summary>"CoinCombo": coins for a combo of so many dishes.</summary>
public sealed class TableCoinCombo
{
    /// <summary>So many dishes are the first combo that pays.</summary>
    public const int First = 3;

    public int ID, Combo3, Combo4, Combo5, Combo6, Combo7, Combo8;
    public float timeAddCoin;

    /// <summary>For the first one, for the next longer one, and so on.</summary>
    public int[] Coins => [Combo3, Combo4, Combo5, Combo6, Combo7, Combo8];
}

/// <summary>"TestButton": a tester's device.</summary>
public sealed class TableTestButton
{
    public string DeviceID = "", Name = "";
    public int State, LevelUnlock, MapID;
}
