using System.Collections.Specialized;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;

namespace Zestova.Game.Tests.Startup;

/// <summary>A content server on this computer: a folder, which can also be asked over HTTP.</summary>
internal sealed class ContentServer : IDisposable
{
    private readonly HttpListener listener = new();

    public ContentServer()
    {
        Address = FreeAddress();
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve();
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public string Address { get; }

    /// <summary>Stops in the middle of each file: breaks off, or never says another word.</summary>
    public (bool BreaksOff, bool Hangs) Fault { get; set; }

    /// <summary>Gives out each file in ten parts, one for each release.</summary>
    public SemaphoreSlim? Parts { get; set; }

    /// <summary>What was sent to it last.</summary>
    public string Posted { get; private set; } = "";

    /// <summary>Who has asked, by what he has asked for.</summary>
    public Dictionary<string, NameValueCollection> Headers { get; } = [];

    /// <summary>How often it was asked for something.</summary>
    public int Asked { get; private set; }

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
        listener.Close();
        Directory.Delete(Folder, recursive: true);
    }

    private async Task Answer(HttpListenerContext context)
    {
        Asked++;
        Headers[context.Request.Url!.AbsolutePath] = context.Request.Headers;
        if (context.Request.HasEntityBody) Posted = await new StreamReader(context.Request.InputStream, System.Text.Encoding.Latin1).ReadToEndAsync();
        var file = Folder + context.Request.Url.AbsolutePath;
        var bytes = File.Exists(file) ? await File.ReadAllBytesAsync(file) : [];
        context.Response.StatusCode = File.Exists(file) ? 200 : 404;
        if (Parts is not null)
        {
            foreach (var part in bytes.Chunk(Math.Max(1, (bytes.Length + 9) / 10)))
            {
                await Parts.WaitAsync();
                await context.Response.OutputStream.WriteAsync(part);
                await context.Response.OutputStream.FlushAsync();
            }
            context.Response.Close();
            return;
        }
        if (Fault == default)
        {
            context.Response.Close(bytes, willBlock: false);
            return;
        }
        context.Response.ContentLength64 = bytes.Length;
        await context.Response.OutputStream.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
        await context.Response.OutputStream.FlushAsync();
        if (Fault.BreaksOff) context.Response.Abort();
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                await Answer(await listener.GetContextAsync());
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }
}
