using System.Text;

namespace Zestova.Game.Tests.Store;

/// <summary>What things cost, and which of the store's products each pack is.</summary>
public sealed class PricesTest : GameTest
{
    [Fact]
    public void LivesAndBoostersCostAndDoWhatTheirRowsSay()
    {
        foreach (var row in Table.BoostShop.Value.Values) (row.PriceBoost, row.Infor) = (100 + row.ID, row.ID);
        Assert.Equal((113, 6, 11), (GameSetting.priceBuyHeart, GameSetting.valueBoost_6, GameSetting.valueBoost_11));
        // Whoever buys several at once saves something.
        Assert.Equal(17, new TableBoostShop { PriceBoost = 7, Quantity = 3, BonusX3 = 4 }.PackPrice);
    }

    /// <summary>Whoever buys a pack would pay for another one.</summary>
    [Fact]
    public void TheTablesNameTheSameProductForEachPackAsTheGame()
    {
        var before = Products();
        ConnectDB.LoadDataGame();
        Assert.True(App.Preferences.Has(nameof(GameConstan.IAP_COMBO1)) && before.Length > 30);
        Assert.Equal(before, Products());
        // That offer is the bundle's sale.
        Assert.Distinct(before.Where(static pack => pack.Name != nameof(GameConstan.IAP_LimatedSale)).Select(static pack => pack.Id));
    }

    [Fact]
    public void NewerTablesMayNameOtherProducts()
    {
        var before = Products();
        StartWithDownloads();
        foreach (var table in (string[])["KeysIAPGem", "KeysIAPBundle"])
        {
            var text = Encoding.UTF8.GetString(Resources.Read($"tables/{table}.json")!);
            Download(table, text.Replace(": \"", ": \"new-", StringComparison.Ordinal));
        }
        ConnectDB.LoadDataGame();
        Assert.Equal(before.Select(static pack => HasColumn(pack.Name) ? (pack.Name, "new-" + pack.Id) : pack), Products());

        static bool HasColumn(string pack) =>
            !pack.StartsWith("IAP_FEATURE_PACK", StringComparison.Ordinal) && !pack.StartsWith("IAP_REMOVE_ADS", StringComparison.Ordinal);
    }

    /// <summary>Each pack that is sold for money, and the store's product that it is.</summary>
    private static (string Name, string Id)[] Products() =>
    [
        .. typeof(GameConstan).GetProperties().Where(static pack => pack.Name.StartsWith("IAP_", StringComparison.Ordinal))
            .Select(static pack => (pack.Name, (string)pack.GetValue(null)!)),
    ];
}
