namespace Zestova.Game.Tests.Server;

public sealed class QuestionsTest : ServedTest
{
    /// <summary>In each it finds the fields that it needs. Whether it says "yes" or "no" to them doesn't matter here.</summary>
    [Fact]
    public async Task TheServerCanReadEveryQuestion()
    {
        await Play("Ann");
        var unreadable = new List<string>();
        Log.Forget();
        Log.Output = line =>
        {
            if (line.Contains("can't read the question", StringComparison.Ordinal)) unreadable.Add(line);
        };
        foreach (var kind in typeof(APIBase).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(APIBase))))
        {
            var maker = kind.GetConstructors().MaxBy(static way => way.GetParameters().Length)!;
            APIServerManager.SendPostAPI((dynamic)maker.Invoke([.. maker.GetParameters().Select(static part => Any(part.ParameterType))]));
            await Listen(5);
        }
        await Listen();
        Assert.True(unreadable.Count == 0, string.Join("\n", unreadable));
    }

    private static object? Any(Type type) =>
        type == typeof(string) ? """["1"]"""
        : type == typeof(int) ? 1
        : type == typeof(long) ? 1L
        : type == typeof(TeamData) ? new TeamData(1, "Soups", avatar_id: 1010102)
        : type == typeof(ChangeProfileParam) ? GameSetting.OwnProfile
        : type == typeof(SocialAccount) ? SocialPlatformManager.AccountOf(SocialPlatformManager.OwnCode(), "Ann")
        : Array.CreateInstance(type.GetGenericArguments()[0], 0);
}
