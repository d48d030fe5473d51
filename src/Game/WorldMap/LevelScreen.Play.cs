namespace Zestova.Game.WorldMap;

public sealed partial class LevelScreen
{
    private bool onClickPlay;

    /// <summary>Play: into the kitchen with the boosters that were taken. Only the first tap counts.</summary>
    public void ClickButton()
    {
        if (onClickPlay) return;
        onClickPlay = true;
        LevelStart.Play();
    }
}
