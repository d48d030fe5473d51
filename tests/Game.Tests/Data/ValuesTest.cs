using System.Reflection;

namespace Zestova.Game.Tests.Data;

/// <summary>Most values of the game are a line each. Two that share a place would change each other: gems with cards, one restaurant with the next.</summary>
public sealed class ValuesTest : GameTest
{
    private delegate ref T Place<T>();

    [Fact]
    public void EachSavedValueComesBackAsItWasSet()
    {
        Restart(Folder);
        var changed = ChangeAll();
        Restart(Folder);
        Assert.Equal(changed, All());
    }

    /// <summary>No reward was taken yet, and nothing was bought or opened.</summary>
    [Fact]
    public void ANewPlayerHasThisAndNothingElse()
    {
        GameSetting.IDWorldMap = 1;
        string[] settings = ["OpenFoodTournament 1", "LEVEL_UNLOCK_ADS_INTERTISAL 6", "LEVEL_UNLOCK_X2COIN_GAMEWIN 15", "OpenPiggy 1"];
        string[] login = ["SyncLoginType -1", "SyncLastTime 2026/05/20 12:00:00"];
        string[] goods = ["Boost7 3", "Boost8 3", "Boost9 3", "Boost26 3", "TotalCard 6", "DayLoginGame 1", "TypeUser KM", "PlayerMaxHeart 5"];
        string[] nothingToRepair = ["UpdateKeyLevel OK", "ForceData OK", "ForceDataFIxed OK"];
        string[] worlds = ["KeyUnlock 16", "Coins 200", "KeyUnlock 11", "Coins 200"];
        string[] all = [.. settings, .. login, .. goods, .. nothingToRepair, .. worlds];
        Assert.Equal(
            all.Order(),
            Saved().Where(static value => value.Now is not ("" or "0") && !value.Property.Name.StartsWith("IAP_", StringComparison.Ordinal))
                .Select(static value => $"{value.Property.Name} {value.Now}")
                .Order());
    }

    /// <summary>The player goes on here with what he has at another computer.</summary>
    [Fact]
    public void NothingIsLeftOfASaveWhenAnotherTakesItsPlace()
    {
        var fresh = All();
        Assert.Empty(fresh.Intersect(ChangeAll()));
        foreach (var key in App.Preferences.Keys.ToArray()) App.Preferences.Delete(key);
        DataManager.GetDataModel().LoadAllDatas();
        Assert.Equal(fresh, All());
    }

    [Fact]
    public void EachValueOfTheRunningGameHasItsOwnPlace()
    {
        ChangeOneAfterTheOther(12345);
        ChangeOneAfterTheOther(true);
    }

    /// <summary>No other one may change with it.</summary>
    private static void ChangeOneAfterTheOther<T>(T value) where T : struct
    {
        (string Name, Place<T> Place)[] all =
        [
            .. typeof(GameSetting).GetProperties().Where(static property => property.PropertyType == typeof(T).MakeByRefType())
                .Select(static property => (property.Name, property.GetMethod!.CreateDelegate<Place<T>>())),
        ];
        Assert.True(all.Length > 10);
        foreach (var (name, place) in all)
        {
            var before = place();
            place() = value;
            Assert.Equal([name], all.Where(one => one.Place().Equals(value)).Select(static one => one.Name));
            place() = before;
        }
    }

    private static string[] All() => [.. Saved().Select(static value => $"{value.Name} {value.Now}")];

    /// <summary>Gives each saved value a number of its own, and says which.</summary>
    private static List<string> ChangeAll()
    {
        List<string> changed = [];
        foreach (var value in Saved())
        {
            var number = 1000 + changed.Count;
            value.Property.SetValue(value.Owner, Convert.ChangeType(number, value.Property.PropertyType));
            changed.Add($"{value.Name} {number}");
        }
        return changed;
    }

    /// <summary>Numbers and texts among the preferences, and in the player's stores.</summary>
    private static IEnumerable<SavedValue> Saved()
    {
        var model = DataManager.GetDataModel();
        object[] owners =
        [
            typeof(GameSetting), typeof(GameConstan), typeof(DataLoginUtils), model.currency, model.decorate, model.dataSeasonPass, model.social,
            model.World(1), model.World(2), model.Restaurant(2), model.Restaurant(3),
        ];
        return
            from owner in owners
            from property in (owner as Type ?? owner.GetType()).GetProperties()
            where property.CanWrite && property.PropertyType != typeof(bool) && property.PropertyType.GetInterface(nameof(IConvertible)) is not null
            // One is kept in a file of its own, one is set by every change of the others, one leads to the picture's address.
            where property.Name is not (nameof(DataLoginUtils.SyncDeviceId) or nameof(DataLoginUtils.SyncAllDatas) or nameof(DataSocial.fbAvatarUrl))
            select new SavedValue(owner, property);
    }

    /// <param name="Owner">A store, or a class with static properties.</param>
    private sealed record SavedValue(object Owner, PropertyInfo Property)
    {
        public string Name => $"{(Owner as DataManagerBase)?.StorageKeyPrefix} {Property.Name}";

        public string Now => $"{Property.GetValue(Owner)}";
    }
}
