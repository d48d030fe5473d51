namespace Zestova.GameServer.Wire;

/// <summary>An operation's outcome; its data is JSON already. Reasons are the server's own words and need no quoting.</summary>
internal sealed record Reply(int Status, string Data, string Reason = "")
{
    public static Reply Of(object result) => result switch
    {
        Reply reply => reply,
        Refusal refusal => new((int)refusal.Why, Json.Write(refusal.Reply), refusal.Message),
        _ => new(0, Json.Write(result)),
    };

    /// <summary>Over HTTP the status is a text.</summary>
    public string Http => $$"""{"status":"{{Status}}","data":""" + Data + $$""","msg":"{{Reason}}","msg_params":""}""";

    /// <summary>Over the socket it is a number.</summary>
    public string Socket => $$"""{"status":{{Status}},"data":{{Data}},"msg":"{{Reason}}"}""";
}
