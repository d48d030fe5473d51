namespace Zestova.Game.Tests.Effects;

/// <summary>A change that players see is committed with what they see: then nobody makes one unawares.</summary>
public sealed class MotionsTest : GameTest
{
    private static readonly Vector2 from = new(-300, 0), to = new(300, 0);

    private static EffectController Effects => EffectController.Instance;

    /// <summary>
    /// The first seven seconds of each; a finger lies on it until half of the first one is over. "Real" does the same while the game stands still,
    /// "anew" when it was hidden in the midst of it.
    /// </summary>
    public static TheoryData<string, Func<Node>, string> Motions => new()
    {
        {
            "AnimationButtonScale", static () => Put(new AnimationButtonScale()),
            "wide 0:1 0.55:0.98 0.6:0.98 1.15:1.02 1.2:1.02 1.75:0.98, high 0:1 0.55:1.03 0.6:1.03 1.2:0.98 1.8:1.03 2.4:0.98; anew"
        },
        {
            "its gift", static () => Put(new AnimationButtonScale { Gift = true }),
            "wide 0:1 1.15:1.2 1.2:1.2 1.75:1.17 1.8:1.17 2.35:1.2, high 0:1 0.6:1.23 1.2:1.17 1.8:1.23 2.4:1.17 3:1.23; anew"
        },
        { "AnimationsMapButon", static () => Put(new AnimationsMapButon()), "size 0:1 0.95:1.1 1.05:1.1 2:1 2.95:1.1 3.05:1.1; real" },
        { "ZoomBtn", static () => Put(new ZoomBtn()), "size 0:1 0.5:1.1 1:0.95 1.5:1.1 2:0.95 2.5:1.1; real" },
        { "AnimbtnResortMap", static () => Put(new AnimbtnResortMap()), "x 0:0 1:100 3:100 4:0 5.5:0 6.5:100" },
        { "CircleEffect", static () => Put(new CircleEffect()), "filled 0:0 0.35:1; anew" },
        { "UIBubbleAnimation", static () => Put(new UIBubbleAnimation()), "size 0:1 0.1:1.11 0.3:0.88 0.5:1.01 0.6:1, seen 0.4:1 1.4:0" },
        { "AnimationTutEvent", static () => Put(new AnimationTutEvent(), size: 0, turned: 90), "size 0:0 0.3:1.1 0.5:1, turned 0:90 0.4:0" },
        { "StatePopupAnimation", static () => Put(new StatePopupAnimation()), "wide 0:0 0.2:1.3, high 0:0 0.25:1.39 0.35:1.3 0.45:1.32 0.55:1.3; anew" },
        { "AnimationDailyBonus", static () => Put(new AnimationDailyBonus()), "x 0:130 0.3:0 1.5:0 1.8:130 4.8:130 5.1:0; anew" },
        { "AnimBoostGP", static () => Put(new AnimBoostGP()), "size 0:1 1:1.2 2:1 3:1.2 4:1 5:1.2; anew" },
        { "AnimFoodBarWait", static () => Put(new AnimFoodBarWait()), "size 0.1:0 0.4:0.6 0.45:0.47 0.65:0.6; anew" },
        { "PlayPoin", static () => Put(new PlayPoin { timeDelay = 1, timeDie = 2 }), "size 0.95:1 1.15:1.19 1.4:1 3.35:1 3.55:1.19 3.8:1; anew" },
        {
            "the second dot of PlayPoin2", static () => Layers(new PlayPoin2()).Children[1],
            "size 0.55:1 0.75:1.19 1:1 1.75:1 1.95:1.19 2.2:1, seen 0.55:0 0.6:1 1.15:1 1.2:0 1.75:0 1.8:1; real"
        },
        { "DiskFoodAnim", static () => Layers(new DiskFoodAnim()), "size 1.4:1 1.5:1.06 1.6:0.99 1.7:1.02 1.8:1 3:1" },
        { "DiskFoodAnim of an unfinished dish", static () => Put(new DiskFoodAnim()), "; real; anew" },
        { "ScaleBoxGroupIAP", static () => Put(new ScaleBoxGroupIAP { Delay = 0.5f }), "size 0.45:0 0.75:1.03 0.95:1; real; anew" },
        {
            "WatchVideoBubble", static () => Put(new WatchVideoBubble()),
            "x 0:-35 0.5:85 2.5:85 3:-35 6:-35 6.5:85, y 0:7 0.5:57 2.5:57 3:7 6:7 6.5:57, wide 0:0 0.5:1.1 0.95:1.08 1:1.08 1.5:1.15 2:1.08, "
            + "high 0:0 0.5:1.1 1:1.05 2:1.15 3:0 6:0; real; anew"
        },
        {
            "EffectClock", static () => Put(new EffectClock()),
            "size 0:1 0.7:1.15 1:1 1.7:1.15 2:1 2.7:1.15, turned 0.3:0 0.45:10 0.6:-10 0.7:10 1:0 1.3:0; anew"
        },
        {
            "EffectGift", static () => Put(new EffectGift()),
            "size 0.45:1 1:1.3 1.4:1.3 1.95:1 2.4:1 2.95:1.3, turned 0.95:0 1.1:9.51 1.25:-9.01 1.45:9.34 1.95:0 2.9:0; anew"
        },
        { "UIEffectButton", static () => Put(new UIEffectButton()), "size 0:1 1:1.1 2:1 3:1.1 4:1 5:1.1" },
        { "UIBubbleHandle", static () => Put(new UIBubbleHandle()), "size 0:0 0.35:1.1 0.6:1; real" },
        { "UIButtonClickHandle", static () => Press(new UIButtonClickHandle()), "size 0:0.8 0.15:0.56 0.3:0.8 0.35:0.79 0.45:0.8; real" },
        { "UIButtonHandle", static () => Press(new UIButtonHandle()), "size 0:0.8 0.2:0.7 0.45:0.7 0.6:0.8 0.65:0.8 0.7:0.8; real" },
        {
            "UIClickHandle", static () => Press(new UIClickHandle()),
            "wide 0.45:0.8 0.55:0.86 0.65:0.8 0.75:0.86 0.85:0.8, high 0.45:0.8 0.55:0.75 0.65:0.88 0.75:0.75 0.85:0.8; real; anew"
        },
        {
            "UIClickHandle1", static () => Press(new UIClickHandle1()),
            "wide 0:0.8 0.1:0.86 0.2:0.8 0.3:0.86 0.4:0.8, high 0:0.8 0.1:0.75 0.2:0.88 0.3:0.75 0.4:0.8; real"
        },
        {
            "ItemClickEffect", static () => Put(new ItemClickEffect(), static click => click.OnClick()),
            "size 0:1 0.1:1.09 0.25:0.95 0.35:1.02 0.5:0.99 0.6:1"
        },
        {
            "ItemClickEffect of a plate", static () => Put(new ItemClickEffect(), static click => click.OnClickScaleStorage()),
            "size 0:1 0.1:1.2 0.2:0.9 0.3:1.05 0.4:0.98 0.5:1"
        },
        {
            "UIEffectItem", static () => Put(new UIEffectItem(), static item => item.PlayEffect(), size: 0.8f),
            "y 0.1:0 0.2:5 0.3:0, wide 0:0.8 0.1:0.88 0.2:0.8 0.3:0.88 0.4:0.8, high 0:0.8 0.1:0.76 0.2:0.96 0.3:0.76 0.4:0.8"
        },
        { "ArrowAnim", static () => Put(new ArrowAnim(), static arrow => arrow.PlayAim()), "turned 0:14 0.2:0; real" },
        {
            "StarterPackControler", static () => Put(new StarterPackControler(), static board => board.closeStarterPack(static () => { })),
            "size 0:1 0.1:1.09 0.2:0, seen 0.15:1 0.2:0, gone; real"
        },
        {
            "Hop", static () => Put(static badge => badge.Hop(new Vector2(10, 20))),
            "x 0:0 0.05:10, y 0:0 0.1:32 0.2:17 0.3:29 0.4:20 0.5:25, high 0:1 0.1:1.1 0.2:0.9 0.3:1.05 0.4:0.95 0.5:1.02, "
            + "turned 0:0 0.1:-3.08 0.2:0"
        },
        {
            "Wobble", static () => Put(static picture => picture.Wobble()),
            "wide 0:1 0.2:0.85 0.4:1.1 0.6:0.95 0.8:1.03 1:1, high 0:1 0.2:1.15 0.4:0.9 0.6:1.05 0.8:0.97 1:1"
        },
        { "Land", static () => Put(static thing => thing.Land()), "high 0:1 0.2:0.9 0.3:1.05 0.4:0.95 0.5:1.02 0.6:1" },
        { "Swing", static () => Put(static sign => sign.Swing()), "turned 0:0 0.1:-4 0.2:3.5 0.3:-3 0.4:2.5 0.5:-2" },
        {
            "Careffect", static () => First(new Careffect(new(-128, 174), new(-256, 198), 0.26f, 0.16f), 0),
            "x 0:-128.71 3:-256, y 0:174.13 3:198, wide 0:-0.26 3:-0.16, high 0:0.26 3:0.16, seen 2.95:1 3:0, gone"
        },
        { "ButterflyEffect", static () => First(new ButterflyEffect(), 30), "x 0:-818.16 6.95:-59.74, y 0:150.45 3.5:235.97 5.65:168.13 6.95:215.23" },
        {
            "a flake of Snow", static () => App.Stage.Root.AddChild(new Snow()).Children[0],
            "x 0:0 0.25:441.41 4.35:373.4 6.95:421.83, y 0:0 0.05:293.52 6.95:-26.49"
        },
        {
            "ExpressionsController", static () => Send(static () => ExpressionsController.Show(new Vector2(30, 40))),
            "y 0:40 1.5:150, size 0:0 0.1:1.19 0.25:0.78 0.4:0.94 0.55:0.89 0.65:0.91, seen 1.1:1 1.5:0, gone"
        },
        {
            "PlayYummy", static () => Send(static () => PlayYummy.PlayAnim(new Vector2(30, 40))),
            "y 0:40 2:64, size 0:0 0.15:1.1 0.25:1, seen 1.7:1 2:0, gone"
        },
        {
            "FlyEffectComobo", static () => Send(static () => FlyEffectComobo.Show(new Vector2(30, 40), step: 5, coins: 12)),
            "size 0:0.3 0.15:1.07 0.25:1 0.9:1 1.4:0.7, seen 1:1 1.4:0, gone"
        },
        {
            "MoveEffectDuration", static () => Send(static () => Effects.MoveEffectDuration(EffectName.CoinFly, from, to, 0.5f)),
            "x 0:-300 0.6:300, y 0:0 0.35:80.38 0.6:0, size 0:1 0.5:0.5 1.55:0.5 1.6:1, seen 0:1 0.5:0.5 1.55:0.5 1.6:1"
        },
        {
            "MoveObjectParabol", static () => Send(static () => Effects.MoveObjectParabol(EffectName.GemFly, from, to, 600, 100, indexnumber: 2)),
            "x 0:-300 1:300, y 0:0 0.5:100 1:0, size 0:1 1.5:0.3 1.95:0.3 2:1, seen 1.95:0.75 2:1"
        },
        {
            "MoveEffectDotween", static () => Send(static () => Effects.MoveEffectDotween(EffectName.EffectLineLight, from, to, 0.3f, 0.2f)),
            "x 0.2:-300 0.5:300"
        },
        {
            "a swan", static () => Send(static () => new Being("swan", "swim", 0.7f, [new(0, 0), new(-80, 0)], 3).Live(Effects.ParentEffect, new(10, 10))),
            "x 0:10 1.5:-70 3:10 4.5:-70 6:10 6.95:-40.67, wide 0.15:0.7 0.2:-0.7 1.75:-0.7 1.8:0.7 3.15:0.7 3.2:-0.7"
        },
        {
            "MoveWithSpeed", static () => Put(new CoinGemEffect(), static coin =>
                coin.MoveWithSpeed(0.5f, Put(static goal => goal.Position = to), delay: 0.2f)),
            "x 0.2:0 0.75:272.02 0.8:0, y 0.2:0 0.55:40.19 0.8:0, size 0.2:1 0.75:0.65 0.8:1 1.05:0.6, seen 0.75:1 0.8:0; real"
        },
        {
            "the hand of a Pointer", static () => App.Stage.Root.AddChild(new Pointer()).Children[0],
            "x 0:0 0.45:14 0.9:0 1.35:14 1.8:0 2.25:14, y 0:0 0.45:-18 0.9:0 1.35:-18 1.8:0 2.25:-18; anew"
        },
        {
            "its two quick taps", static () => App.Stage.Root.AddChild(new Pointer { Taps = 2 }).Children[0],
            "x 0:0 0.1:9.65 0.25:1.63 0.55:13.98 0.9:0 1:9.65, y 0:0 0.1:-12.41 0.25:-2.09 0.55:-17.97 0.9:0 1:-12.41; anew"
        },
    };

    [Theory]
    [MemberData(nameof(Motions))]
    public void EverythingMovesAsItDid(string name, Func<Node> begin, string film)
    {
        var seen = Play(begin);
        var isReal = Play(begin, speed: 0) == seen;
        var isAnew = Play(begin, isInterrupted: true) == seen;
        seen += (isReal ? "; real" : "") + (isAnew ? "; anew" : "");
        Assert.True(seen == film, $"{name} now does this: {seen}");
    }

    private string Play(Func<Node> begin, float speed = 1, bool isInterrupted = false)
    {
        Restart();
        App.Random = new Random(1);
        App.Clock.Scale = speed;
        Step();
        var thing = begin();
        if (isInterrupted)
        {
            Step(0.8f);
            thing.IsActive = false;
            Step(0.1f);
            thing.IsActive = true;
        }
        var film = new Film(thing);
        for (var seconds = 0f; seconds < 7; seconds += Film.Pause)
        {
            film.Look();
            if (seconds > 0.45f) App.Stage.Input.Up(default);
            Step(Film.Pause);
        }
        return film.ToString();
    }

    /// <summary>A plate that is taken while it still springs would stay too large.</summary>
    [Fact]
    public void WhatIsHiddenWhileItSpringsHasItsSizeAgain()
    {
        Step();
        var (plate, item) = (Put(new ItemClickEffect(), static click => click.OnClick()), Put(new UIEffectItem(), static item => item.PlayEffect()));
        Step(0.1f);
        Assert.True(plate.Scale != Vector2.One && item.Scale != Vector2.One);
        plate.IsActive = item.IsActive = false;
        Assert.Equal((Vector2.One, Vector2.One), (plate.Scale, item.Scale));
    }

    private static Node Put(Component motion, float size = 1, float turned = 0) =>
        App.Stage.Root.AddChild(new Picture("ui/row", 100, 100) { Zoom = size, Rotation = turned, Components = { motion } });

    private static Node Put<T>(T motion, Action<T> begin, float size = 1) where T : Component
    {
        var thing = Put(motion, size);
        begin(motion);
        return thing;
    }

    private static Node Put(Action<Node> begin)
    {
        var thing = App.Stage.Root.AddChild(new Node());
        begin(thing);
        return thing;
    }

    private static Node Layers(Component motion) =>
        App.Stage.Root.AddChild(new Node { Components = { motion }, Children = { new Node(), new Node(), new Node() } });

    /// <summary>What it brings after so many seconds.</summary>
    private static Node First(Component motion, float seconds)
    {
        var place = Put(motion);
        for (var frame = 0; frame <= seconds * 60; frame++) App.Step(1 / 60f);
        return place.Children.FirstOrDefault(place);
    }

    private static Node Press(Component motion)
    {
        var button = App.Stage.Root.AddChild(new Button("ui/row", static () => { }, 100, 100) { Zoom = 0.8f, Components = { motion } });
        App.Step(0);
        App.Stage.Input.Down(default);
        return button;
    }

    private static Node Send(Action begin)
    {
        begin();
        return Effects.ParentEffect.Children[^1];
    }
}
