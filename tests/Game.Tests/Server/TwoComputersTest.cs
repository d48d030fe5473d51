using System.Text.Json;

namespace Zestova.Game.Tests.Server;

/// <summary>Another computer has played on, and its newer save takes the place of the one here.</summary>
public sealed class TwoComputersTest : GameTest
{
    private readonly string other;

    public TwoComputersTest()
    {
        Restart(Folder);
        // He has played before: whatever this computer speaks, his language is known.
        Texts.Language = "English";
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(14);
        MapTutorials.Skip(1, 15);
        DataManager.m_DataCurrency.Gems = 7;
        DataManager.m_DataCurrency.TotalStars = 14;
        other = Further(40);
        FakeServer.Forget("user_login_by_device_id");
        Scenes.Open(GameConstan.id_map1);
        Step(3);
    }

    public enum Busy { Video, Purchase, Shift, Garden }

    private static PracticePurchase? Dialog => App.Stage.Root.FindFirst<PracticePurchase>();

    [Fact]
    public void WhatWasPaidForHereIsPaidIntoItOnce()
    {
        var pack = Packs.Gems[7];
        Buy(pack);
        BringSave(other);
        Assert.Equal(
            (7 + pack.Prizes[0].Amount, Table.StorePrices.Value[pack.Product], 1),
            (GameConstan.GetGem(), DataManager.m_DataCurrency.TotalPurchases, DataManager.m_DataCurrency.CountPurchase));
        Assert.NotNull(BoxReward2020.Instance);
        CloseBoxes(2);

        // That save knows it from now on.
        BringSave(Further(50));
        Assert.Equal(7 + pack.Prizes[0].Amount, GameConstan.GetGem());

        // Whoever plays here with another account didn't pay.
        DataLoginUtils.SyncLoginType = 1;
        DataManager.m_DataSocial.fbId = DataManager.m_DataSocial.fbToken = "somebody else";
        BringSave(other, player: 2);
        Assert.Equal(7, GameConstan.GetGem());
    }

    [Fact]
    public void AGiftThatAVideoHasDoubledIsPaidIntoItTwice()
    {
        var mail = new EmailData(9, gift: """[{"type":15,"quantity":10}]""");
        FakeServer.Answer("email_user_claim_gift");
        Mails.Double(mail);
        APIServerManager.SendPostAPI(new APIUserClaimGift(mail.id, mail.ParseRewards()!));
        Step();
        App.Preferences.Flush();
        Step(1);
        Assert.Equal(27, GameConstan.GetGem());
        BringSave(other);
        App.Preferences.Flush();
        Step(1);
        Assert.Equal(27, GameConstan.GetGem());
    }

    /// <summary>The store has the money, but the game hasn't heard of it.</summary>
    [Fact]
    public void APaymentOnItsWayArrives()
    {
        PracticeStore.Instance.Delay = 100;
        Buy(Packs.Gems[0]);
        App.Preferences.Flush();
        Assert.DoesNotContain("Receipt", DataSyncUtils.ToJson(), StringComparison.Ordinal);
        Assert.True(DataSyncUtils.SaveData(other));
        App.Preferences.Flush();
        Restart(Folder);
        Services.Add(new SkeletonIRVExample());
        ConnectDB.LoadDataGame();
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Equal(7 + Packs.Gems[0].Prizes[0].Amount, GameConstan.GetGem());
        Assert.NotNull(BoxReward2020.Instance);
    }

    [Theory]
    [InlineData(Busy.Video)]
    [InlineData(Busy.Purchase)]
    [InlineData(Busy.Shift)]
    [InlineData(Busy.Garden)]
    public void ItWaitsUntilThePlayerIsDone(Busy busy)
    {
        var watched = false;
        if (busy == Busy.Video) AllAdsController.ShowRewardedVideo(paid => watched = paid, "test");
        else if (busy == Busy.Purchase) IAPControler.Instance.BuyProductID(Packs.Gems[0], Packs.Gems[0].Product);
        else if (busy == Busy.Shift) Cook();
        else Scenes.Open(AreaDoor.Garden);
        Step(0.5f);
        AddGems(100);
        LogIn(other);
        Step(1);
        Assert.Equal(107, GameConstan.GetGem());

        if (busy == Busy.Purchase) Dialog!.Close();
        if (busy is Busy.Shift or Busy.Garden) LoadingNew.Instance.LoadingData(GameConstan.id_map1);
        Step(12);
        Assert.Equal((7, busy == Busy.Video, false), (GameConstan.GetGem(), watched, Audio.IsPaused));
        IAPControler.Instance.BuyProductID(Packs.Gems[0], Packs.Gems[0].Product);
        Step(1);
        Assert.NotNull(Dialog);
    }

    /// <summary>Before the video is over he comes further here than there, or the next login says that his save here counts.</summary>
    [Theory]
    [InlineData(50, false)]
    [InlineData(14, true)]
    public void ASaveThatIsNoLongerNeededReplacesNothing(int stars, bool logsInAgain)
    {
        AllAdsController.ShowRewardedVideo(static _ => { }, "test");
        Step(0.5f);
        LogIn(other);
        Step(1);
        DataManager.m_DataCurrency.TotalStars = stars;
        if (logsInAgain) Login.Begin();
        Step(12);
        Assert.Equal(stars, DataManager.m_DataCurrency.TotalStars);
        Assert.Contains(FakeServer.Asked, static question => question.Operation == "user_data_push");
    }

    /// <summary>A game was left open on its map. Whoever taps "Play" there doesn't cook what he has cooked elsewhere.</summary>
    [Fact]
    public void NoShiftIsCookedForNothing()
    {
        FakeServer.Answer("user_data_push", """{"sync_last_time":"2026/05/20 11:00:00 w-1"}""");
        LogIn("");
        Step(2);
        FakeServer.Answer("user_data_push", status: "1");
        AnswerLogin(other);
        Assert.True(LevelStart.Choose(12));
        LevelStart.Play();
        for (var i = 0; i < 100; i++)
        {
            Step(0.1f);
            Assert.Equal(ShiftPhase.Closed, GameManage.Phase);
        }
        Assert.Equal((0, 40), (Scenes.CurrentIndex, DataManager.m_DataCurrency.TotalStars));
        Assert.Contains(App.Stage.Root.FindFirst<Notice>()!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Save/Elsewhere"));
        // He hears it once.
        Scenes.Open(GameConstan.id_StartScene);
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<Notice>());
    }

    /// <summary>What else changes is sent once a minute.</summary>
    [Fact]
    public void AWonShiftIsThereForTheOtherComputerAtOnce()
    {
        FakeServer.Answer("user_data_push", """{"sync_last_time":"2026/05/20 11:00:00 w-1"}""");
        LogIn("");
        AddGems(1);
        Step(2);
        AddGems(1);
        FakeServer.Asked.Clear();
        Step(5);
        Assert.DoesNotContain(FakeServer.Asked, static question => question.Operation == "user_data_push");
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, new WinResult(1, 0, 0, 0, 0, 0, false, false, false));
        Step(2);
        Assert.Contains(FakeServer.Asked, static question => question.Operation == "user_data_push");
    }

    /// <summary>The save here as another computer would have it that has played on.</summary>
    private static string Further(int stars)
    {
        var former = DataManager.m_DataCurrency.TotalStars;
        DataManager.m_DataCurrency.TotalStars = stars;
        var save = DataSyncUtils.ToJson();
        DataManager.m_DataCurrency.TotalStars = former;
        return save;
    }

    private void Cook()
    {
        Assert.True(LevelStart.Choose(12));
        LevelStart.Play();
        for (var i = 0; i < 300 && GameManage.Phase == ShiftPhase.Closed; i++) Step(0.1f);
    }

    private void Buy(Pack pack)
    {
        IAPControler.Instance.BuyProductID(pack, pack.Product);
        Step(1);
        Tap(Dialog!.Node.FindAll<TextButton>()[0], 3);
        CloseBoxes(2);
    }

    private void BringSave(string save, int player = 1)
    {
        LogIn(save, player);
        Step(4);
        // The game has started anew with it.
        Scenes.Open(GameConstan.id_map1);
        Step(7);
    }

    private static void LogIn(string save, int player = 1)
    {
        AnswerLogin(save, player);
        Login.Begin();
    }

    private static void AnswerLogin(string save, int player = 1)
    {
        var isNew = save.Length > 0;
        FakeServer.Answer(DataLoginUtils.SyncLoginType == 1 ? "user_login_by_cloud_username" : "user_login_by_device_id", _ =>
        {
            var pull = isNew ? 1 : 0;
            isNew = false;
            return $$"""
                {"data":{"user_id":1001,"need_pull":{{pull}},"sync_last_time":"2026/05/20 12:00:00 w-{{player}}",
                 "all_data":{{JsonSerializer.Serialize(save)}} },"status":"0","msg":"","msg_params":""}
                """;
        });
    }
}
