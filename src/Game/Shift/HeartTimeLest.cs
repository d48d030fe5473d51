namespace Zestova.Game.Shift;

/// <summary>A customer's patience: runs out while the customer waits, and says how much it will be liked in the end.</summary>
public sealed class HeartTimeLest(CustomerObject customer, Node alarm) : Component, IUpdate
{
    private const float Sad = 0.5f, Angry = 0.25f, Landing = 0.4f, RefillTime = 0.5f;

    private readonly Picture face = new("kitchen1/hud/mood-happy") { Zoom = 1 / AnimFoodBarWait.Last };
    private bool isAddTime;

    /// <summary>What is left of it, as a bar.</summary>
    public Picture TimeBar { get; } = new("kitchen1/hud/patience-happy") { X = 14 };

    /// <summary>All of it, in seconds, and what is left.</summary>
    public float times { get; private set; }

    public float timeTemp { get; private set; }

    /// <summary>So little of it is gone that nobody sees it.</summary>
    public bool IsFull => _fillAmount > 0.95f;

    /// <summary>Stands still: a booster is on its way.</summary>
    public bool isCupcakeAnimationRunning { get; set; }

    /// <summary>Likes that the customer will give: 2, or 1 after a long wait.</summary>
    public int MaxLike { get; private set; } = 2;

    public Picture imgLike { get; } = new("kitchen1/hud/goal-like") { Position = new Vector2(2, -32), Zoom = 0.78f };

    public Picture imgLike2 { get; } = new("kitchen1/hud/goal-like") { Position = new Vector2(36, -32), Zoom = 0.78f };

    public CustomerObject _CusScript => customer;

    private float _fillAmount => times > 0 ? timeTemp / times : 0;

    /// <summary>All patience is there again.</summary>
    public void ResetTime()
    {
        times = timeTemp = GameData.OnGetTimeWait();
        TimeBar.FillAmount = 1;
    }

    public void Update(float seconds)
    {
        if (TutorialManage.IsRunning || GameSetting.isOnPause || isCupcakeAnimationRunning || customer.Phase != CustomerPhase.Waiting) return;
        timeTemp -= seconds;
        Show();
        if (_fillAmount <= 0) Starve();
    }

    /// <summary>Gives back some patience for a dish, while others are still due. Nobody who has none left comes back.</summary>
    public void AddTimes(float time)
    {
        if (_fillAmount <= 0) return;
        isAddTime = true;
        timeTemp = MathF.Min(timeTemp + time, times);
        Show();
    }

    /// <summary>Gives back patience at once.</summary>
    public void AddTimesBoost(float time)
    {
        timeTemp = MathF.Min(timeTemp + time, times);
        Show();
    }

    /// <summary>A deep breath.</summary>
    public void AddTimesBoostPatience() => Refill(Booster.DeepBreath);

    /// <summary>A cupcake.</summary>
    public void AddTimesBoost10() => Refill(Booster.Cupcake);

    /// <summary>Shows in a tutorial what the cupcake is for: the patience falls until the guest is angry.</summary>
    public void SetTimeCupcake()
    {
        ResetTime();
        var least = times * (Angry - 0.01f);
        Node.Animate(2, part =>
        {
            timeTemp = times + ((least - times) * part);
            TimeBar.FillAmount = _fillAmount;
        }).RealTime().Then(Show);
    }

    /// <summary>Nobody has to hurry any more: everything is served, or the guest is patient again.</summary>
    public void StopBlinking()
    {
        Cancel(Blink);
        alarm.IsActive = false;
    }

    public void HideLikes() => imgLike.IsActive = imgLike2.IsActive = false;

    protected override void Created()
    {
        Node.Size = new Vector2(136, 46);
        // Its motion ends smaller than it was drawn.
        Node.Children.Add([TimeBar, new Node("Mood") { X = -42, Children = { face }, Components = { new AnimFoodBarWait() } }, imgLike, imgLike2]);
    }

    protected override void Enabled()
    {
        isCupcakeAnimationRunning = isAddTime = false;
        // Nobody is in a bad mood from the start, not even a tutorial's guest.
        customer.isSad = customer.isAngry = false;
        MaxLike = 2;
        alarm.IsActive = false;
        ShowMood();
        ResetTime();
    }

    protected override void Disabled()
    {
        Node.StopMotion();
        CancelAll();
    }

    private void Show()
    {
        TimeBar.FillAmount = _fillAmount;
        var isAngry = _fillAmount < Angry;
        var isSad = !isAngry && _fillAmount < Sad;
        if (!customer.IsHungry || (isAngry == customer.isAngry && isSad == customer.isSad)) return;
        (customer.isAngry, customer.isSad) = (isAngry, isSad);
        MaxLike = isAngry || isSad ? 1 : 2;
        ShowMood();
        // After a dish the figure changes its mood a second later than the bar.
        After(isAddTime ? 1 : 0, customer.ShowMood);
        isAddTime = false;
        if (!isAngry) StopBlinking();
        else if (!IsWaiting(Blink)) Blink();
    }

    private void ShowMood()
    {
        var mood = customer.isAngry ? "angry" : customer.isSad ? "sad" : "happy";
        TimeBar.Source = $"kitchen1/hud/patience-{mood}";
        face.Source = $"kitchen1/hud/mood-{mood}";
        imgLike2.IsActive = GameSetting.GoalType == LEVEL_TYPE.LIKE;
        imgLike.IsActive = GameSetting.GoalType == LEVEL_TYPE.LIKE && MaxLike == 2;
    }

    private void Blink()
    {
        alarm.IsActive = !alarm.IsActive;
        After(0.5f, Blink);
    }

    private void Starve()
    {
        if (!customer.isfollow) GameSetting.BrokenRules[Goals.NobodyLeaves] = true;
        Deeds.Count(Deed.KeepGuestWaiting);
        customer.ExitTimeLest();
    }

    /// <summary>The booster lands on the bar and fills it to the top.</summary>
    private void Refill(int booster)
    {
        isCupcakeAnimationRunning = true;
        var icon = Node.AddChild(new Picture($"ui/icons/boost_{booster}", 40, 40)
        {
            Position = new Vector2(TimeBar.X + ((_fillAmount - 0.5f) * TimeBar.Width), 0),
        });
        icon.ScaleThrough((1.6f, 0.1f), (1.15f, 0.1f), (1.6f, 0.1f));
        // It goes by itself: a guest who leaves meanwhile must not hand it on to the next one.
        icon.MoveXTo(TimeBar.X + (TimeBar.Width / 2), RefillTime).Delay(Landing).Then(icon.Destroy);
        var from = timeTemp;
        Node.Animate(RefillTime, part =>
        {
            timeTemp = from + ((times - from) * part);
            Show();
        }).Delay(Landing).Then(() =>
        {
            isCupcakeAnimationRunning = false;
            ResetTime();
        });
    }
}
