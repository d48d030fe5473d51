using System.Text;

namespace Zestova.Engine.Web;

/// <summary>
/// A request under way; yield it in a routine to wait for its end. It never throws and never holds up a frame:
/// look at <see cref="Error"/> when it is over. An address may also be a local one ("file:///…").
/// </summary>
public sealed class WebRequest : Wait
{
    private const int Chunk = 64 * 1024;

    /// <summary>What every request goes through; tests put a slow network in its place.</summary>
    internal static HttpClient Network { get; set; } = new(new WayOut()) { Timeout = Timeout.InfiniteTimeSpan };

    private readonly CancellationTokenSource end = new();
    private readonly Task work;
    private long received;
    private long expected = -1;

    private WebRequest(string address, float timeout, Func<HttpRequestMessage> make, string? file)
    {
        end.CancelAfter(TimeSpan.FromSeconds(timeout));
        work = Task.Run(() => Send(address, make, file));
    }

    /// <summary>What went wrong, or null. An answer of the server that says so (404) counts.</summary>
    public string? Error { get; private set; }

    public bool IsSuccess => IsOver && Error is null;

    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Bytes that are to come in all; 0 when the server doesn't say.</summary>
    public long Size => Math.Max(0, Interlocked.Read(ref expected));

    public long Received => Interlocked.Read(ref received);

    /// <summary>0 to 1, as far as the server said how much there is.</summary>
    public float Progress => IsSuccess ? 1 : expected > 0 ? Math.Min(1, Received / (float)expected) : 0;

    public override bool IsOver => work.IsCompleted;

    public static WebRequest Get(string address, float timeout = 30) => new(address, timeout, () => new(HttpMethod.Get, address), null);

    /// <summary>Fetches into a file, which appears only when it is complete.</summary>
    public static WebRequest Download(string address, string file, float timeout = 600) => new(address, timeout, () => new(HttpMethod.Get, address), file);

    public static WebRequest PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields, float timeout = 30)
    {
        var copy = fields.ToArray();
        return new(address, timeout, () => new(HttpMethod.Post, address)
        {
            Content = new FormUrlEncodedContent(copy),
            Headers = { { "Accept", "application/json" } },
        }, null);
    }

    public static WebRequest PostJson(string address, string json, float timeout = 30, params (string Name, string Value)[] headers) =>
        new(address, timeout, () =>
        {
            var message = new HttpRequestMessage(HttpMethod.Post, address)
            {
                Content = new StringContent(json, Encoding.UTF8, "application/json"),
            };
            foreach (var (name, value) in headers) message.Headers.Add(name, value);
            return message;
        }, null);

    /// <param name="field">The form's field that holds the file.</param>
    public static WebRequest PostFile(string address, string field, string name, byte[] bytes, params (string Name, string Value)[] others) =>
        new(address, 60, () =>
        {
            var form = new MultipartFormDataContent { { new ByteArrayContent(bytes), field, name } };
            foreach (var (other, value) in others) form.Add(new StringContent(value), other);
            return new(HttpMethod.Post, address) { Content = form };
        }, null);

    /// <summary>Waits for it, holding up everything: only for what must be said before the program ends.</summary>
    public bool WaitForEnd(TimeSpan most) => HoldUp.Until(work, most);

    /// <summary>Ends it; it counts as failed.</summary>
    public void Cancel() => end.Cancel();

    private async Task Send(string address, Func<HttpRequestMessage> make, string? file)
    {
        var part = file + ".part";
        try
        {
            if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsFile)
            {
                await using var local = File.OpenRead(uri.LocalPath);
                expected = local.Length;
                await Receive(local, file, part);
                return;
            }
            using var message = make();
            using var answer = await Network.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, end.Token);
            expected = answer.Content.Headers.ContentLength ?? -1;
            await using var stream = await answer.Content.ReadAsStreamAsync(end.Token);
            await Receive(stream, answer.IsSuccessStatusCode ? file : null, part);
            if (!answer.IsSuccessStatusCode) Error = $"{(int)answer.StatusCode} {answer.StatusCode}";
        }
        catch (OperationCanceledException)
        {
            Error = "no answer in time";
        }
        catch (Exception error) when (error is HttpRequestException or IOException or UnauthorizedAccessException
            or InvalidOperationException or NotSupportedException or UriFormatException)
        {
            Error = error.Message;
        }
        finally
        {
            if (file is not null && Error is not null && File.Exists(part)) File.Delete(part);
        }
    }

    private async Task Receive(Stream from, string? file, string part)
    {
        await using Stream to = file is null ? new MemoryStream() : File.Create(part);
        var buffer = new byte[Chunk];
        int count;
        while ((count = await from.ReadAsync(buffer, end.Token)) > 0)
        {
            if (file is not null) SafeFile.NeedRoom(part);
            await to.WriteAsync(buffer.AsMemory(0, count), end.Token);
            Interlocked.Add(ref received, count);
        }
        if (to is MemoryStream memory)
        {
            Bytes = memory.ToArray();
            return;
        }
        await to.DisposeAsync();
        File.Move(part, file!, overwrite: true);
    }
}
