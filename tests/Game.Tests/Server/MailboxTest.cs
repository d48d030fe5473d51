namespace Zestova.Game.Tests.Server;

public sealed class MailboxTest : GameTest
{
    private const string TenGems = """[{"type":15,"quantity":10}]""", OneLife = """[{"type":13,"quantity":1}]""";

    public MailboxTest()
    {
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer("email_user_read");
        Step();
    }

    private static string[] Rows => [.. App.Stage.Root.FindAll<EmailItem>().Select(static item => item.Mail.title)];

    private static TextButton? Claim => App.Stage.Root.FindAll<EmailDetail>().Single().FindAll<TextButton>().LastOrDefault();

    /// <summary>Beyond the largest number the player had none.</summary>
    [Fact]
    public void ALetterOfEndlessGemsTakesNoneAway()
    {
        GameConstan.AddGem("test", "", "", 25);
        FakeServer.Answer("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(1, [new GameRewardItem((int)REWARD_TYPE.Gems, int.MaxValue)]));
        Step(1);
        Assert.Equal(25, GameConstan.GetGem());
    }

    /// <summary>When he tapped he had room for them.</summary>
    [Fact]
    public void LivesOfALetterAreNotLostWhenOthersHaveGrownBack()
    {
        GameConstan.SetHeart(5);
        FakeServer.Answer("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(1, [new GameRewardItem((int)REWARD_TYPE.Heart, 2)]));
        Step(1);
        Assert.Equal(7, GameConstan.GetHeart());
    }

    [Theory]
    [InlineData(REWARD_TYPE.Coins)]
    [InlineData(REWARD_TYPE.keys)]
    public void CoinsAndKeysOfALetterAreForTheWorldThatItNames(REWARD_TYPE kind)
    {
        GameSetting.IDWorldMap = 1;
        var before = (Owned(1), Owned(2));
        FakeServer.Answer("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(1, [new GameRewardItem((int)kind, 5, map_id: 2)]));
        Step(1);
        Assert.Equal((before.Item1, before.Item2 + 5), (Owned(1), Owned(2)));

        static int Owned(int world) => GameConstan.GetCoin(world) + DataManager.GetWorldMapKeys(world);
    }

    [Fact]
    public void LivesAndWhatTheServerSetsStayOutOfTheBox()
    {
        Open($$"""
            [{"id":1,"title":"plain","email_type":0},{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}},
             {"id":3,"title":"life","email_type":1,"sent_by":"Social","gift":{{Quoted(OneLife)}}},
             {"id":6,"title":"from a mate of that name","email_type":1,"sent_by":"Social","gift":{{Quoted(TenGems)}}},
             {"id":4,"title":"forced","email_type":3,"gift":"{}"},{"id":5,"title":"empty","email_type":1},
             {"id":7,"title":"damaged","email_type":1,"gift":"[{"}]
            """);
        Assert.Equal(["plain", "gift", "from a mate of that name", "damaged"], Rows);
        // In one line each.
        var words = App.Stage.Root.FindAll<EmailItem>().SelectMany(static item => item.FindAll<Label>());
        Assert.All(words, static label => Assert.InRange(label.TextSize.Y, 0, 30));
        Assert.Equal(4, Mails.Waiting);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.Text == Texts.Of("you_have_mail", 6));
        App.Stage.Root.FindAll<EmailItem>().First().Tap();
        Assert.Equal(3, Mails.Waiting);
        Step(0.1f);
        // The next list comes from the server.
        Assert.Equal("1", FakeServer.Asked.Single(static asked => asked.Operation == "email_user_read").Form["email_id"]);
    }

    [Theory]
    [InlineData(0, "Social/no_massage")]
    [InlineData(1, "you_have_mail")]
    [InlineData(null, null)]
    public void AnEmptyPageSaysWhetherThereAreLetters(int? letters, string? term)
    {
        var page = new EmailDetail();
        page.ShowNoMail(letters);
        Assert.Equal(term is null ? "" : Texts.Of(term, letters ?? 0), page.FindFirst<Label>()!.Text);
    }

    [Theory]
    [InlineData(0, 4, 0, 0)]
    [InlineData(5, 4, 0, 1)]
    [InlineData(5, 5, 0, 0)]
    [InlineData(5, 4, 15, 0)]
    public void TheMapTellsOfLivesOnlyWhereTheyCanBeTaken(int team, int lives, int unlimited, int told)
    {
        DataLoginUtils.SyncTeamId = team;
        GameConstan.SetHeart(lives);
        GameConstan.AddInfinityHeart(unlimited);
        GameSetting.datas = [new EmailData(3, sent_by: "Social", email_type: EMAIL_TYPE.GIFT, gift: OneLife)];
        Assert.Equal(told, MapButtons.All.Single(static line => line.Name == "team").Waiting!());
    }

    /// <summary>After a week it is gone, and the map tells of it only once a life is missing.</summary>
    [Fact]
    public void ALifeFromAMateSaysHowLongItWaits()
    {
        Templates.Prepare("Prefabs/UISocial", "letters");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.Contains(
            App.Stage.Root.FindFirst<SocialMail>()!.FindAll<Label>(),
            static label => label.Text == Texts.Of("email_expire_after") + Texts.Of("SSP/main_days", 3));
    }

    [Fact]
    public void AGiftIsPaidOnceTheServerAllowsIt()
    {
        Open($$"""[{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}}]""");
        var gems = GameConstan.GetGem();
        App.Stage.Root.FindAll<EmailItem>().Single().Tap();

        FakeServer.Forget("email_user_claim_gift");
        Claim!.Tap();
        Step(1);
        Assert.Equal(gems, GameConstan.GetGem());
        UINoInternetHandle.Instance!.Close();
        Step(1);

        FakeServer.Answer("email_user_claim_gift");
        Mails.Double(GameSetting.datas!.Single());
        Claim!.Tap();
        Step(1);
        Assert.Equal((gems + 20, 0), (GameConstan.GetGem(), Mails.Waiting));
        Assert.Null(Claim);
    }

    /// <summary>The server says "no" while the video runs that doubles the gift, and "yes" to the next tap. Where the gift is gone there is none.</summary>
    [Theory]
    [InlineData("1", 0)]
    [InlineData("4", 0)]
    [InlineData("6", 20)]
    public void OnlyALetterWhoseGiftIsGoneIsDoneWith(string status, int paid)
    {
        Open($$"""[{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}}]""");
        var gems = GameConstan.GetGem();
        App.Stage.Root.FindAll<EmailItem>().Single().Tap();
        FakeServer.Answer("email_user_claim_gift", status: status);
        Claim!.Tap();
        Step(1);
        Mails.Double(GameSetting.datas!.Single());
        FakeServer.Answer("email_user_claim_gift");
        Claim?.Tap();
        Step(1);
        Assert.Equal((gems + paid, null), (GameConstan.GetGem(), Claim));
    }

    [Fact]
    public void OneBackpackComesForTwoBoostersAndGoesAgain()
    {
        Open($$"""[{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted("""[{"type":8,"quantity":3},{"type":7,"quantity":1}]""")}}}]""");
        FakeServer.Answer("email_user_claim_gift");
        App.Stage.Root.FindAll<EmailItem>().Single().Tap();
        Claim!.Tap();
        Step(0.5f);
        Assert.Equal(1, App.Stage.Root.FindAll<Backpack>().Single().Zoom, 0.3f);
        Step(2);
        Assert.Empty(App.Stage.Root.FindAll<Backpack>());
    }

    /// <summary>He doesn't wait, looks at another letter and comes back: by then its gift is there.</summary>
    [Fact]
    public void ALetterThatIsReadAgainSaysThatItsGiftHasCome()
    {
        Open($$"""[{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}},{"id":1,"title":"plain"}]""");
        var gems = GameConstan.GetGem();
        FakeServer.Answer("email_user_claim_gift");
        App.Stage.Root.FindAll<EmailItem>().First().Tap();
        Claim!.Tap();
        LoadAds.Open!.TurnedAway!();
        foreach (var letter in App.Stage.Root.FindAll<EmailItem>().Reverse())
        {
            letter.Tap();
            // All others can be tapped.
            Assert.Equal(letter, App.Stage.Root.FindAll<EmailItem>().Single(static item => !item.IsEnabled));
        }
        Assert.NotNull(Claim);
        Step(1);
        Assert.Equal((gems + 10, null), (GameConstan.GetGem(), Claim));
    }

    /// <summary>The next list comes while he reads it. The counters that stood above for its gift go, too.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void OnlyALetterThatIsStillThereStaysOpen(int letter, bool isOpen)
    {
        Open($$"""[{"id":2,"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}}]""");
        Tap(App.Stage.Root.FindFirst<EmailItem>(), 1);
        FakeServer.Answer("email_user_get_list", $$"""[{"id":{{letter}},"title":"gift","email_type":1,"sent_by":"Zestova","gift":{{Quoted(TenGems)}}}]""");
        Mails.Load();
        Step(1);
        Assert.Equal((isOpen, isOpen), (Claim is not null, MiniTopbar.Instance!.Leaving > 0));
    }

    [Fact]
    public void AVideoForALetterOutlastsTheGame()
    {
        Restart(Folder);
        var mail = new EmailData(7, gift: TenGems);
        Mails.Double(mail);
        App.Preferences.Flush();
        Restart(Folder);
        Assert.Equal(20, Mails.GiftOf(mail).Single().quantity);
    }

    [Theory]
    [InlineData(5, "2026/06/20 12:00:00", "your_heart_is_full")]
    [InlineData(3, "2026/05/20 11:59:59", "expire_claim_mail")]
    [InlineData(3, "2026/06/20 12:00:00", null)]
    public void WhatCantBeTakenNowSaysWhy(int lives, string expires, string? reason)
    {
        GameConstan.SetHeart(lives);
        FakeServer.Answer("email_user_claim_gift");
        GameSetting.datas = [new(9, email_type: EMAIL_TYPE.GIFT, sent_by: "Social", content: "A life for you from Leo", gift: OneLife, expire_time: expires)];
        var tab = UIController.Instance.Node.AddChild(new SocialMail(880, 420));
        Step();
        Assert.Contains(tab.FindAll<Label>(), static label => label.Text == "Leo");
        tab.FindAll<TextButton>().Single().Tap();
        Step(0.5f);
        Assert.Equal(reason is null ? lives + 1 : lives, GameConstan.GetHeart());
        Assert.Equal(reason is null ? 0 : 1, tab.FindAll<TextButton>().Count());
        if (reason is not null) Assert.Contains(App.Stage.Root.FindAll<Label>(), label => label.Text == Texts.Of(reason));
    }

    /// <summary>Each row that goes brings the next one under the finger.</summary>
    [Fact]
    public void QuickHandsTakeOneLifeAfterTheOther()
    {
        GameConstan.SetHeart(1);
        FakeServer.Answer("email_user_claim_gift");
        GameSetting.datas = [.. Enumerable.Range(1, 4).Select(static id => new EmailData(id, email_type: EMAIL_TYPE.GIFT, sent_by: "Social", gift: OneLife))];
        var tab = UIController.Instance.Node.AddChild(new SocialMail(880, 420));
        Step();
        var place = Middle(tab.FindFirst<TextButton>()!);
        for (var tap = 0; tap < 4; tap++)
        {
            App.Stage.Input.Tap(place);
            Step(0.2f);
        }
        Assert.Equal(5, GameConstan.GetHeart());
    }

    /// <summary>Nobody says that there is no mail before the server has.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("[]")]
    public void AnEmptyBoxSaysSoOnceThatIsKnown(string? letters)
    {
        if (letters is not null) FakeServer.Answer("email_user_get_list", letters);
        UIController.Instance.InitUIMailbox();
        Step(1);
        Assert.Equal(letters is not null, App.Stage.Root.FindAll<Label>().Any(static label => label.Text == Texts.Of("Social/no_massage")));
    }

    private static string Quoted(string json) => System.Text.Json.JsonSerializer.Serialize(json);

    private void Open(string letters)
    {
        FakeServer.Answer("email_user_get_list", letters);
        UIController.Instance.InitUIMailbox();
        Step(1);
    }
}
