namespace Zestova.Game.Shift;

/// <summary>Who gets a dish, and what it pays.</summary>
public sealed partial class GameManage
{
    /// <summary>The last dish that was offered found its customer.</summary>
    public bool isServer { get; private set; }

    /// <summary>
    /// Offers a dish. It goes to the one who wants it and has the least patience left, or only to
    /// <paramref name="CusWhenNoAuto"/> when <paramref name="isAutoServe"/> is false. Nobody wants it: nothing changes.
    /// </summary>
    /// <param name="_posItem">Where the dish is, if it stands on no plate.</param>
    /// <param name="callback">Called when somebody took it.</param>
    /// <param name="_itemStorage">The plate it stands on, emptied when somebody took it.</param>
    /// <param name="isCreateFoodEffect">The dish is seen flying to the order.</param>
    /// <param name="isCombo">It counts for the combo.</param>
    /// <param name="size">How large it is drawn where it is, if it stands on no plate.</param>
    public void ServeCustomer(
        int IDFood, Vector2 _posItem, Action? callback = null, StorageBase? _itemStorage = null,
        bool isCreateFoodEffect = true, bool isCombo = true, bool isAutoServe = true, CustomerObject? CusWhenNoAuto = null, float size = 1)
    {
        isServer = false;
        var customer = isAutoServe ? MostImpatient(IDFood) : CusWhenNoAuto;
        if (customer is null || !customer.ProductID.Contains(IDFood)) return;

        // All that the dish brings counts in this step. It is seen later, when the guest may have left, or the player.
        GameSetting.Current_Dishes++;
        Common.CheckAddScoreAchivement(IDFood);
        customer.ProductID.Remove(IDFood);
        // Whoever still waits for more gets some patience back.
        if (customer.ProductID.Count > 0) customer.StatusObj.TimeLest.AddTimes(GameSetting.calExtraTime);
        customer.PriceFood = Common.GetPrice(GameSetting.IDRestaurant, IDFood);
        customer.coinTipDW += Common.GetCoinTips(IDFood);
        customer.CaculatorCoin();
        if (isCreateFoodEffect)
        {
            FlyFood(
                IDFood, _itemStorage?.Node.StagePosition ?? _posItem, _itemStorage?.Size ?? size,
                customer.StatusObj.LstImgProduct[customer.LstIDFoodTemp.IndexOf(IDFood)].StagePosition);
        }
        if (isCombo && TopBar.instance is { } bar)
        {
            bar.UpdateClockCombo(customer.Chin);
            if (bar.ComboCount == TopBar.Longest) customer.Shine();
        }
        customer.ServeProductDone(IDFood, customer.PriceFood, GameSetting.GoalType is LEVEL_TYPE.COIN or LEVEL_TYPE.DISH);
        if (customer.ProductID.Count == 0)
        {
            if (GameSetting.GoalType == LEVEL_TYPE.LIKE) customer.ShowNumLikeTopbar();
            customer.CusHappyDone();
        }
        _itemStorage?.ServerDone();
        callback?.Invoke();
        isServer = true;
    }

    /// <summary>Whose turn it is: of all who wait, or of those who want a dish, the one with the least patience. Of equals it is the one on the left.</summary>
    internal CustomerObject? MostImpatient(int dish = 0)
    {
        CustomerObject? first = null;
        // Asked on every frame: this way nothing is allocated.
        for (var i = 0; i < lstBar.Count; i++)
        {
            if (lstBar[i].ObjCustomerCurrent is not { Phase: CustomerPhase.Waiting } customer || (dish > 0 && !customer.ProductID.Contains(dish))) continue;
            if (first is null || customer.StatusObj.TimeLest.timeTemp < first.StatusObj.TimeLest.timeTemp) first = customer;
        }
        return first;
    }

    private static void FlyFood(int dish, Vector2 from, float size, Vector2 to)
    {
        const float Flight = 0.25f;
        var food = EffectController.Instance.ParentEffect.AddChild(ConfigFoodBase.Ordered(GameSetting.IDRestaurant, dish));
        food.Zoom = size;
        food.ScaleTo(0.7f, Flight);
        EffectController.Instance.MoveFood(food, from, to, Flight, isDestroy: true);
    }
}
