namespace Zestova.Workbench.Play;

/// <summary>A player who does what the chef asks for, and nothing else.</summary>
internal static class Pupil
{
    /// <summary>Seconds after which an explanation is a trap.</summary>
    public const float LongestTalk = 90;

    /// <summary>Whether there is something to do.</summary>
    public static bool IsAsked => TutorialManage.Instance is { isTutorial: true } chef && (chef.AskedFor is not null || IsChoosing);

    // In the garden's book he waits until the player has tried on another look.
    private static bool IsChoosing => TutorialManage.IsRunning && SelectOptionController.Instance is not null;

    /// <summary>Taps what is asked for.</summary>
    public static void Obey()
    {
        if (TutorialManage.Instance?.AskedFor is { } place) App.Stage.Input.Tap(place);
        // The page lies where the thing was tapped: a finger that taps on there isn't heard.
        else if (IsChoosing && App.Clock.Real - App.Stage.Input.LastTouch > 0.35) App.Stage.Input.Tap(Other(SelectOptionController.Instance!).StagePosition);
    }

    /// <summary>Does what he asks for until he has no more to say. False when he was silent.</summary>
    /// <param name="step">Lets the game go on for so many seconds.</param>
    public static bool Follow(Action<float> step)
    {
        var talk = 0f;
        for (; TutorialManage.IsRunning; talk += 0.2f)
        {
            if (talk > LongestTalk) Complain();
            Obey();
            step(0.2f);
        }
        return talk > 0;
    }

    /// <summary>Nothing that he asks for ends it.</summary>
    public static void Complain() => throw new InvalidOperationException(
        $"level {GameSetting.Num_Levels}: {TutorialManage.Instance!.Node.FindFirst<TutorialScript>()?.Name} never ends; "
        + $"it points at {TutorialManage.Instance.Target}, at {TutorialManage.Instance.AskedFor}");

    private static LookPage Other(SelectOptionController book) => book.Node.FindAll<LookPage>().First(page => page.Look != book.Option);
}
