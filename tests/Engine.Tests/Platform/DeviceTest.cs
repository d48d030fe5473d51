using System.Net;
using SDL;

namespace Zestova.Engine.Tests.Platform;

public sealed class DeviceTest : EngineTest
{
    private readonly Func<IEnumerable<(int Gateways, IEnumerable<IPAddress> Addresses)>> cards = Device.LookForCards;

    [Fact]
    public void ItFindsItsNetworkCards()
    {
        Assert.SkipUnless(Device.HasNetwork, "there is no network here");
        var addresses = cards().SelectMany(static card => card.Addresses).ToArray();
        Assert.NotEmpty(addresses);
        Assert.DoesNotContain(IPAddress.Loopback, addresses);
    }

    /// <summary>Programs on this computer have networks of their own, and newer addresses mean nothing to most players.</summary>
    [Fact]
    public void FriendsAreToldAnAddressThatLeadsHere()
    {
        var (own, home) = (IPAddress.Parse("172.17.0.1"), IPAddress.Parse("192.168.1.20"));
        Device.LookForCards = () => [(0, [own]), (1, [IPAddress.Parse("fd00::2"), home])];
        Assert.Equal("192.168.1.20", Device.NetworkAddress);
        Device.LookForCards = () => [(0, [own])];
        Assert.Equal("172.17.0.1", Device.NetworkAddress);
        Device.LookForCards = static () => [];
        Assert.Equal("127.0.0.1", Device.NetworkAddress);
    }

    /// <summary>Whoever names his own computer as a friend's would wait there for a server that his game no longer starts.</summary>
    [Fact]
    public void ItKnowsItsOwnNames()
    {
        Device.LookForCards = static () => [(0, [IPAddress.Parse("172.17.0.1")]), (1, [IPAddress.Parse("192.168.1.20")])];
        var name = Environment.MachineName;
        string[] own = ["172.17.0.1", "192.168.1.20", name.ToUpperInvariant(), $"{name}.local", $"{name}.LOCAL"];
        Assert.All(own, static host => Assert.True(Device.IsHere(host), host));
        Assert.All(["192.168.1.21", $"{name}2", $"{name}2.local", "example.com"], static host => Assert.False(Device.IsHere(host), host));
    }

    /// <summary>Statistics know this installation by it.</summary>
    [Fact]
    public void ItKeepsItsId()
    {
        var id = Device.Id;
        Assert.Equal((32, id, id), (id.Length, Device.Id, App.Preferences.GetString("DeviceId")));
        // Another player's computer has another.
        App.Start();
        Assert.NotEqual(id, Device.Id);
    }

    /// <summary>Those with little of it get fewer frames. No computer has less than 256 megabytes, or more than four million.</summary>
    [Fact]
    public void ItKnowsHowMuchMemoryItHas() => Assert.InRange(Device.MemoryMegabytes, 256, 4_000_000);

    /// <summary>"C" stands for none.</summary>
    [Theory]
    [InlineData("pt_BR.UTF-8", "pt", "BR")]
    [InlineData("C", "en", "")]
    public void ItSpeaksThePlayersLanguage(string chosen, string language, string region)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "only there a test can choose it");
        string?[] usual = [Environment.GetEnvironmentVariable("LANG"), Environment.GetEnvironmentVariable("LANGUAGE")];
        Choose(chosen, "");
        var found = (Device.Language, Device.Region);
        Choose(usual[0] ?? "", usual[1] ?? "");
        Assert.Equal((language, region), found);

        static unsafe void Choose(string first, string others)
        {
            SDL3.SDL_SetEnvironmentVariable(SDL3.SDL_GetEnvironment(), "LANG", first, true);
            SDL3.SDL_SetEnvironmentVariable(SDL3.SDL_GetEnvironment(), "LANGUAGE", others, true);
        }
    }

    /// <summary>What comes from a server may name anything.</summary>
    [Fact]
    public void OnlyPagesAndMailsAreOpened()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "only there a test can open them itself");
        var (folder, path) = (Directory.CreateTempSubdirectory("zestova").FullName, Environment.GetEnvironmentVariable("PATH"));
        var opened = Path.Combine(folder, "opened");
        var opener = Path.Combine(folder, "xdg-open");
        File.WriteAllText(opener, $"#!/bin/sh\necho \"$1\" >> '{opened}'\n");
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        SDL3.SDL_setenv_unsafe("PATH", $"{folder}:{path}", 1);
        try
        {
            string[] links = ["file:///bin/sh", "/bin/sh", "steam://run", "https://example.com/a b", "mailto:help@example.com?subject=Žofie"];
            Assert.Equal([false, false, false, true, true], links.Select(Device.OpenLink));
            Assert.True(SpinWait.SpinUntil(() => File.Exists(opened) && File.ReadAllLines(opened).Length == 2, TimeSpan.FromSeconds(20)));
            Assert.Equal(["https://example.com/a%20b", "mailto:help@example.com?subject=%C5%BDofie"], File.ReadAllLines(opened).Order());
        }
        finally
        {
            SDL3.SDL_setenv_unsafe("PATH", path, 1);
            Directory.Delete(folder, recursive: true);
        }
    }

    public override void Dispose()
    {
        Device.LookForCards = cards;
        base.Dispose();
    }
}
