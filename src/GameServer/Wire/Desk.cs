using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Zestova.GameServer.Wire;

/// <summary>Takes the game's requests: a form comes in, JSON goes out.</summary>
internal sealed class Desk(World world)
{
    /// <summary>So often a game, or an address, may ask in ten seconds.</summary>
    public const int MostRequests = 100;

    // As long as a game waits for its answer.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly Shelf shelf = new();

    // At most four requests are worked at together, because whole saves take much memory then.
    // They have come in completely by now, so no slow sender holds a place.
    private readonly SemaphoreSlim hands = new(4);

    private readonly Limit requests = new(world.Options.Limits ? MostRequests : int.MaxValue, TimeSpan.FromSeconds(10), world.Options.Time);

    public async Task Serve(HttpContext context, string name)
    {
        if (!HttpMethods.IsPost(context.Request.Method))
        {
            context.Response.StatusCode = StatusCodes.Status405MethodNotAllowed;
            return;
        }
        if (!Operation.All.TryGetValue(name, out var operation))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        var sender = Sender.Of(context);
        using var parcel = shelf.Lay(context, sender);
        if (await Handle(context, operation, sender, parcel) is not { } text) return;
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = text.Length;
        using var end = End(context);
        // Piece by piece, because the connection keeps a copy of what it hasn't sent yet.
        for (var sent = 0; sent < text.Length; sent += Operation.UsualSize)
        {
            parcel.Weigh(text.Length, hasMoved: true);
            await context.Response.Body.WriteAsync(text.AsMemory(sent, Math.Min(Operation.UsualSize, text.Length - sent)), end.Token);
        }
    }

    /// <summary>The reply's text; null when the HTTP code alone is the answer.</summary>
    private async Task<byte[]?> Handle(HttpContext context, Operation operation, IPAddress sender, Shelf.Parcel parcel)
    {
        var began = Stopwatch.GetTimestamp();
        var (code, player, status, text) = (StatusCodes.Status500InternalServerError, 0, (int?)null, (byte[]?)null);
        try
        {
            using var end = End(context);
            await Receive(context, operation, parcel, end.Token);
            await hands.WaitAsync(end.Token);
            try
            {
                var form = await context.Request.ReadFormAsync(new FormOptions { ValueLengthLimit = operation.MostBytes }, end.Token);
                var reply = Answer(operation, new Form(field => form[field] is [var first, ..] ? first : null), sender, out player);
                text = operation.Bare ? reply.Data : reply.Http;
                (code, status) = (StatusCodes.Status200OK, reply.Status);
            }
            finally
            {
                hands.Release();
            }
        }
        catch (BadHttpRequestException error)
        {
            code = error.StatusCode;
        }
        catch (Exception error) when (error is InvalidDataException or NotSupportedException or ConnectionResetException)
        {
            code = StatusCodes.Status400BadRequest;
        }
        catch (OperationCanceledException) when (!context.RequestAborted.IsCancellationRequested)
        {
            code = StatusCodes.Status408RequestTimeout;
        }
        catch (TooManyRequests)
        {
            code = StatusCodes.Status429TooManyRequests;
        }
        catch (ObjectDisposedException)
        {
            code = StatusCodes.Status503ServiceUnavailable;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            world.Options.Log?.Invoke($"{operation.Name} failed: {error}");
        }
        world.Note(operation.Name, player, status ?? code, began);
        context.Response.StatusCode = code;
        return text;
    }

    // The form grows on the shelf until it is whole.
    private static async Task Receive(HttpContext context, Operation operation, Shelf.Parcel parcel, CancellationToken end)
    {
        if (context.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true)
        {
            throw new InvalidDataException();
        }
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = operation.MostBytes;
        for (var (isWhole, seen) = (false, 0L); !isWhole;)
        {
            var part = await context.Request.BodyReader.ReadAsync(end);
            isWhole = part.IsCompleted;
            // A byte now and then is no progress.
            var hasMoved = part.Buffer.Length >= seen + Operation.UsualSize;
            if (hasMoved) seen = part.Buffer.Length;
            parcel.Weigh(part.Buffer.Length, hasMoved);
            context.Request.BodyReader.AdvanceTo(part.Buffer.Start, part.Buffer.End);
        }
    }

    // The game has gone, or doesn't wait any longer.
    private static CancellationTokenSource End(HttpContext context)
    {
        var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        end.CancelAfter(patience);
        return end;
    }

    private Reply Answer(Operation operation, Form form, IPAddress address, out int player)
    {
        var asker = 0;
        try
        {
            var result = world.Take(turn =>
            {
                turn.Visitor = IPAddress.IsLoopback(address) ? null : address.ToString();
                asker = turn.Me = Accounts.Player(turn, form);
                if (!requests.Allows(asker == 0 ? address.ToString() : $"{asker}")) throw new TooManyRequests();
                if (!IsWelcome(operation, form, turn.Me)) throw new Refusal(Why.UnknownPlayer, "log in first");
                var answer = Once.Answer(turn, operation, form);
                asker = turn.Me;
                return answer;
            });
            // Only after the turn: to write a whole save as JSON takes longer than to find it, and other requests would wait.
            return Reply.Of(result);
        }
        catch (Refusal refusal)
        {
            return Reply.Of(refusal);
        }
        finally
        {
            player = asker;
        }
    }

    private static bool IsWelcome(Operation operation, Form form, int player) => operation.Asker switch
    {
        Asker.Anybody => true,
        Asker.Device => player != 0,
        _ => player != 0 && (form.Find("user_id") is null or "" or "0" || form.Number("user_id") == player),
    };
}
