using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;
using Zestova.Tests;
using WebRequest = Zestova.Engine.Web.WebRequest;

namespace Zestova.Engine.Tests.Web;

/// <summary>Against a small server on this computer.</summary>
public sealed class WebRequestTest : IDisposable
{
    private readonly WebServer server;
    private readonly string address;
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    // The headers of the last request.
    private Dictionary<string, string?> told = [];

    public WebRequestTest()
    {
        server = new WebServer(Serve);
        address = server.Address + "/";
    }

    [Theory]
    [InlineData("hello", 20, null, "hello")]
    [InlineData("missing", 20, "404 NotFound", "")]
    [InlineData("slow", 0.5f, "no answer in time", "")]
    public void EndsWithAnAnswerOrAReason(string path, float timeout, string? error, string text)
    {
        var request = WebRequest.Get(address + path, timeout);
        Wait(request);
        Assert.Equal((error, text), (request.Error, request.Text));
    }

    /// <summary>Whatever is asked for, or wherever it should go: nobody has to catch anything.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("nowhere")]
    [InlineData("http://")]
    [InlineData("http://127.0.0.1:1/")]
    [InlineData("gopher://127.0.0.1/")]
    [InlineData("file:///nowhere")]
    [InlineData("hello", "nowhere/at/all")]
    [InlineData("hello", ".")]
    public void WhatCantBeFetchedFails(string from, string? file = null)
    {
        var request = file is null ? WebRequest.Get(from) : WebRequest.Download(address + from, Path.Combine(folder, file));
        Wait(request);
        Assert.False(request.IsSuccess);
        Assert.NotEqual("", request.Error);
    }

    /// <summary>The computer's settings name one for the web, and nothing else.</summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("http://kitchen.example.com/", "502 BadGateway")]
    public async Task NoProxyHearsWhatIsSaidOnThisComputer(string other, string? error)
    {
        var (usual, network) = (HttpClient.DefaultProxy, WebRequest.Network);
        using var proxy = new TcpListener(IPAddress.Loopback, 0);
        proxy.Start();
        var asked = proxy.AcceptSocketAsync(TestContext.Current.CancellationToken).AsTask();
        try
        {
            HttpClient.DefaultProxy = new WebProxy($"http://{proxy.LocalEndpoint}");
            WebRequest.Network = new HttpClient(new WayOut());
            var request = WebRequest.Get((other.Length > 0 ? other : address) + "hello");
            if (error is not null)
            {
                using var way = await asked;
                await way.SendAsync("HTTP/1.1 502 Bad Gateway\r\nContent-Length: 0\r\n\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
            }
            Wait(request);
            Assert.Equal((error, error is not null), (request.Error, asked.IsCompleted));
        }
        finally
        {
            (HttpClient.DefaultProxy, WebRequest.Network) = (usual, network);
        }
    }

    [Fact]
    public void AFormArrivesWithItsSpecialLetters()
    {
        var request = WebRequest.PostForm(address + "echo", [new("name", "Žofie & Co = 1")]);
        Wait(request);
        Assert.Equal("name=%C5%BDofie+%26+Co+%3D+1", request.Text);
    }

    /// <summary>Statistics and pictures go to servers of others, which want exactly this.</summary>
    [Fact]
    public void AServerIsToldEverythingThatItAsksFor()
    {
        var json = WebRequest.PostJson(address + "echo", "{\"name\":\"Žofie\"}", 20, ("Game-Id", "7"), ("Key", "k"));
        Wait(json);
        Assert.Equal(("{\"name\":\"Žofie\"}", "application/json; charset=utf-8", "7", "k"), (json.Text, told["Content-Type"], told["Game-Id"], told["Key"]));

        var form = WebRequest.PostForm(address + "echo", []);
        Wait(form);
        Assert.Equal("application/json", told["Accept"]);

        var file = WebRequest.PostFile(address + "echo", "upload", "shot.png", "picture"u8.ToArray(), ("frames", "12"));
        Wait(file);
        Assert.Matches("""name="?upload"?; filename="?shot\.png"?.*\r\n\r\npicture\r\n[\s\S]*name="?frames"?\r\n\r\n12\r\n""", file.Text);
    }

    [Fact]
    public void APlayerSeesHowMuchHasComeAndCanEndIt()
    {
        var file = Path.Combine(folder, "pack.zip");
        var request = WebRequest.Download(address + "half", file);
        Assert.True(SpinWait.SpinUntil(() => request.Received == 10, 20_000));
        Assert.Equal((40, 0.25f, false), (request.Size, request.Progress, request.WaitForEnd(TimeSpan.Zero)));
        request.Cancel();
        Assert.True(request.WaitForEnd(TimeSpan.FromSeconds(20)));
        Assert.Equal((false, 0), (request.IsSuccess, Directory.GetFiles(folder).Length));
    }

    [Fact]
    public void ADownloadAppearsWholeOrNotAtAll()
    {
        var file = Path.Combine(folder, "pack.zip");
        var broken = WebRequest.Download(address + "broken", file, 2);
        Wait(broken);
        Assert.NotNull(broken.Error);
        Assert.Empty(Directory.GetFiles(folder));

        // The last room on the disk belongs to the player's progress.
        var reserve = SafeFile.Reserve;
        SafeFile.Reserve = long.MaxValue;
        var large = WebRequest.Download(address + "hello", file);
        Wait(large);
        SafeFile.Reserve = reserve;
        Assert.Equal(("the disk is nearly full", 0), (large.Error, Directory.GetFiles(folder).Length));

        File.WriteAllText(file, "an older one");
        Wait(WebRequest.Download(address + "missing", file));
        Assert.Equal("an older one", File.ReadAllText(file));
        var whole = WebRequest.Download(address + "hello", file);
        Wait(whole);
        Assert.Equal(("hello", 1), (File.ReadAllText(file), whole.Progress));

        var local = WebRequest.Get(new Uri(file).AbsoluteUri);
        Wait(local);
        Assert.Equal("hello", local.Text);
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static void Wait(WebRequest request) => Assert.True(SpinWait.SpinUntil(() => request.IsOver, 20_000));

    private async Task Serve(HttpContext context)
    {
        var (request, answer) = (context.Request, context.Response);
        told = request.Headers.ToDictionary(static header => header.Key, static header => (string?)header.Value);
        // Whoever brings it back gets nothing more.
        answer.Headers.SetCookie = "id=7";
        switch (request.Cookies.Count > 0 ? "" : request.Path.Value)
        {
            case "/hello":
                answer.ContentLength = 5;
                await answer.WriteAsync("hello");
                break;
            case "/echo":
                await request.Body.CopyToAsync(answer.Body);
                break;
            case "/slow":
                await WebServer.Hang(context);
                break;
            case "/half":
                answer.ContentLength = 40;
                await answer.Body.WriteAsync(new byte[10]);
                await WebServer.Hang(context);
                break;
            case "/broken":
                answer.ContentLength = 1000;
                await answer.Body.WriteAsync(new byte[10]);
                context.Abort();
                break;
            default:
                answer.StatusCode = 404;
                break;
        }
    }
}
