namespace Zestova.Workbench.Benches;

/// <summary>Five hundred messages of many lengths, scrolled through from the last to the first and some way back.</summary>
internal static class Chat
{
    private const int Messages = 500;
    private const string Words = "Level 48 done! Never put three donuts in one pan. Who has a card for the harbour? I give two lives for it, thank you, chefs";

    public static void Run()
    {
        Easel.Start();
        var messages = new Column { Gap = 8, Children = { Enumerable.Range(0, Messages).Select(Message) } };
        var view = App.Stage.Root.AddChild(new ScrollView(messages, 890, 430) { FollowsEnd = true });
        using var frames = new FrameMaker();
        App.Step(1 / 60f);
        var place = 0f;
        Measure.Print("chat", 2400, () =>
        {
            place += 24;
            view.Offset = Math.Abs(view.Range - (place % (2 * view.Range)));
            frames.Next();
        });
    }

    private static MessageItemBase Message(int i) => MessageItemBase.Make(new MessageData
    {
        msg = $"{i}: {Words[..(10 + (i * 37 % (Words.Length - 10)))]}", fullname = i % 2 == 0 ? "Mia" : "Olivia",
        user_id = i % 7, avatar_id = 4 + (i % 3), avatar_frame = 1,
        request_type = i % 20 == 0 ? 0 : -1, sticker_id = i % 9 == 0 ? 1 + (i % 8) : 0, sticker_cate = 1 + (i % 3),
    });
}
