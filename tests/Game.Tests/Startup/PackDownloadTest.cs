using System.Text;
using System.Text.Json;

namespace Zestova.Game.Tests.Startup;

public sealed class PackDownloadTest : ServerTest
{
    // The game has brought that file along, too.
    private const string Renewed = "texts/Thai.json";

    private static readonly byte[] pack = Pack(Renewed, "hi");

    public static TheoryData<string, byte[]?, bool> Archives => new()
    {
        { "both packs", ContentServer.Zip(("map2", pack), ("res5", pack)), true },
        { "the restaurant is missing", ContentServer.Zip(("map2", pack)), false },
        { "no packs", ContentServer.Zip(("map2", Encoding.UTF8.GetBytes("?")), ("res5", pack)), false },
        { "without its end", ContentServer.Zip(("map2", pack), ("res5", pack[..^1])), false },
        { "a way out", ContentServer.Zip(("map2", pack), ("res5", pack), ("../outside", pack)), false },
        { "not there", null, false },
    };

    public override void Dispose()
    {
        foreach (var pack in ContentPack.All) Resources.Close(pack.Name);
        GameSetting.ClearCacheResort();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Theory]
    [MemberData(nameof(Archives))]
    public async Task APackIsInstalledWholeOrNotAtAll(string what, byte[]? archive, bool isFine)
    {
        Assert.Equal(isFine, await Download(archive));
        Assert.Equal((isFine, isFine), (ContentPack.Map2.IsCurrent, ContentPack.Res5.IsCurrent));
        Assert.False(File.Exists(Path.Combine(Folder, "data", "outside")), what);
        GameSetting.LoadBundleMap2("map2");
        Assert.Equal(isFine, Resources.Read(Renewed) is { Length: 2 });
    }

    /// <summary>The rest of the second map was drawn as the game had brought it along.</summary>
    [Fact]
    public async Task WhatElseIsOpenStaysWhileAKitchenIsRenewed()
    {
        const string kitchen = "texts/kitchen.json";
        Begin();
        File.WriteAllBytes(Path.Combine(Folder, "data", "map2"), pack);
        File.WriteAllBytes(Path.Combine(Folder, "data", "res6"), Pack(kitchen, "old"));
        GameSetting.LoadBundleMap2("map2");
        GameSetting.CheckLoadBundleRes(6);
        Assert.True(await Download(ContentPack.Res6, ContentServer.Zip(("res6", Pack(kitchen, "new")))));
        Assert.Equal("hi"u8.ToArray(), Resources.Read(Renewed));
        Assert.Equal("new"u8.ToArray(), Resources.Read(kitchen));
        // Another kitchen doesn't look like this one.
        GameSetting.CheckLoadBundleRes(7);
        Assert.Null(Resources.Read(kitchen));
    }

    [Fact]
    public void AContentServerMayLieInAFolderBehindASafeConnection()
    {
        ListUrl.Server = "https://example.com/zestova/";
        Assert.StartsWith("https://example.com/zestova/map2.zip?", ListUrl.Address("/map2.zip"), StringComparison.Ordinal);
    }

    [Fact]
    public async Task APackThatFindsItsPlaceBlockedIsGivenUp()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "data", "map2", "something"));
        Assert.False(await Download(ContentServer.Zip(("map2", pack), ("res5", pack))));
        Assert.False(ContentPack.Map2.IsCurrent);
    }

    [Theory]
    [InlineData(true, false, true, false)]
    [InlineData(false, true, true, false)]
    [InlineData(false, false, false, false)]
    [InlineData(false, false, false, true)]
    public async Task WhatFailsIsSaidAndCanBeTriedAgain(bool breaksOff, bool hangs, bool isGood, bool isWorld)
    {
        Begin();
        var wanted = isWorld ? ContentPack.Map2 : ContentPack.Res6;
        var archive = ContentServer.Zip(("res6", pack), ("map2", pack), ("res5", pack));
        Server.Fault = (breaksOff, hangs);
        Server.Write(wanted.Path, isGood ? archive : "<html>Please log in</html>"u8.ToArray());
        wanted.Version = "2";
        if (isWorld) UIController.Instance.InitDownloadBundle();
        else UIController.Instance.InitDownloadBundleRest();
        DownloadBundleMap.Instance?.StartDownloadMap2("test");
        DownloadBundleRestaurant.Instance?.StartDownload(6);
        var popup = App.Stage.Root.FindFirst<DownloadHandle>()!;
        TextButton? Again() => popup.Node.FindAll<TextButton>().FirstOrDefault(static button => button.IsAwake);
        await WaitUntil(() => Again() is not null);
        Assert.Contains(popup.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Download/Error"));
        Assert.Empty(Directory.GetFiles(Path.Combine(Folder, "data"), $"{wanted.Name}*"));

        Server.Fault = default;
        Server.Write(wanted.Path, archive);
        var (verifier, asked) = (InternetReachabilityVerifier.Instance, Server.Asked);
        var look = verifier.Look;
        verifier.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.Offline, HasNetwork: false));
        await WaitUntil(static () => !ListUrl.IsReachable);
        Tap(Again(), 1);
        Assert.Equal((asked, true), (Server.Asked, UINoInternetHandle.Instance is not null));
        UINoInternetHandle.Instance!.Close();
        verifier.Look = look;
        await WaitUntil(static () => ListUrl.IsReachable);

        Again()!.Tap();
        await WaitUntil(() => wanted.IsCurrent && popup.IsDestroyed);
    }

    /// <summary>Only when nothing more comes is it given up, after ten seconds.</summary>
    [Fact]
    public async Task ASlowDownloadComesToItsEnd()
    {
        Begin();
        Server.Parts = new SemaphoreSlim(0);
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip(("res6", pack)));
        var download = new PackDownload(ContentPack.Res6, "test");
        App.Stage.Root.Run(download.Run());
        for (var part = 0; part < 10; part++)
        {
            Step(6);
            var before = download.Received;
            Server.Parts.Release();
            await WaitUntil(() => download.Received > before || download.IsOver, 0.01f);
        }
        await WaitUntil(() => download.IsOver, 0.01f);
        Assert.True(download.IsDone);
    }

    [Theory]
    [InlineData(true, "Close_Download CloseDownload")]
    [InlineData(false, "DownloadFail_Bundle No Internet")]
    public async Task StatisticsTellWhyADownloadEndedEarly(bool isClosed, string told)
    {
        Begin();
        Server.Fault = (false, true);
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip(("res6", pack)));
        UIController.Instance.InitDownloadBundleRest();
        var popup = DownloadBundleRestaurant.Instance!;
        popup.StartDownload(6);
        await WaitUntil(static () => Told().Any(static name => name.StartsWith("Downloading_", StringComparison.Ordinal)), 0.01f);
        if (isClosed) popup.Close();
        else InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.Offline, HasNetwork: false));
        await WaitUntil(() => Told().Last() == told);
        await WaitUntil(() => isClosed == popup.IsDestroyed, 0.01f);
        Assert.Equal(told, Told().Last());

        static IEnumerable<string> Told() => LocalTrace.Recent
            .Where(static line => line.Name.Contains("Download", StringComparison.Ordinal))
            .Select(static line => $"{line.Name} {line["detail"]}");
    }

    /// <summary>Nobody waits for it any more, and what has come of it isn't kept.</summary>
    [Fact]
    public async Task ADownloadEndsWithItsScene()
    {
        Begin();
        Server.Fault = (false, true);
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip(("res6", pack)));
        UIController.Instance.InitDownloadBundleRest();
        DownloadBundleRestaurant.Instance!.StartDownload(6);
        await WaitUntil(HasBegun, 0.01f);
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(() => !HasBegun(), 0.01f);

        bool HasBegun() => Directory.GetFiles(Path.Combine(Folder, "data"), "res6*").Length > 0;
    }

    /// <summary>All has come when the player gives it up.</summary>
    [Theory]
    [InlineData("res6.zip")]
    [InlineData("res6.new")]
    public async Task NothingStaysOfADownloadThatIsClosedAtItsEnd(string reached)
    {
        Begin();
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip(("res6", pack)));
        UIController.Instance.InitDownloadBundleRest();
        DownloadBundleRestaurant.Instance!.StartDownload(6);
        await WaitUntil(() => Left().Contains(reached), 0.01f);
        DownloadBundleRestaurant.Instance!.Close();
        await WaitUntil(() => Left().Length == 0, 0.01f);

        string?[] Left() => [.. Directory.GetFileSystemEntries(Path.Combine(Folder, "data"), "res6*").Select(Path.GetFileName)];
    }

    /// <summary>What was given up is still being unpacked, and will be cleared away.</summary>
    [Fact]
    public async Task WhoClosesADownloadAtItsEndCanBeginAgainAtOnce()
    {
        Begin();
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip([("res6", pack), .. Enumerable.Range(0, 1000).Select(static number => ($"{number}", pack))]));
        var first = App.Stage.Root.Run(new PackDownload(ContentPack.Res6, "test").Run());
        await WaitUntil(() => Directory.Exists(Path.Combine(Folder, "data", "res6.new")), 0.01f);
        first.Stop();
        Assert.True(await Download(ContentPack.Res6, ContentServer.Zip(("res6", pack))));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task ARestaurantThatOpensFetchesItsNewestContentByItself(bool isThere)
    {
        Begin();
        WorldMapScene.PlayedUpTo(31, 2);
        Server.Write(ContentPack.Res6.Path, ContentServer.Zip(("res6", pack)));
        ContentPack.Res6.Version = "2";
        if (!isThere) ListUrl.Server = "";
        Scenes.Open(GameConstan.id_map2);
        Step(2);
        ObjectMap.Instance!.AnimNewRes(6);
        Step(5);
        Assert.False(ContentPack.Res6.IsCurrent);
        App.Stage.Root.FindFirst<NewRestaurant>()!.Close();
        await WaitUntil(static () => UIMapHandle.Instance is { effectUnlock: true });
        await WaitUntil(() => UIMapHandle.Instance is { effectUnlock: false }
            && ContentPack.Res6.IsCurrent == isThere
            && DownloadBundleRestaurant.Instance is null);
    }

    [Fact]
    public async Task WhoClosesTheChooserWhileTheHarbourComesCanFetchItAgain()
    {
        Begin();
        Server.Fault = (false, true);
        Server.Write(ContentPack.Decorate2.Path, ContentServer.Zip(("decorate2", pack)));
        ContentPack.Decorate2.Version = "2";
        FetchHarbour();
        await WaitUntil(HasBegun, 0.01f);
        Server.Fault = default;
        App.Stage.Root.FindFirst<ChooseDecorate>()!.Close();
        // What was given up is cleared away before anybody can tap again.
        await WaitUntil(() => !HasBegun());
        FetchHarbour();
        await WaitUntil(static () => ContentPack.Decorate2.IsCurrent, 0.01f);

        bool HasBegun() => Directory.GetFiles(Path.Combine(Folder, "data"), "decorate2*").Length > 0;
    }

    /// <summary>All that the player had built there was out of reach.</summary>
    [Fact]
    public async Task WhereANewerHarbourCantBeHadTheOneThatIsHereOpens()
    {
        Begin();
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(5, 2);
        ContentPack.Decorate2.Version = "2";
        FetchHarbour();
        await WaitUntil(static () => Scenes.CurrentIndex == AreaDoor.Harbour);
    }

    /// <summary>On the world's sign in the chooser, and at the restaurant that comes with its map.</summary>
    [Fact]
    public async Task TheButtonsForANewerWorldGoOnceItIsHere()
    {
        Begin();
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(5, 2);
        Server.Write(ContentPack.Map2.Path, ContentServer.Zip(("map2", pack), ("res5", pack)));
        Scenes.Open(GameConstan.id_map2);
        Step(2);
        UIController.Instance.InitPopupWorldMap();
        Step(1);
        Assert.Equal(2, Buttons().Count());
        Buttons().Last().Tap();
        await WaitUntil(static () => ContentPack.Map2.IsCurrent && DownloadBundleMap.Instance is null);
        Assert.Empty(Buttons());

        static IEnumerable<Button> Buttons() =>
            App.Stage.Root.FindAll<Button>().Where(static button => button is { IsAwake: true, Face.Source: "map/button-download" });
    }

    /// <summary>It says nothing, or something more every eight seconds: all of it would take longer than a minute.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ASlowServerKeepsNobodyFromTheNextWorld(bool comes)
    {
        Begin();
        WorldMapScene.PlayedUpTo(1, 2);
        Server.Parts = new SemaphoreSlim(0);
        Server.Write(ContentPack.Map2.Path, ContentServer.Zip(("map2", pack), ("res5", pack)));
        Scenes.Open(GameConstan.id_map1);
        UIMapHandle.LoadingMap(2);
        for (var part = 0; part < 12 && Scenes.CurrentIndex != GameConstan.id_map2; part++)
        {
            Step(6);
            if (comes) Server.Parts.Release();
            await Listen();
        }
        Assert.Equal((GameConstan.id_map2, 2, false), (Scenes.CurrentIndex, GameSetting.IDWorldMap, ContentPack.Map2.IsCurrent));

        // Nor does it when he goes back and comes again.
        foreach (var (world, map) in ((int, int)[])[(1, GameConstan.id_map1), (2, GameConstan.id_map2)])
        {
            Step(2);
            UIMapHandle.LoadingMap(world);
            Step(6);
            Assert.Equal(map, Scenes.CurrentIndex);
        }
    }

    [Fact]
    public void WhoWaitsForAWorldReadsHowMuchHasCome()
    {
        const int Megabyte = 1 << 20;
        Assert.EndsWith(" 7.5/15MB", LoadingController.SizeText(received: 15 * Megabyte / 2, size: 15 * Megabyte), StringComparison.Ordinal);
    }

    /// <summary>That its pack can't be read is only known when it is opened, on the way there.</summary>
    [Fact]
    public async Task ADamagedWorldIsFetchedAgainOnTheWayThere()
    {
        Begin();
        WorldMapScene.PlayedUpTo(1, 2);
        Server.Write(ContentPack.Map2.Path, ContentServer.Zip(("map2", pack), ("res5", pack)));
        File.WriteAllBytes(Path.Combine(Folder, "data", "map2"), pack[..^1]);
        ContentPack.Map2.MarkInstalled();
        Scenes.Open(GameConstan.id_map1);
        UIMapHandle.LoadingMap(2);
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_map2);
        Assert.Equal("hi"u8.ToArray(), Resources.Read(Renewed));
    }

    /// <summary>A disk has lost something in the middle of a pack. Older packs, which have no checksum at their end, are still good.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, true)]
    [InlineData(false, true, false)]
    public void ADamagedPackIsDroppedAndTheGameHasWhatItBrought(bool isOld, bool isDamaged, bool isThere)
    {
        Begin();
        // As the packer has made it.
        var bytes = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content.pack"));
        if (isOld) bytes = bytes[..^4];
        if (isDamaged) bytes.AsSpan(bytes.Length / 2, 100).Fill(7);
        var file = Path.Combine(Folder, "data", "res6");
        File.WriteAllBytes(file, bytes);

        GameSetting.CheckLoadBundleRes(6);
        Assert.Equal((isThere, isThere), (Resources.IsOpen("res6"), File.Exists(file)));
        Assert.NotNull(Resources.Read("tables/Food.json"));
        // It can be fetched again. Where there is no server any more, the next start misses nothing.
        Assert.Equal(isThere, ContentPack.Res6.IsCurrent);
        ListUrl.Server = "";
        Scenes.Open(GameConstan.id_StartScene);
        Step();
        Assert.True(ContentPack.Res6.IsCurrent);
    }

    /// <summary>The way into the second world isn't the only one to its map: a game begins there, and shifts end there.</summary>
    [Fact]
    public async Task TheNewestMapIsShownHoweverOneComesThere()
    {
        Begin();
        WorldMapScene.PlayedUpTo(2, 2);
        File.WriteAllBytes(Path.Combine(Folder, "data", "map2"), pack);
        Scenes.Open(GameConstan.id_map1);
        LoadingNew.Instance.LoadingData(GameConstan.id_map2);
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_map2);
        Assert.Equal("hi"u8.ToArray(), Resources.Read(Renewed));
    }

    [Fact]
    public async Task WhoIsInTheSecondWorldBeginsWithItsNewestMap()
    {
        Begin();
        WorldMapScene.PlayedUpTo(2, 2);
        DataUtils.SetInt(PlayerPrefKey.WorldMap, 2);
        DataUtils.SetInt(PlayerPrefKey.FirstInteraction, 1);
        Server.Write("/content/android/version130/DB.json", """{ "bundlemap2": "2" }"""u8.ToArray());
        Server.Write(ContentPack.Map2.Path, ContentServer.Zip(("map2", pack), ("res5", pack)));
        Scenes.Open(GameConstan.id_StartScene);
        Step(0.6f);
        UILoadingData.Instance!.btnPlay.Tap();
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_map2);
        Assert.Equal("hi"u8.ToArray(), Resources.Read(Renewed));
    }

    /// <summary>Its pictures are new, too: on the old places they would stand beside their shadows.</summary>
    [Fact]
    public void WhatIsNewerStandsWhereItsOwnPlanSays()
    {
        Begin();
        Assert.NotEqual((7, 7), (MapPlan.Of(2).Street, AreaPlan.Of(1).Size.X));
        File.WriteAllBytes(Path.Combine(Folder, "data", "map2"), Pack("art/map2/path.json", """{ "street": 7, "panels": [] }"""));
        File.WriteAllBytes(Path.Combine(Folder, "data", "decorate1"), Pack("art/garden/layout.json", """{ "size": [7, 7], "items": [] }"""));
        GameSetting.LoadBundleMap2("map2");
        GameSetting.LoadBundleDecorate(1);
        Assert.Equal((7, 7), (MapPlan.Of(2).Street, AreaPlan.Of(1).Size.X));
    }

    /// <summary>Without a plan there is no map, and whoever is in the second world begins there.</summary>
    [Theory]
    [InlineData("{")]
    [InlineData("{}")]
    public void WhereANewerPlanCantBeReadTheGamesOwnHolds(string plan)
    {
        Begin();
        var (levels, things) = (MapPlan.Of(2).Levels.Count, AreaPlan.Of(1).Things.Count);
        File.WriteAllBytes(Path.Combine(Folder, "data", "map2"), Pack("art/map2/path.json", plan));
        File.WriteAllBytes(Path.Combine(Folder, "data", "decorate1"), Pack("art/garden/layout.json", plan));
        GameSetting.LoadBundleMap2("map2");
        GameSetting.LoadBundleDecorate(1);
        Assert.Equal((levels, things), (MapPlan.Of(2).Levels.Count, AreaPlan.Of(1).Things.Count));
    }

    [Fact]
    public void WhereANewerKitchensPlanCantBeReadItStandsAsBefore()
    {
        Begin();
        File.WriteAllBytes(Path.Combine(Folder, "data", "res6"), Pack("art/kitchen6/layout.json", """{ "pan1": 7 }"""));
        GameSetting.CheckLoadBundleRes(6);
        Assert.True(Resources.IsOpen("res6"));
        Assert.True(new KitchenLayout(6).Has("pan2"));
    }

    [Fact]
    public void AnUpdateOfTheGameIsNewerThanWhatWasFetchedBefore()
    {
        Begin();
        var file = Path.Combine(Folder, "data", "res6");
        File.WriteAllBytes(file, pack);
        ContentPack.MarkShipped();
        Assert.True(File.Exists(file));
        DataUtils.SetString(ContentPack.Res6.Key + "_Game", "0.9");
        ContentPack.MarkShipped();
        Assert.False(File.Exists(file));
    }

    /// <summary>With that of another one it would be fetched again at every start.</summary>
    [Fact]
    public void EachRestaurantThatIsFetchedHasItsOwnVersion()
    {
        StartWithDownloads();
        Download("VersionBundle", JsonSerializer.Serialize(ContentPack.All.ToDictionary(static pack => pack.RemoteKey, static pack => pack.Name)));
        ConnectDB.LoadVersionBundle();
        Assert.All(ContentPack.All, static pack => Assert.Equal(pack.Name, pack.Version));
    }

    private static byte[] Pack(string path, string text) =>
    [
        .. "ZPK1"u8, 1, 0, 0, 0,
        (byte)path.Length, .. Encoding.UTF8.GetBytes(path), .. new byte[8],
        (byte)text.Length, 0, 0, 0, .. Encoding.UTF8.GetBytes(text),
    ];

    private void Begin()
    {
        Restart(Path.Combine(Folder, "data"));
        Services.Add(new SkeletonIRVExample());
        Step();
        ListUrl.Server = Server.Address;
        ConnectDB.LoadVersionBundle();
        ContentPack.MarkShipped();
        Assert.True(ContentPack.Map2.IsCurrent);
        ContentPack.Map2.Version = ContentPack.Res5.Version = "2";
    }

    private void FetchHarbour()
    {
        UIController.Instance.InitChooseDecorate();
        Step(1);
        App.Stage.Root.FindAll<ChooseDecorateItem>()[1].StartDownloadDeco();
    }

    /// <summary>Fetches the second world's newer pack. True when it is there.</summary>
    private async Task<bool> Download(byte[]? archive)
    {
        Begin();
        return await Download(ContentPack.Map2, archive);
    }

    private async Task<bool> Download(ContentPack pack, byte[]? archive)
    {
        if (archive is not null) Server.Write(pack.Path, archive);

        var download = new PackDownload(pack, "test");
        App.Stage.Root.Run(download.Run());
        await WaitUntil(() => download.IsOver, 0.01f);
        return download.IsDone;
    }
}
