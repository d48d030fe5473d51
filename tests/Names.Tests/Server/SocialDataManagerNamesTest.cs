namespace Zestova.Game.Tests.Server;

public sealed class SocialDataManagerNamesTest : GameTest
{
    /// <summary>The player's own row shows the name that he has now. Another player begins with nobody.</summary>
    [Fact]
    public void PlayersAreKnownOnceTheyWereAskedFor()
    {
        FakeServer.Answer("user_info_get_list", """{"7":"{\"id\":7,\"name\":\"Ann\"}","8":"{\"id\":8,\"name\":\"Ben\"}"}""");
        DataLoginUtils.SyncUserId = 8;
        DataLoginUtils.SyncFullName = "Benno";
        var manager = Services.Add(new SocialDataManager());
        Step();
        manager.GetMemberDataList([7, 8]);
        Step(0.1f);
        Assert.Equal("Ann Benno", Names());
        manager.GetMemberDataList([7, 8]);
        Assert.Single(FakeServer.Asked, static question => question.Operation == "user_info_get_list");

        Login.Forget();
        Assert.Equal("", Names());

        string Names()
        {
            var names = new List<string>();
            foreach (var id in (int[])[7, 8]) manager.GetUserData(id, player => names.Add(player.name));
            return string.Join(' ', names);
        }
    }
}
