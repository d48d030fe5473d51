namespace Zestova.Game.Shift;

/// <summary>What a customer has ordered and what of it has come.</summary>
public sealed partial class CustomerObject
{
    public int ID_Food1 { get; private set; }

    public int ID_Food2 { get; private set; }

    public int ID_Food3 { get; private set; }

    /// <summary>The dishes still to come.</summary>
    public List<int> ProductID { get; } = [];

    /// <summary>The dish of each place in the bubble; -1 once it was received.</summary>
    public List<int> LstIDFoodTemp { get; } = [];

    /// <summary>The dish at a place in the bubble: -1 once it was received, 0 for none.</summary>
    public int Dish(int place) => LstIDFoodTemp.ElementAtOrDefault(place);

    /// <summary>Takes the order from a row of the level's table; without that row from the first one.</summary>
    public void LoadInfoOrder(int idCus)
    {
        var row = GameSetting._infoCusLevel.GetValueOrDefault(idCus - 1) ?? GameSetting._infoCusLevel.GetValueOrDefault(0) ?? new InfoCustomer();
        (ID_Food1, ID_Food2, ID_Food3) = (row.IDFood1, row.IDFood2, row.IDFood3);
        ProductID.Clear();
        foreach (var dish in (ReadOnlySpan<int>)[ID_Food1, ID_Food2, ID_Food3])
        {
            if (dish != 0) ProductID.Add(dish);
        }
        LstIDFoodTemp.Clear();
        LstIDFoodTemp.AddRange(ProductID);
    }

    /// <summary>A dish has come: it counts, and gets its mark.</summary>
    /// <param name="isPriceFood">What it brings is shown: its price, or that it counts.</param>
    public void ServeProductDone(int id, int NumPriceFood, bool isPriceFood)
    {
        var place = LstIDFoodTemp.IndexOf(id);
        if (place < 0) return;
        LstIDFoodTemp[place] = -1;
        Deeds.Count(Deed.ServeDish);
        if (GameData.HasReached(GameSetting.LevelOpenEvent) && GameSetting.CheckTimeEventFrom()) GameSetting.ScorePlus++;
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Dishes, 1);
        StatusObj.ActiveDoneOrder(place, NumPriceFood, isPriceFood);
    }
}
