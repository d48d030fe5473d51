using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zestova.Game.Tests.Tables;

/// <summary>What the columns of a row mean, and which rows are of use.</summary>
public sealed class RowsTest : GameTest
{
    private static readonly JsonSerializerOptions fields = new() { IncludeFields = true };

    /// <summary>Food2 belongs to the second food, Res3 to the third restaurant, and Combo4 to the fourth dish in a row.</summary>
    [Theory]
    [InlineData(typeof(TableFood), nameof(TableFood.Levels))]
    [InlineData(typeof(TableFreeBoostAds), nameof(TableFreeBoostAds.OnOff))]
    [InlineData(typeof(TableCoinCombo), nameof(TableCoinCombo.Coins))]
    public void NumberedColumnsAreListedInTheirOrder(Type table, string list)
    {
        var row = Activator.CreateInstance(table)!;
        foreach (var (i, column) in table.GetFields().Where(static column => !column.IsLiteral).Index()) column.SetValue(row, i);
        var listed = (int[])table.GetProperty(list)!.GetValue(row)!;
        Assert.Equal(Enumerable.Range(listed[0], listed.Length), listed);
    }

    /// <summary>Two amounts that change places would pay 60 gems for 20 minutes of endless lives.</summary>
    [Theory]
    [InlineData(typeof(TableDailyBonus), """{"Coins":1,"Gems":2,"intHeart":3,"Boost":6}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 1")]
    [InlineData(typeof(TableDailyBonus), """{"Coins":1}""", "Coins 1")]
    [InlineData(typeof(GiftBoxDaily), """{"Type1":14,"Num1":1,"TypeBoost1":6,"Numboost1":2,"TypeBoost2":15,"Numboost2":3}""", "Coins 1, FastCooking 2, Gems 3")]
    [InlineData(typeof(TableRewardFullStarRes), """{"Heart_intiny":1,"Gem":2,"Cupcake":3,"DoubleCoin":4}""", "Gems 2, HeartIntiny 1, Cupcake 3, DoubleCoins 4")]
    [InlineData(typeof(TableCompleteWorld), """{"Coin":1,"Gem":2,"Heart":3,"Boost1":2,"Boost3":6}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 1")]
    [InlineData(typeof(TableFBLogin), """{"RewardGem":1,"RewardHeart":2}""", "Gems 1, HeartIntiny 2")]
    [InlineData(typeof(AdsDecoMission), """{"NumType1":1,"NumType2":2,"NumType3":3}""", "Coins 1, Gems 2, HeartIntiny 3")]
    [InlineData(typeof(FeatureData), """{"Gem":1,"IH":2,"Coin":3,"LstIDBoost":[2,8],"LstQuantityReward":[1,4]}""", "Coins 3, Gems 1, HeartIntiny 2, NMT 4")]
    [InlineData(typeof(MissionBigData), """{"TypeReward1":14,"NumberReward1":1,"TypeReward2":6,"NumberReward2":2}""", "Coins 1, FastCooking 2")]
    // Nobody can have booster 12.
    [InlineData(typeof(TableShop), """{"Coins2":1,"Gems2":2,"IH":3,"AllBoost":4,"IDBoost":"6,12"}""", "Coins 1, Gems 2, HeartIntiny 3, FastCooking 4")]
    [InlineData(typeof(TableDailyGift), """{"Reward":15,"Quantity":1,"GemBuy":9}""", "Gems 1")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14,12,15","Quantity":"1,3,2","GemBuy":9}""", "Coins 1, Gems 2")]
    [InlineData(typeof(RewardWelcomback), """{"Type":15,"Quantity":2}""", "Gems 2")]
    [InlineData(typeof(TableBundle), """{"Gem":1,"AllBoost":2,"IDBoost":"6"}""", "Gems 1, FastCooking 2")]
    [InlineData(typeof(TableStarterKit), """{"Coin":1,"Gem":2,"AllBoost":3,"IDBoost":"6"}""", "Coins 1, Gems 2, FastCooking 3")]
    public void ARowPaysWhatItsColumnsName(Type table, string row, string prizes) =>
        Assert.Equal(prizes, string.Join(", ", ((Prize[])table.GetProperty("Prizes")!.GetValue(JsonSerializer.Deserialize(row, table, fields))!)
            .Select(static prize => $"{prize.Kind} {prize.Amount}")));

    /// <summary>Each row here has just the columns that it needs: without one of them something would be free, empty or endless.</summary>
    [Theory]
    [InlineData(typeof(MisionData), """{"ID":1,"Card":9,"Gem":0}""")]
    [InlineData(typeof(TableGameplay), """{"Goal":1,"CusNum":1,"TimeWait":1}""")]
    [InlineData(typeof(TableControlKey), """{"Key":1}""")]
    [InlineData(typeof(RevertUpgrade), """{"Revert_Time_Gem":1}""")]
    [InlineData(typeof(TableConvertGem), """{"Value":1}""")]
    [InlineData(typeof(DailyTaskRefresh), """{"Numprice":1}""")]
    [InlineData(typeof(SpinWheelData), """{"GemToSpin":1,"Coins":{"reward":1,"percent":1}}""")]
    [InlineData(typeof(TableDailyGift), """{"Reward":0,"GemBuy":1}""")]
    [InlineData(typeof(TableDailyGift), """{"Reward":0,"ID":2}""")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14","GemBuy":1}""")]
    [InlineData(typeof(TableWeeklyGift), """{"Reward":"14","ID":2}""")]
    [InlineData(typeof(TableCreateTeam), """{"GemCreate":0,"Member":1}""")]
    [InlineData(typeof(ItemExchanceCoinData), """{"ID":0,"CoinPrice":1}""")]
    [InlineData(typeof(TableBoostShop), """{"PriceBoost":1,"Quantity":1}""")]
    [InlineData(typeof(TableBoostShop), """{"PriceBoost":1,"ID":13}""")]
    [InlineData(typeof(TableShop), """{"ID":20}""")]
    public void ARowWithoutAPriceOrItsGoodsIsOfNoUse(Type table, string row)
    {
        Assert.True(IsOfUse(table, row));
        foreach (var column in JsonNode.Parse(row)!.AsObject())
        {
            var rest = JsonNode.Parse(row)!.AsObject();
            rest.Remove(column.Key);
            Assert.False(IsOfUse(table, rest.ToJsonString()), $"without {column.Key}");
        }
    }

    [Theory]
    [InlineData(typeof(TableShop), """{"Coins2":1,"IDBoost":"6"}""")]
    [InlineData(typeof(TableWeeklyGift), """{"GemBuy":1,"Reward":"14,15","Quantity":"1,2"}""")]
    [InlineData(typeof(SeasonPassItemData), """{"TypeRewardBuy":"14","CountRewardBuy":"1","TypeRewardFree":"14","CountRewardFree":"1"}""")]
    [InlineData(typeof(LastGiftSSPData), """{"TypeReward":"14","CountReward":"1"}""")]
    [InlineData(typeof(FoodFestData), """{"TypeReward1":"1","CountReward1":"1","TypeReward2":"1","CountReward2":"1","TypeReward3":"1","CountReward3":"1"}""")]
    public void ARowWhoseListCantBeReadIsOfNoUse(Type table, string row)
    {
        Assert.True(IsOfUse(table, row));
        foreach (var (column, value) in JsonNode.Parse(row)!.AsObject())
        {
            if (value!.GetValueKind() != JsonValueKind.String) continue;
            var slip = JsonNode.Parse(row)!.AsObject();
            slip[column] = $"{value};2";
            Assert.False(IsOfUse(table, slip.ToJsonString()), column);
        }
    }

    private static bool IsOfUse(Type table, string row) => ((ICheckedRow)JsonSerializer.Deserialize(row, table, fields)!).IsOfUse;
}
