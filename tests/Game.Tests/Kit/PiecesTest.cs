namespace Zestova.Game.Tests.Kit;

/// <summary>Words don't lie over each other or leave their row: what screens are made of lies where it lay, or is changed on purpose.</summary>
public sealed class PiecesTest : GameTest
{
    public static TheoryData<string, Func<Node>, string> Pieces => new()
    {
        {
            "InfoRow with a switch", static () => new InfoRow("ui/sound", "Sound", 396, 86, new Toggle(true)), """
            ui/row 0,0 396x86
            ui/sound -153,3 51x51
            "Sound" #7A451D -77,3 77x29
            ui/toggle-on 125,3 108x60
            """
        },
        {
            "InfoRow with a number", static () => new InfoRow("ui/icons/coin", "A long word for coins", 396, 86, new Label("452", Looks.Number)), """
            ui/row 0,0 396x86
            ui/icons/coin -153,3 51x51
            "A long word for coins" #7A451D -42,3 147x57
            "452" 154,3 49x33
            """
        },
        {
            "ListRow with an arrow", static () => new Line(2, hasArrow: true), """
            ui/row 0,0 800x80
            social/rank-2 -349,3 58x58
            "2" -349,3 14x29
            ui/icons/gift -278,3 50x50
            ui/arrow 354,3 52x49
            ui/icons/heart 206,3 36x36
            "12/30" #7A451D 265,3 67x29
            ui/icons/gem 96,3 36x36
            "450" #7A451D 143,3 42x29
            "The Golden Spoons of Sunny Shore and its harbour" #7A451D -89,3 294x49
            """
        },
        {
            "ListRow without", static () => new Line(4, hasArrow: false), """
            ui/row 0,0 800x80
            social/rank -349,3 58x58
            "4" #7A451D -349,3 14x29
            ui/icons/gift -278,3 50x50
            ui/icons/heart 258,3 36x36
            "12/30" #7A451D 317,3 67x29
            ui/icons/gem 148,3 36x36
            "450" #7A451D 195,3 42x29
            "The Golden Spoons of Sunny Shore and its harbour" #7A451D -80,3 313x52
            """
        },
        {
            "Tag", static () => new Tag("New"), """
            ui/tip-tag 0,0 84x36
            "New" 0,1 45x23
            """
        },
        {
            "Tag of several words", static () => new Tag("Best value of all"), """
            ui/tip-tag 0,0 183x36
            "Best value of all" 0,1 147x21
            """
        },
        {
            "LoadingBar", static () => new LoadingBar(236) { Progress = 0.25f, Text = "1/4" }, """
            ui/bar-back 0,0 236x44
            ui/bar-fill -83,0 55x28
            "1/4" 0,1 42x31
            """
        },
        {
            "TabCard", static () => new TabCard(
                600, 200, [("Gems", "ui/icons/gem"), ("Coins", ""), ("A long word", "")], static page => new Label($"Page {page}")), """
            ui/tab-off -4,125 174x66
            "Coins" -4,127 70x30
            ui/tab-off 184,125 181x66
            "A long word" 184,127 153x30
            ui/card 0,0 600x200
            ui/tab-on -188,130 174x76
            ui/icons/gem -227,127 36x36
            "Gems" #B86D37 -167,127 72x30
            "Page 0" 0,0 93x33
            """
        },
        {
            "Stepper", static () => Show(
                new Stepper(299, "ui/step", "ui/step", static _ => { }, icon: "ui/icons/gem"), static stepper => stepper.Show("12", hasLess: false)), """
            ui/row 0,0 299x72
            ui/icons/gem -22,3 38x38
            "12" 23,3 35x36
            ui/step (mirrored) -112,3 48x50
            ui/step 111,3 48x50
            """
        },
        {
            "Choice", static () => new Choice(
                new Vector2(180, 60), 2, [Choice.Word("ui/icons/gem", "Gems", 180), Choice.Word("ui/icons/coin", "Coins", 180), new Picture("ui/icons/gift")],
                static _ => { }, first: 1), """
            ui/row -94,33 180x60
            ui/icons/gem -133,36 34x34
            "Gems" #7A451D -72,36 66x27
            ui/row-on 94,33 180x60
            ui/icons/coin 56,36 34x34
            "Coins" #9C472B 116,36 64x27
            ui/row -94,-34 180x60
            ui/icons/gift -94,-31 96x96
            """
        },
        {
            "TextButton", static () => new TextButton("Cook!", "green", 260, 96, icon: "ui/video"), """
            ui/button-green 0,0 260x96
            ui/video -60,4 52x44
            "Cook!" 30,4 110x46
            """
        },
        {
            "TextButton that is off", static () => new TextButton("Cook!", "green", 260, 96) { IsEnabled = false }, """
            ui/button-grey 0,0 260x96
            "Cook!" 0,4 110x46
            """
        },
        {
            "TileButton", static () => new TileButton("ui/help", "Help", "blue", 260, 126), """
            ui/button-blue 0,0 260x126
            ui/help 0,24 58x58
            "Help" 0,-25 61x31
            """
        },
        {
            "TileButton with a price", static () => TileButton.Price("Fill up", "ui/icons/gem", "12", "green", 260, 140), """
            ui/button-green 0,0 260x140
            "Fill up" 0,28 99x38
            ui/icons/gem -27,-19 42x42
            "12" 26,-19 44x45
            """
        },
        {
            "TimeCard", static () => new TimeCard(static () => TimeSpan.FromHours(5), 230), """
            ui/card 0,0 230x64
            kitchen1/hud/clock -61,1 44x44
            "05:00:00" #7A451D 27,1 110x32
            """
        },
        {
            "TimeCard whose days have begun", static () => new TimeCard(static () => TimeSpan.FromHours(49), 230, countsBegunDay: true), """
            ui/card 0,0 230x64
            kitchen1/hud/clock -49,1 44x44
            "3 days" #7A451D 27,1 87x32
            """
        },
        {
            "TimeCard that is over", static () => new TimeCard(static () => default, 230, isOver: static () => "Over"), """
            ui/card 0,0 230x64
            kitchen1/hud/clock -39,1 44x44
            "Over" #7A451D 27,1 67x32
            """
        },
        {
            "RewardRow", static () => RewardRow.Make(
                [
                    (REWARD_TYPE.Coins, 12_000), (REWARD_TYPE.HeartIntiny, 90), (REWARD_TYPE.NoAds, 1), (REWARD_TYPE.Card, 2), (REWARD_TYPE.keys, 1),
                 (REWARD_TYPE.Gems, 0)]), """
            ui/row -264,66 120x120
            ui/icons/coin -264,82 65x65
            "12,000" -264,33 89x33
            ui/row -132,66 120x120
            ui/icons/heart-infinite -132,82 65x65
            "1 h 30 min" -132,33 105x24
            ui/row 0,66 120x120
            ui/icons/noads 0,68 65x65
            ui/row 132,66 120x120
            ui/icons/card 132,82 65x65
            "x2" 132,33 33x33
            ui/row 264,66 120x120
            ui/icons/key 264,82 65x65
            "x1" 264,33 33x33
            ui/row -264,-66 120x120
            ui/icons/gem -264,-64 65x65
            """
        },
        {
            "MessagePanel", static () => MessagePanel.Make(
                "News", "A few words", new Picture("title/icon", 150, 150), static () => { }, new TextButton("OK", "green", 220, 92)), """
            ui/panel 0,0 700x434
            ui/ribbon 0,217 560x130
            "News" 0,232 144x60
            ui/close 326,193 72x72
            title/icon -219,48 150x150
            "A few words" #7A451D 87,48 191x36
            ui/button-green 0,-117 220x92
            "OK" 0,-113 54x44
            """
        },
        {
            "narrow Panel beside the host", static () => Panel.Around("News", static () => { }, new Label("A few words", Looks.Body)).WithHost(), """
            host -420,-40 409x632
            ui/panel 150,0 640x157
            ui/ribbon 150,78 522x121
            "News" 150,92 134x56
            ui/close 446,54 72x72
            "A few words" #7A451D 150,-10 153x29
            """
        },
        {
            "high Panel", static () => Panel.Around("News", null, new Node { Size = new Vector2(500, 460) }), """
            ui/panel 0,-32 640x588
            ui/ribbon 0,262 560x130
            "News" 0,277 144x60
            """
        },
        {
            "Panel of a hard level", static () => new Panel(640, 400, "Level 9", static () => { }, "ui/panel-hard"), """
            ui/panel-hard 0,0 640x400
            ui/ribbon-hard 0,200 522x121
            "Level 9" 0,214 168x56
            ui/close-hard 296,176 72x72
            """
        },
        {
            "EmptyPlace", static () => new EmptyPlace("ui/icons/gift", "Nothing here"), """
            ui/icons/gift 0,51 150x150
            "Nothing here" #7A451D 0,-84 191x33
            """
        },
        {
            "WordButton", static () => new WordButton("Details", static () => { }), """
            "Details" #2279B8 0,0 65x21
            """
        },
        {
            "InfoButton", static () => new InfoButton(), """
            ui/step 0,0 48x50
            "i" #4A2511 0,-3 12x43
            """
        },
        {
            "WinRibbon", static () => new WinRibbon("What a wonderful evening!"), """
            ui/ribbon-win 0,0 560x130
            "What a wonderful evening!" 0,15 283x73
            """
        },
        {
            "CurrencyBar", static () => new CurrencyBar("coin"), """
            map/bar-plus 0,0 190x56
            "0" 6,0 13x27
            map/counter-coin -67,0 72x72
            """
        },
        {
            "CurrencyBar of lives that is full", static () => Show(
                new CurrencyBar("heart", static () => { }), static bar => _ = new HeartClock(bar, new Vector2(-172, 0))), """
            map/bar 0,0 190x56
            "5" 22,0 13x27
            map/button-clock -150,0 88x28
            "Full" #7A451D -150,0 31x20
            map/counter-heart -67,0 72x72
            """
        },
        {
            "CurrencyBar of unlimited lives", static () => Unlimited(), """
            map/bar 0,0 190x56
            "19:59" 22,0 60x27
            map/counter-heart -67,0 72x72
            ui/icons/heart-infinite -67,0 62x62
            """
        },
        {
            "MiniTopbar", static () => Above(), """
            map/bar-plus -532,420 190x56
            "0" -526,420 13x27
            map/counter-coin -599,420 72x72
            map/bar-plus -328,420 190x56
            "0" -322,420 13x27
            map/counter-gem -395,420 72x72
            map/bar 532,420 190x56
            "5" 554,420 13x27
            map/button-clock 382,420 88x28
            "Full" #7A451D 382,420 31x20
            map/counter-heart 465,420 72x72
            """
        },
        {
            "CurrencyBar of cards", static () => new CurrencyBar("card"), """
            map/bar 0,0 190x56
            "6" 22,0 13x27
            map/counter-card -67,0 72x72
            """
        },
        {
            "Avatar", static () => new Avatar(new ChangeProfileParam(1, "", "Ann", avatar_frame: 1), 100), """
            ui/avatars/1 0,0 86x86
            ui/avatars/frame-1 0,0 100x100
            """
        },
        {
            "Avatar of a puppy", static () => new Avatar(new ChangeProfileParam(5, "", "Ann", avatar_frame: 2), 100), """
            avatar-puppy-2 0,0 86x86
            frame-puppy 0,0 100x100
            """
        },
        {
            "Avatar without a photo", static () => new Avatar(new ChangeProfileParam(3, "", "Ann", avatar_frame: 1), 100), """
            ui/avatars/guest-6 0,0 86x86
            ui/avatars/frame-1 0,0 100x100
            """
        },
        {
            "ButtonBoot", static () => new Node { Components = { new ButtonBoot() } }, """
            map/button-clock 0,-44 88x28
            "12" 0,-44 23x24
            """
        },
        {
            "Pointer", static () => Show(new Pointer { Taps = 2 }, static hand => hand.PointAt(new Vector2(600, -300), new Vector2(100))), """
            ui/hand 492,-318 44x125
            "x2" 528,-264 41x41
            """
        },
        {
            "BoosterRow", static () => new BoosterRow(static _ => { }), """
            ui/row -258,0 114x110
            ui/icons/boost_1 (grey) -258,5 84x84
            ui/lock -218,-28 40x47
            ui/row -129,0 114x110
            ui/icons/boost_6 (grey) -129,5 84x84
            ui/lock -89,-28 40x47
            ui/row 0,0 114x110
            ui/icons/boost_3 (grey) 0,5 84x84
            ui/lock 40,-28 40x47
            ui/row 129,0 114x110
            ui/icons/boost_11 (grey) 129,5 84x84
            ui/lock 169,-28 40x47
            ui/row 258,0 114x110
            ui/icons/boost_26 (grey) 258,5 84x84
            ui/lock 298,-28 40x47
            """
        },
        {
            "ScrollBar", static () => new ScrollBar(new ScrollView(new Node { Size = new Vector2(100, 800) }, 100, 400)), """
            store/scroll 63,0 18x400
            store/scroll-thumb 63,97 14x195
            """
        },
    };

    [Theory]
    [MemberData(nameof(Pieces))]
    public void EveryPieceLiesAsItDid(string name, Func<Node> make, string plan)
    {
        Step();
        var piece = App.Stage.Root.AddChild(make());
        Step(0.1f);
        var now = Plan.Of(piece);
        Assert.True(now == plan, $"{name} lies like this now:\n{now}");
    }

    [Fact]
    public void EveryButtonAnswersATapUnlessItIsOff()
    {
        var heard = new List<string>();
        Action Hear(string name) => () => heard.Add(name);
        Node[] buttons =
        [
            new TextButton("Cook!", "green", 260, 96, Hear("word")), new TextButton("Cook!", "green", 260, 96, Hear("off")) { IsEnabled = false },
            new TileButton("ui/help", "Help", "blue", 260, 126, Hear("tile")),
            TileButton.Price("Fill up", "ui/icons/gem", "12", "green", 260, 140, Hear("price")),
            new WordButton("Details", Hear("small word")), new InfoButton(Hear("info")), new CurrencyBar("gem", Hear("counter")), new CurrencyBar("gem"),
            new Button("ui/row", Hear("dough"), 100, 100) { Components = { new UIClickHandle() } },
            new Choice(new Vector2(180, 60), 1, [new Label("1"), new Label("2")], index => heard.Add($"choice {index}")),
        ];
        foreach (var button in buttons)
        {
            App.Stage.Root.AddChild(button);
            Step();
            // Nobody hits the very middle.
            App.Stage.Input.Tap(Middle(button is Choice ? button.Children[1] : button) + new Vector2(15, 8));
            Step(0.5f);
            button.DestroyNow();
        }
        Assert.Equal(["word", "tile", "price", "small word", "info", "counter", "dough", "choice 1"], heard);
    }

    private static CurrencyBar Unlimited()
    {
        GameConstan.AddInfinityHeart(20);
        return Show(new CurrencyBar("heart"), static bar => _ = new HeartClock(bar, new Vector2(-172, 0)));
    }

    private static Node Above()
    {
        UIController.Instance.InitMiniTopbar();
        return MiniTopbar.Instance!.Node;
    }

    private static T Show<T>(T piece, Action<T> show) where T : Node
    {
        show(piece);
        return piece;
    }

    /// <summary>One of a list of teams.</summary>
    private sealed class Line : ListRow
    {
        public Line(int rank, bool hasArrow) : base(800, 80, null)
        {
            AddRank(rank);
            Add(new Picture("ui/icons/gift", 50, 50), 60);
            if (hasArrow) AddArrow();
            AddCount("ui/icons/heart", "12/30", 120);
            AddCount("ui/icons/gem", "450", 100);
            AddName("The Golden Spoons of Sunny Shore and its harbour");
        }
    }
}
