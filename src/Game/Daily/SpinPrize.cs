namespace Zestova.Game.Daily;

/// <summary>What the wheel has brought, large and in the light, until the player takes it.</summary>
internal sealed class SpinPrize : Node
{
    private readonly ItemRewardPopup cell;
    private readonly Backpack btnBackPackFake = new();
    private readonly TextButton btnClam;
    private readonly Action taken;

    public SpinPrize(Prize prize, Action taken) : base("Prize")
    {
        this.taken = taken;
        Stretch = Edges.None;
        cell = new ItemRewardPopup(prize.Kind, prize.Amount, 200) { Y = 10, Zoom = 0 };
        btnClam = new TextButton(Texts.Of("Clam"), "green", 300, 104, Clam) { Y = -200, Zoom = 0 };
        Children.Add(
        [
            new Blocker { Stretch = Edges.None },
            new Block(0xC81B1A3D) { Stretch = Edges.None },
            new Rays { Y = 10, Zoom = 1.1f },
            new WinRibbon(Texts.Of("SpinWheel/Prize")) { Y = 284 },
            cell, btnClam, btnBackPackFake,
        ]);
        // Won now, used later: that is told below it.
        if (Booster.Is((int)prize.Kind) && !BoosterRow.IsUnlocked((int)prize.Kind))
            Children.Add(new Label(BoosterRow.OpensAt((int)prize.Kind), Looks.Number with { Size = 24 }, 700, 36) { Y = -118 });
    }

    /// <summary>Sends it to where it is counted, once its button is there.</summary>
    public void Clam()
    {
        if (!btnClam.IsEnabled || btnClam.Zoom == 0) return;
        btnClam.IsEnabled = false;
        AudioManage.instance.Music.Resume();
        // It may still grow.
        btnClam.StopMotion();
        btnClam.ScaleTo(0, 0.15f).RealTime();
        btnBackPackFake.Await([cell.Type_]);
        cell.Fly(btnBackPackFake);
        this.FadeTo(0, 0.2f).Delay(0.6f).RealTime().Then(() =>
        {
            Uncover();
            Destroy();
            taken();
        });
    }

    protected override void OnShown()
    {
        AudioManage.instance.PlayCongrat();
        cell.ScaleTo(1, 0.4f).Ease(Ease.OutBack).RealTime();
        btnClam.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Delay(0.5f).RealTime();
    }
}
