using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Zestova.GameServer.Wire;

/// <summary>Takes the game's requests: a form comes in, JSON goes out.</summary>
internal sealed class Desk(World world)
{
    private const int SavesAtOnce = 4;

    // As long as a game waits for its answer.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly ConcurrentDictionary<IPAddress, SemaphoreSlim> saves = new();
    private readonly Limit requests = new(world.Options.Limits ? 100 : int.MaxValue, TimeSpan.FromSeconds(10), world.Options.Time);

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
        if (!operation.HasSave)
        {
            await Serve(context, operation);
            return;
        }
        // Nobody knows yet who asks, and many whole saves at the same time, or waiting for those who never read them, would take all memory:
        // those of one address wait for each other. All players may come from this computer's, through a web server.
        var sender = Sender(context);
        var most = sender.Equals(IPAddress.Loopback) ? 4 * SavesAtOnce : SavesAtOnce;
        var queue = saves.GetOrAdd(sender, _ => new SemaphoreSlim(most));
        if (!await queue.WaitAsync(patience, context.RequestAborted))
        {
            context.Response.StatusCode = StatusCodes.Status408RequestTimeout;
            return;
        }
        try
        {
            await Serve(context, operation);
        }
        finally
        {
            // Whoever leaves nobody behind takes the queue along: addresses come and go.
            if (queue.Release() == most - 1) saves.TryRemove(sender, out _);
        }
    }

    private async Task Serve(HttpContext context, Operation operation)
    {
        var began = Stopwatch.GetTimestamp();
        var (code, player, reply) = (StatusCodes.Status500InternalServerError, 0, (Reply?)null);
        try
        {
            var form = await ReadForm(context, operation);
            reply = Answer(operation, new Form(field => form[field] is [var first, ..] ? first : null), Sender(context), out player);
            code = StatusCodes.Status200OK;
        }
        catch (BadHttpRequestException error)
        {
            code = error.StatusCode;
        }
        catch (Exception error) when (error is InvalidDataException or NotSupportedException)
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
        world.Note(operation.Name, player, reply?.Status ?? code, began);
        context.Response.StatusCode = code;
        if (reply is null) return;
        var text = Encoding.UTF8.GetBytes(operation.Bare ? reply.Data : reply.Http);
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = text.Length;
        using var end = End(context);
        await context.Response.Body.WriteAsync(text, end.Token);
    }

    private static async Task<IFormCollection> ReadForm(HttpContext context, Operation operation)
    {
        if (context.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true) throw new InvalidDataException();
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = operation.MostBytes;
        using var end = End(context);
        return await context.Request.ReadFormAsync(new FormOptions { ValueLengthLimit = operation.MostBytes }, end.Token);
    }

    // The game has gone, or doesn't wait any longer.
    private static CancellationTokenSource End(HttpContext context)
    {
        var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        end.CancelAfter(patience);
        return end;
    }

    private static IPAddress Sender(HttpContext context) => context.Connection.RemoteIpAddress ?? IPAddress.None;

    private Reply Answer(Operation operation, Form form, IPAddress address, out int player)
    {
        var asker = 0;
        try
        {
            return world.Take(turn =>
            {
                turn.Visitor = IPAddress.IsLoopback(address) ? null : address.ToString();
                asker = turn.Me = Accounts.Player(turn, form.Find("device_id") ?? "");
                if (!requests.Allows(asker == 0 ? address.ToString() : $"{asker}")) throw new TooManyRequests();
                if (!IsWelcome(operation, form, turn.Me)) throw new Refusal(Why.UnknownPlayer, "log in first");
                var reply = Once.Answer(turn, operation, form);
                asker = turn.Me;
                return reply;
            });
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
