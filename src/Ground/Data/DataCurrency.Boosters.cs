namespace Zestova.Game.Data;

/// <summary>The boosters the player owns. A new player has three each of those offered at the end of a level, and of Helping Hand.</summary>
public sealed partial class DataCurrency
{
    public int Boost1 { get => GetBooster(BOOST_TYPE.BOOST1); set => SetBooster(BOOST_TYPE.BOOST1, value); }

    public int Boost2 { get => GetBooster(BOOST_TYPE.BOOST2); set => SetBooster(BOOST_TYPE.BOOST2, value); }

    public int Boost3 { get => GetBooster(BOOST_TYPE.BOOST3); set => SetBooster(BOOST_TYPE.BOOST3, value); }

    public int Boost4 { get => GetBooster(BOOST_TYPE.BOOST4); set => SetBooster(BOOST_TYPE.BOOST4, value); }

    public int Boost5 { get => GetBooster(BOOST_TYPE.BOOST5); set => SetBooster(BOOST_TYPE.BOOST5, value); }

    public int Boost6 { get => GetBooster(BOOST_TYPE.BOOST6); set => SetBooster(BOOST_TYPE.BOOST6, value); }

    public int Boost7 { get => GetBooster(BOOST_TYPE.BOOST7); set => SetBooster(BOOST_TYPE.BOOST7, value); }

    public int Boost8 { get => GetBooster(BOOST_TYPE.BOOST8); set => SetBooster(BOOST_TYPE.BOOST8, value); }

    public int Boost9 { get => GetBooster(BOOST_TYPE.BOOST9); set => SetBooster(BOOST_TYPE.BOOST9, value); }

    public int Boost10 { get => GetBooster(BOOST_TYPE.BOOST10); set => SetBooster(BOOST_TYPE.BOOST10, value); }

    public int Boost11 { get => GetBooster(BOOST_TYPE.BOOST11); set => SetBooster(BOOST_TYPE.BOOST11, value); }

    public int Boost12 { get => GetBooster(BOOST_TYPE.BOOST12); set => SetBooster(BOOST_TYPE.BOOST12, value); }

    public int Boost26 { get => GetBooster(BOOST_TYPE.BOOST26); set => SetBooster(BOOST_TYPE.BOOST26, value); }

    public int GetBooster(BOOST_TYPE type) => Booster.Of(type)?.Key is not { } key
        ? 0
        : GetInt(key, type is BOOST_TYPE.BOOST7 or BOOST_TYPE.BOOST8 or BOOST_TYPE.BOOST9 or BOOST_TYPE.BOOST26 ? GameData.DEFAULT_BOOST_QUANTITY : 0);

    public void SetBooster(BOOST_TYPE type, int count)
    {
        if (Booster.Of(type)?.Key is { } key) SetInt(key, Math.Max(0, count));
    }

    /// <summary>All boosters together, as far as a number goes.</summary>
    public int TotalBoost() => (int)Math.Min(int.MaxValue, Enum.GetValues<BOOST_TYPE>().Sum(type => (long)GetBooster(type)));

    /// <summary>Gives boosters, or takes them. Set <see cref="GameSetting.TypeItemOrvane"/> first: the log says why.</summary>
    public void AddBooster(BOOST_TYPE type, int delta)
    {
        SetBooster(type, GetBooster(type) + delta);
        GameConstan.LogResource(
            GameSetting.TypeItemOrvane, GameSetting.ItemIdOrvaneSDK() + GameSetting.TypeItemOrvane, GameSetting.CheckNameBoost(type), delta);
        MyFirebaseTracking.UserBoost();
    }
}
