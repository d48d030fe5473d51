namespace Zestova.Game.Daily;

/// <summary>The wheel itself: eight fields with their prizes, which turn, and the pointer that doesn't.</summary>
internal sealed class WheelFace : Node
{
    private const float FieldAngle = 45, IconAway = 132, AmountAway = 89, Seconds = 6;
    private const int Turns = 8;

    // The prizes by their number in the table, clockwise from the top.
    private static readonly int[] fields = [6, 0, 3, 7, 4, 1, 5, 2];

    private readonly Picture Wheel = new("ui/wheel");
    private readonly Picture blur = new("ui/wheel-blur") { Opacity = 0 };
    private readonly Node lamps = new("Lamps");
    private readonly ArrowAnim pointer = new();

    public WheelFace() : base("Wheel")
    {
        Size = Wheel.Size;
        var prizes = LuckyWheel.Prizes.ToArray();
        for (var i = 0; i < fields.Length; i++)
        {
            var (kind, amount) = prizes[fields[i]];
            // Minutes are long: they are smaller, and stand where the field is wider.
            var (text, size, away) = kind == REWARD_TYPE.HeartIntiny ? (RewardCell.Amount(kind, amount), 18, AmountAway + 7) : ($"{amount}", 22, AmountAway);
            Wheel.Children.Add(new Node("Field")
            {
                Rotation = -FieldAngle * i,
                Children =
                {
                    new Picture(RewardCell.Icon(kind)) { Y = IconAway, Zoom = 0.6f },
                    new Label(text, Looks.Number with { Size = size }, 59, 30) { Y = away },
                },
            });
        }
        for (var lamp = 0; lamp < 16; lamp++)
        {
            var (sin, cos) = MathF.SinCos((11.25f + (22.5f * lamp)) * MathF.PI / 180);
            lamps.Children.Add(new Block(0xFFFFFFFF, 14, 14, radius: 7) { Position = new Vector2(sin, cos) * 197.5f, Opacity = 0 });
        }
        Children.Add([Wheel, blur, lamps, new Picture("ui/wheel-hub") { Y = -2 }, new Picture("ui/wheel-pointer") { Y = 205, Components = { pointer } }]);
    }

    /// <summary>The prize under the pointer.</summary>
    public int Prize => fields[(int)MathF.Round(((Wheel.Rotation % 360) + 360) % 360 / FieldAngle) % fields.Length];

    /// <summary>Turns to a prize, ever slower.</summary>
    public void TurnTo(int prize, Action stopped)
    {
        var from = Wheel.Rotation % 360;
        var to = (FieldAngle * Array.IndexOf(fields, prize)) - (360 * Turns);
        var passed = Prize;
        Wheel.Animate(Seconds, part =>
        {
            Wheel.Rotation = from + ((to - from) * part);
            // At this speed colours run together: fields that flicker by would harm whoever can't bear flashes.
            blur.Opacity = Math.Clamp(MathF.Min(20 * part, (Turns * (1 - part)) - 0.5f), 0, 0.9f);
            if (passed == Prize) return;
            passed = Prize;
            pointer.PlayAim();
        }).Ease(Ease.OutExpo).RealTime().Then(() =>
        {
            Blink();
            stopped();
        });
    }

    // The lamps flash in turn: somebody has won.
    private void Blink()
    {
        for (var lamp = 0; lamp < lamps.Children.Count; lamp++)
        {
            var (light, phase) = (lamps.Children[lamp], lamp % 2);
            light.Animate(1.8f, part => light.Opacity = part < 1 && ((int)(part * 12) + phase) % 2 == 0 ? 0.9f : 0).Ease(Ease.Linear).RealTime();
        }
    }
}
