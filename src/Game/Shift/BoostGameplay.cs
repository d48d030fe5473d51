namespace Zestova.Game.Shift;

/// <summary>Three boosters for the middle of a shift: quick service, patience for all, and a cupcake for one.</summary>
public sealed class BoostGameplay : Component
{
    private const float FlightTime = 0.4f, ServiceTime = 0.5f, ServiceGap = 0.1f;

    private static readonly Vector2 aboveHead = new(-28, 330);

    private static BoostGameplay? instance;
    private readonly Dictionary<int, ModelBooster> models = [];

    // Whom quick service is on its way to.
    private List<CustomerObject> awaiting = [];

    public static BoostGameplay? Instance => instance.Alive();

    /// <summary>Quick service is on its way: the level's clock waits for it.</summary>
    public bool IsServing => awaiting.Count > 0;

    // From left to right, each with the name by which tutorials point at it. A new one adds its line here.
    private (int Number, Action Use, PosTarget Target)[] Boosters =>
    [
        (Booster.QuickService, UsingBoost4, PosTarget.Boost4),
        (Booster.DeepBreath, UsingBoost5, PosTarget.btnPatience),
        (Booster.Cupcake, UsingBoost10, PosTarget.cupCakeGamePlay),
    ];

    /// <summary>Uses one of them. Others, which are taken into a level, do nothing here.</summary>
    public void Use(int number) => Array.Find(Boosters, booster => booster.Number == number).Use?.Invoke();

    /// <summary>Serves everybody who waits, all they ordered.</summary>
    public void UsingBoost4()
    {
        if (!CanUse(Booster.QuickService) || Waiting() is not { Count: > 0 } customers) return;
        Spend(Booster.QuickService);
        GameSetting.Count_FastService++;
        awaiting = customers;
        for (var i = 0; i < customers.Count; i++)
        {
            var customer = customers[i];
            customer.StatusObj.TimeLest.isCupcakeAnimationRunning = true;
            After(i * ServiceGap, () => EffectController.Instance.MoveEffectDotween(
                EffectName.EffectLineBoost, models[Booster.QuickService].StagePosition, customer.StatusObj.Node.StagePosition, ServiceTime).Ease(Ease.InBack));
            After((i * ServiceGap) + ServiceTime, () => Serve(customer));
        }
        // Until then they wait: a double click would take another one for nothing.
        models[Booster.QuickService].Tapped = null;
        After((customers.Count * ServiceGap) + ServiceTime, EndService);
    }

    /// <summary>Quick service is over: whoever it is still on its way to is served now.</summary>
    internal void EndService()
    {
        Cancel(EndService);
        awaiting.ForEach(Serve);
        awaiting = [];
        models[Booster.QuickService].Tapped = UsingBoost4;
    }

    /// <summary>Gives everybody who waits all their patience back.</summary>
    public void UsingBoost5()
    {
        if (!CanUse(Booster.DeepBreath) || Waiting() is not { Count: > 0 } customers || !IsNeeded(Booster.DeepBreath, customers)) return;
        Spend(Booster.DeepBreath);
        GameSetting.Count_Pacitence++;
        Deeds.Count(Deed.UseDeepBreath);
        foreach (var customer in customers) Refill(Booster.DeepBreath, customer, customer.StatusObj.TimeLest.AddTimesBoostPatience);
        Pause(FlightTime + 2);
    }

    /// <summary>Gives the one with the least patience all of it back.</summary>
    public void UsingBoost10()
    {
        if (!CanUse(Booster.Cupcake) || Waiting() is not { Count: > 0 } customers) return;
        var customer = customers.Aggregate(static (least, next) =>
            !next.isfollow && next.StatusObj.TimeLest.timeTemp < least.StatusObj.TimeLest.timeTemp ? next : least);
        if (customer.StatusObj.TimeLest.isCupcakeAnimationRunning || !IsNeeded(Booster.Cupcake, [customer])) return;
        Spend(Booster.Cupcake);
        Deeds.Count(Deed.GiveCupcake);
        After(FlightTime + 1, () =>
        {
            if (customer.IsSeated) PlayYummy.PlayAnim(customer.Node.StagePosition + aboveHead);
        });
        Refill(Booster.Cupcake, customer, customer.StatusObj.TimeLest.AddTimesBoost10);
        Pause(FlightTime);
    }

    /// <summary>Explains a booster and sells three, or pays cupcakes for a video.</summary>
    public void InitPopupInfoBoost(int i) => UIBoostInfo.Open(i, isFromPause: false);

    /// <summary>Shows again which boosters there are and how many.</summary>
    public void ResetNumBoost()
    {
        foreach (var (number, model) in models)
        {
            if (BoosterRow.IsUnlocked(number))
                model.ShowUnlockBoost(BoosterRow.Owned(number), number == Booster.Cupcake && UIBoostInfo.CheckShowVideoAdsBoost10());
            else
                model.ShowLockBoost();
        }
    }

    /// <summary>Marks a booster that is new.</summary>
    public void CheckUnlockBoost()
    {
        foreach (var (number, model) in models)
        {
            if (!BoosterRow.IsUnlocked(number) || BoosterRow.HasLearned(number)) continue;
            // There is no lesson that quick service could wait for: it is new in the level that brings it.
            if (number != Booster.QuickService || GameSetting.Num_Levels + GameWorld.Now.LevelsBefore == Table.BoostShop[number].LevelUnlock) model.ShowNews();
        }
    }

    protected override void Created()
    {
        foreach (var (number, use, target) in Boosters)
        {
            models[number] = new ModelBooster(number, use) { Anchor = Spot.TopLeft, Position = new Vector2(48 + (82 * models.Count), -46) };
            models[number].Add(new TutorialTarget(target));
            Node.Children.Add(models[number]);
        }
        // A gift that the server was slow with may bring some in the middle of a shift.
        foreach (var number in models.Keys) Follow(() => BoosterRow.Owned(number), _ => ResetNumBoost());
    }

    protected override void Enabled()
    {
        instance = this;
        // Counters above a popup take this place.
        this.Listen(EventName.HideNavi, () => Node.FadeTo(0, 0.2f).RealTime());
        this.Listen(EventName.ShowNavi, () => Node.FadeTo(1, 0.2f).RealTime());
    }

    protected override void Disabled() => instance = null;

    private static List<CustomerObject> Waiting() => GameSetting.LstCustomerCreate.FindAll(static customer => customer.Phase == CustomerPhase.Waiting);

    private static void Serve(CustomerObject customer)
    {
        if (customer.Phase != CustomerPhase.Waiting) return;
        foreach (var dish in customer.ProductID.ToArray())
        {
            GameManage.Instance?.ServeCustomer(dish, default, isCreateFoodEffect: false, isCombo: false, isAutoServe: false, CusWhenNoAuto: customer);
        }
    }

    /// <summary>Locked, it says when it opens; without any left, it offers some.</summary>
    private bool CanUse(int number)
    {
        // Its button may have been held down until time was up, and after a broken rule it would help nobody.
        if (!GameManage.IsCooking || GameManage.HasStopped) return false;
        if (!BoosterRow.IsUnlocked(number)) UIGameplayManager.Instance?.initPopUpWarning(2, models[number], BoosterRow.OpensAt(number), new Vector2(0, -90));
        else if (BoosterRow.Owned(number) > 0) return true;
        else if (GameManage.CanPause) InitPopupInfoBoost(number);
        return false;
    }

    /// <summary>Patience for whoever has all of it, or is being helped already, would be wasted: says so. In a lesson it is shown all the same.</summary>
    private bool IsNeeded(int number, List<CustomerObject> customers)
    {
        if (TutorialManage.IsRunning
            || customers.Exists(static customer => customer.StatusObj.TimeLest is { IsFull: false, isCupcakeAnimationRunning: false }))
        {
            return true;
        }
        UIGameplayManager.Instance?.initPopUpWarning(2, models[number], Texts.Of("Boost/NotNeeded"), new Vector2(0, -90));
        return false;
    }

    private void Spend(int number)
    {
        BoosterRow.Spend(number);
        MyFirebaseTracking.UseBoost(number);
        // The social network hears of the two that bring patience.
        if (number != Booster.QuickService) GameSetting.OnLogEvent($"Use_Boost_{number}_v{GameSetting.strVersion}", GameSetting.Num_Levels);
        GameManage.CountBooster(number);
    }

    private void Refill(int number, CustomerObject customer, Action refill)
    {
        customer.StatusObj.TimeLest.isCupcakeAnimationRunning = true;
        var icon = EffectController.Instance.ParentEffect.AddChild(new Picture($"ui/icons/boost_{number}", 60, 60)
        {
            Position = models[number].StagePosition,
            Zoom = 1.5f,
        });
        icon.ScaleTo(0.7f, FlightTime);
        icon.JumpTo(customer.StatusObj.TimeLest.TimeBar.StagePosition, 30, 1, FlightTime).Then(icon.Destroy);
        After(FlightTime, () =>
        {
            if (customer.IsSeated) refill();
        });
    }

    /// <summary>At least until this one has landed, neither of the two that bring patience can be tapped.</summary>
    private void Pause(float seconds)
    {
        After(1.3f, AudioManage.instance.PlayUseBoostSound);
        models[Booster.DeepBreath].Tapped = models[Booster.Cupcake].Tapped = null;
        After(seconds, () => (models[Booster.DeepBreath].Tapped, models[Booster.Cupcake].Tapped) = (UsingBoost5, UsingBoost10));
    }
}
