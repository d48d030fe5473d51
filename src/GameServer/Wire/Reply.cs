namespace Zestova.GameServer.Wire;

/// <summary>An operation's outcome; its data is JSON already, as it travels. Reasons are the server's own words and need no quoting.</summary>
internal sealed record Reply(int Status, byte[] Data, string Reason = "")
{
    public static Reply Of(object result) => result switch
    {
        Reply reply => reply,
        Refusal refusal => new((int)refusal.Why, Json.Bytes(refusal.Reply), refusal.Message),
        _ => new(0, Json.Bytes(result)),
    };

    /// <summary>Over HTTP the status is a text.</summary>
    public byte[] Http => [.. Bytes($$"""{"status":"{{Status}}","data":"""), .. Data, .. Bytes($$""","msg":"{{Reason}}","msg_params":""}""")];

    /// <summary>Over the socket it is a number.</summary>
    public byte[] Socket(string name) => [.. Bytes($$"""42["{{name}}",{"status":{{Status}},"data":"""), .. Data, .. Bytes($$""","msg":"{{Reason}}"}]""")];

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
