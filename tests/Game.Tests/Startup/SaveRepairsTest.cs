using System.Text.Json;

namespace Zestova.Game.Tests.Startup;

public sealed class SaveRepairsTest : GameTest
{
    /// <summary>Saved when the first restaurant had five levels less: what was won lies five levels further now.</summary>
    [Fact]
    public void AnOldSaveMovesOnByFiveLevelsOnce()
    {
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState, world.TotalKeys) = (41, 40, 38);
        for (var level = 1; level < 40; level++) DataManager.SetNewLevelStage(1, level, level <= 10 ? 3 : 2);
        for (var start = 0; start < 2; start++)
        {
            SaveRepairs.ForceData();
            Assert.Equal((46, 45, 43), (world.KeyUnlock, world.UnlockState, world.TotalKeys));
            Assert.Equal([3, 3, 3, 2, 2, 0], new[] { 10, 11, 15, 16, 44, 45 }.Select(static level => DataManager.GetLevelStage(1, level)));
        }
    }

    /// <summary>The oldest games didn't count them right: they are counted anew, and those of the levels that were added come on top.</summary>
    [Fact]
    public void WhoHasWonAllKeysOfAnOldSaveHasThemAll()
    {
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState) = (41, 36);
        for (var level = 1; level < 36; level++) DataManager.SetNewLevelStage(1, level, 3);
        SaveRepairs.ForceData();
        Assert.Equal((41, 40), (world.UnlockState, world.TotalKeys));
    }

    /// <summary>The levels that were added lie behind those that he knows, unless the second restaurant is open.</summary>
    [Theory]
    [InlineData(5, "", 5)]
    [InlineData(11, "ok", 16)]
    public void AnOldSaveFromTheFirstRestaurantSkipsNoLevel(int newest, string second, int expected)
    {
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState, DataManager.GetDataRes(2).UnlockRes) = (11, newest, second);
        SaveRepairs.ForceData();
        Assert.Equal((16, expected), (world.KeyUnlock, world.UnlockState));
    }

    /// <summary>Such a save may come from another server: with two thousand million levels it filled the memory at each start.</summary>
    [Fact]
    public void ASaveWithMoreLevelsThanThereAreStaysSmall()
    {
        var world = DataManager.GetDataWorld(1);
        (world.KeyUnlock, world.UnlockState) = (11, 100_000);
        SaveRepairs.ForceData();
        Assert.InRange(world.dataLevelStage.ints.ToJson().Length, 0, 5000);
    }

    /// <summary>Saved when a world had fewer levels: its last gate would never open, and no level came after the last one.</summary>
    [Theory]
    [InlineData(1, 85, 1, 86, 86)]
    [InlineData(2, 120, 1, 121, 121)]
    [InlineData(2, 120, 0, 121, 120)]
    public void WhoStoodAtAWorldsFormerEndGoesOn(int world, int end, int stars, int gate, int newest)
    {
        var store = DataManager.GetDataWorld(world);
        (store.KeyUnlock, store.UnlockState, store.TotalKeys) = (end, end, end);
        DataManager.SetNewLevelStage(world, end, stars);
        for (var start = 0; start < 2; start++) SaveRepairs.ForceData();
        Assert.Equal((gate, newest), (store.KeyUnlock, store.UnlockState));
        Assert.Equal(stars > 0, Gates.Due(world) is not null);
    }

    [Fact]
    public void WhoStandsAtTheEndStaysThere()
    {
        WorldMapScene.PlayedUpTo(GameData.TotalLevels(2) + 1, 2);
        SaveRepairs.ForceData();
        Assert.All(GameWorld.All, static world => Assert.Equal((world.Levels, world.Levels), (Store(world).KeyUnlock, Store(world).UnlockState)));

        static DataWorldmap Store(GameWorld world) => DataManager.GetDataWorld(world.Number);
    }

    [Fact]
    public void ANewGameNeedsNone()
    {
        var world = DataManager.GetDataWorld(1);
        world.UnlockState = 12;
        SaveRepairs.ForceData();
        Assert.Equal((16, 12, 0), (world.KeyUnlock, world.UnlockState, world.TotalKeys));
    }

    [Fact]
    public void SoundsThatAFormerVersionHasRenderedGoAndNothingElse()
    {
        var sounds = Directory.CreateDirectory(Path.Combine(Folder, "sounds", "newer")).Parent!.FullName;
        var mine = Path.Combine(sounds, "mine.txt");
        foreach (var name in (string[])["Combo1.pcm", "newer/Combo1.pcm", "mine.txt"]) File.WriteAllText(Path.Combine(sounds, name), "");
        Restart(Folder);
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFileSystemEntries(sounds) is [var left] && left == mine, TimeSpan.FromSeconds(20)));

        File.Delete(mine);
        Restart(Folder);
        Assert.True(SpinWait.SpinUntil(() => !Directory.Exists(sounds), TimeSpan.FromSeconds(20)));
    }

    /// <summary>There, a guest's order had no buyer, and a payment of this computer's own player had his account.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasBoughtWithAFormerVersionReachesItsBuyer(bool isGuest)
    {
        Restart(Folder);
        var (pack, social) = (Packs.Mega, DataManager.m_DataSocial);
        var own = SocialPlatformManager.AccountOf(SocialPlatformManager.OwnCode(), "")!;
        if (isGuest)
        {
            (social.fbId, social.fbToken, DataLoginUtils.SyncLoginType) = ("guest", "code", 1);
            DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
            var order = JsonSerializer.Serialize(Order.Of(pack, pack.Product));
            DataUtils.SetString(Order.Key + pack.Product, order.Replace(",\"Buyer\":\"\"", "", StringComparison.Ordinal));
        }
        else
        {
            Payments.Keep("one", Order.Of(pack, pack.Product) with { Buyer = own.Id });
        }

        Restart(Folder);
        var gems = GameConstan.GetGem();
        if (isGuest) ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", pack.Product, 1, "USD"));
        else IAPControler.Instance.PayMissing();
        Assert.Equal(gems + Prize.Total(pack.Prizes, REWARD_TYPE.Gems), GameConstan.GetGem());
    }
}
