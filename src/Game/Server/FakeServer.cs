namespace Zestova.Game.Server;

/// <summary>
/// Answers in the server's place, in tests and pictures of screens: <c>FakeServer.Answer("team_search", """[{"id":41,"name":"Soup Stars"}]""");</c>
/// The answer comes with the next frame. From the first such line on nothing is sent, and what has no answer here is as without connection.
/// </summary>
internal static class FakeServer
{
    private static Dictionary<string, Func<IReadOnlyDictionary<string, string>, string>> answers = [];

    /// <summary>What was asked, in this order.</summary>
    public static List<(string Operation, IReadOnlyDictionary<string, string> Form)> Asked = [];

    public static bool IsOn => answers.Count > 0;

    public static void Answer(string operation, string data = "{}", string status = "0") =>
        Answer(operation, _ => $$"""{"status":"{{status}}","data":{{data}},"msg":"","msg_params":""}""");

    /// <summary>Answers with whatever a real one might send, also with nonsense.</summary>
    public static void Answer(string operation, Func<IReadOnlyDictionary<string, string>, string> answer) => answers[operation] = answer;

    /// <summary>From now on there is no connection for this.</summary>
    public static void Forget(string operation) => answers[operation] = static _ => "";

    internal static string Ask(APIBase request)
    {
        var form = request.GetPostData().ToDictionary();
        Asked.Add((request.protocol, form));
        return answers.TryGetValue(request.protocol, out var answer) ? answer(form) : "";
    }
}
