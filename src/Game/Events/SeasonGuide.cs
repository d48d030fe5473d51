namespace Zestova.Game.Events;

/// <summary>Explains something about the season pass. A tap anywhere closes it.</summary>
public abstract class SeasonGuide : UIPopup
{
    /// <summary>The panel, and all around it a place to tap.</summary>
    protected Node MakePage(Panel panel) => new("Page") { Children = { new Blocker(TapToContinue) { Size = new Vector2(3000, 2000) }, panel } };

    /// <summary>Says below the panel that a tap is enough.</summary>
    protected static Label MakeWords(Panel panel) => new(Texts.Of("TaptoContinue"), Looks.Number with { Size = 30 }, 700, 40) { Y = -25 - (panel.Height / 2) };

    private void TapToContinue()
    {
        AudioManage.instance.PlayButtonClose();
        Close();
    }
}
