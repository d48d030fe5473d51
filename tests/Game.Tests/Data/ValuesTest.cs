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
        string[] names = [.. Saved().Select(static value => value.Name)];
        Assert.InRange(names.Length, 130, 999);
        SetAll();

        Restart(Folder);
        Assert.Equal(
            names.Index().Select(static name => $"{name.Item} {name.Index + 1000}"),
            Saved().Select(static value => $"{value.Name} {value.Property.GetValue(value.Owner)}"));
    }

    /// <summary>All else is 0 or empty: no reward was taken yet, and nothing was bought or opened.</summary>
    [Fact]
    public void ANewPlayerBeginsWithThis()
    {
        GameSetting.IDWorldMap = 1;
        var begins = Saved().Select(static value => $"{value.Property.Name} {value.Property.GetValue(value.Owner)}");
        Assert.Equal(
            "OpenFoodTournament 1, LEVEL_UNLOCK_ADS_INTERTISAL 6, LEVEL_UNLOCK_X2COIN_GAMEWIN 15, OpenPiggy 1, "
            + "SyncLoginType -1, SyncLastTime 2026/05/20 12:00:00, Boost7 3, Boost8 3, Boost9 3, Boost26 3, TotalCard 6, DayLoginGame 1, TypeUser KM, "
            + "PlayerMaxHeart 5, UpdateKeyLevel OK, ForceData OK, ForceDataFIxed OK, KeyUnlock 16, Coins 200, KeyUnlock 11, Coins 200",
            string.Join(", ", begins.Where(static text => !text.StartsWith("IAP_", StringComparison.Ordinal) && text.Split(' ')[1] is not ("" or "0"))));
    }

    /// <summary>The player goes on with what he has at another computer: what he had here is gone, all of it.</summary>
    [Fact]
    public void NothingIsLeftOfASaveWhenAnotherTakesItsPlace()
    {
        string[] fresh = Texts();
        SetAll();
        Assert.Empty(fresh.Intersect(Texts()));
        foreach (var key in App.Preferences.Keys.ToArray()) App.Preferences.Delete(key);
        DataManager.GetDataModel().LoadAllDatas();
        Assert.Equal(fresh, Texts());

        static string[] Texts() => [.. Saved().Select(static value => $"{value.Name} {value.Property.GetValue(value.Owner)}")];
    }

    [Fact]
    public void EachValueOfTheRunningGameHasItsOwnPlace()
    {
        var numbers = Places<int>();
        foreach (var (i, (_, place)) in numbers.Index()) place() = i + 1000;
        Assert.All(numbers, static (number, i) => Assert.Equal((number.Name, i + 1000), (number.Name, number.Place())));

        var switches = Places<bool>();
        Assert.True(numbers.Length > 20 && switches.Length > 10);
        foreach (var (name, place) in switches)
        {
            place() = true;
            Assert.Equal([name], switches.Where(static one => one.Place()).Select(static one => one.Name));
            place() = false;
        }
    }

    /// <summary>Each to another number.</summary>
    private static void SetAll()
    {
        foreach (var (i, (_, property, owner)) in Saved().Index()) property.SetValue(owner, Convert.ChangeType(i + 1000, property.PropertyType));
    }

    /// <summary>Preferences, and what the player's stores hold.</summary>
    private static IEnumerable<(string Name, PropertyInfo Property, object? Owner)> Saved()
    {
        var model = DataManager.GetDataModel();
        object[] stores =
        [
            typeof(GameSetting), typeof(GameConstan), typeof(DataLoginUtils), model.currency, model.decorate, model.dataSeasonPass, model.social,
            model.World(1), model.World(2), model.Restaurant(2), model.Restaurant(3),
        ];
        return
            from store in stores.Index()
            from property in (store.Item as Type ?? store.Item.GetType()).GetProperties()
            where property.CanWrite && property.PropertyType != typeof(bool) && property.PropertyType.GetInterface(nameof(IConvertible)) is not null
            // One is kept in a file of its own, one is set by every change of the others, one leads to the picture's address.
            where property.Name is not (nameof(DataLoginUtils.SyncDeviceId) or nameof(DataLoginUtils.SyncAllDatas) or nameof(DataSocial.fbAvatarUrl))
            select ($"{store.Index} {property.Name}", property, store.Item is Type ? null : store.Item);
    }

    private static (string Name, Place<T> Place)[] Places<T>() =>
    [
        .. typeof(GameSetting).GetProperties()
            .Where(static property => property.PropertyType == typeof(T).MakeByRefType())
            .Select(static property => (property.Name, property.GetMethod!.CreateDelegate<Place<T>>())),
    ];
}
