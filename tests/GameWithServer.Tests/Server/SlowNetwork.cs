namespace Zestova.Game.Tests.Server;

/// <summary>A network on which questions and answers take their time, overtake each other or get lost, by the game's clock.</summary>
internal sealed class SlowNetwork(TimeProvider time) : DelegatingHandler(new SocketsHttpHandler())
{
    /// <summary>It never comes, or the connection breaks and the game knows at once.</summary>
    public const double Never = 1e6, Broken = -1;

    // As long as the game waits for an answer.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>How many seconds an operation's question and its answer are on their way.</summary>
    public Func<string, (double There, double Back)> Pace { get; set; } = static _ => default;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var (there, back) = Pace(request.RequestUri!.Segments[^1]);
        if ((there, back) == default) return await base.SendAsync(request, cancellationToken);
        // The game forgets the question before the server has it.
        var kept = new HttpRequestMessage(request.Method, request.RequestUri)
        {
            Content = new ByteArrayContent(await request.Content!.ReadAsByteArrayAsync(cancellationToken))
            {
                Headers = { ContentType = request.Content.Headers.ContentType },
            },
        };
        var answer = Ask();
        return await Task.WhenAny(answer, After(patience.TotalSeconds)) == answer ? await answer : throw new HttpRequestException("no answer in time");

        async Task<HttpResponseMessage> Ask()
        {
            await After(there);
            var reply = await base.SendAsync(kept, CancellationToken.None);
            await After(back);
            return back == Broken ? throw new HttpRequestException("the connection is broken") : reply;
        }
    }

    private Task After(double seconds) => seconds > 0 ? Task.Delay(TimeSpan.FromSeconds(seconds), time, CancellationToken.None) : Task.CompletedTask;
}
