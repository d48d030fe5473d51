using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Zestova.Tests;

namespace Zestova.Game.Tests.Startup;

/// <summary>A content server on this computer: a folder, which can also be asked over HTTP.</summary>
internal sealed class ContentServer : IDisposable
{
    private readonly WebServer server;
    private int asked;

    public ContentServer() => server = new(Answer);

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public string Address => server.Address;

    /// <summary>Stops in the middle of each file: breaks off, or never says another word.</summary>
    public (bool BreaksOff, bool Hangs) Fault { get; set; }

    /// <summary>Gives out each file in up to ten parts, one for each release.</summary>
    public SemaphoreSlim? Parts { get; set; }

    /// <summary>What was sent to it last.</summary>
    public string Posted { get; private set; } = "";

    /// <summary>Who has asked, by what he has asked for.</summary>
    public ConcurrentDictionary<string, Dictionary<string, StringValues>> Headers { get; } = [];

    /// <summary>How often it was asked for something.</summary>
    public int Asked => asked;

    /// <summary>Where nobody listens yet.</summary>
    public static string FreeAddress()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return $"http://{free.LocalEndpoint}";
    }

    public void Write(string path, byte[] bytes)
    {
        var file = Folder + path;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }

    /// <summary>An archive of these files. Stored as they are, so that a test can damage one.</summary>
    public static byte[] Zip(params (string Name, byte[] Bytes)[] files)
    {
        using var buffer = new MemoryStream();
        using (var zip = new ZipArchive(buffer, ZipArchiveMode.Create))
        {
            foreach (var (name, bytes) in files)
            {
                using var stream = zip.CreateEntry(name, CompressionLevel.NoCompression).Open();
                stream.Write(bytes);
            }
        }
        return buffer.ToArray();
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        Interlocked.Increment(ref asked);
        if (HttpMethods.IsPost(request.Method)) Posted = await new StreamReader(request.Body, System.Text.Encoding.Latin1).ReadToEndAsync();
        // The next request may use the same object.
        Headers[request.Path] = request.Headers.ToDictionary(StringComparer.OrdinalIgnoreCase);
        var file = Folder + request.Path;
        var bytes = File.Exists(file) ? await File.ReadAllBytesAsync(file) : [];
        response.StatusCode = File.Exists(file) ? 200 : 404;
        if (Parts is not null)
        {
            foreach (var part in bytes.Chunk(Math.Max(1, (bytes.Length + 9) / 10)))
            {
                await Parts.WaitAsync(context.RequestAborted);
                await response.Body.WriteAsync(part);
                await response.Body.FlushAsync();
            }
            return;
        }
        response.ContentLength = bytes.Length;
        if (Fault == default)
        {
            if (File.Exists(file)) await response.SendFileAsync(file);
            return;
        }
        await response.Body.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
        await response.Body.FlushAsync();
        if (Fault.Hangs) await WebServer.Hang(context);
        context.Abort();
    }
}
