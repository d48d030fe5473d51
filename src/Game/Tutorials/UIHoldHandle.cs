namespace Zestova.Game.Tutorials;

/// <summary>A dish that tells how it is made while it is held: <c>button.Add(new UIHoldHandle(() => dish))</c>.</summary>
/// <param name="dish">Its number on the menu when the finger comes down; a tap may take it away at once.</param>
public sealed class UIHoldHandle(Func<int> dish) : Component
{
    private const float Hold = 0.5f;

    private int held;
    private bool isCompleteEvent;

    protected override void Created()
    {
        var button = (Button)Node;
        button.Pressed = Press + button.Pressed;
        button.Released += Release;
    }

    private void Press()
    {
        // A second finger. Whichever is lifted first takes the recipe away.
        if (isCompleteEvent) return;
        held = dish();
        After(Hold, OnCheckEvent);
    }

    private void OnCheckEvent()
    {
        isCompleteEvent = true;
        UIInstructionHandle.Instance?.Show(held);
    }

    private void Release()
    {
        Cancel(OnCheckEvent);
        if (!isCompleteEvent) return;
        isCompleteEvent = false;
        UIInstructionHandle.Instance?.OnMoveIn();
        if (!DataUtils.HasKey(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL)) DataUtils.SetInt(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL, 1);
    }
}
