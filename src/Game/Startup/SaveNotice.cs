namespace Zestova.Game.Startup;

/// <summary>Tells the player when his progress can't be saved, and when it can again: once each.</summary>
public sealed class SaveNotice : Component
{
    private const int Patience = 5;

    private int seconds;
    private bool isTold;

    protected override void Enabled()
    {
        Every(1, Look);
        EventManager.onAfterChooseDataEvent += TellAgain;
        Afterwards(() => EventManager.onAfterChooseDataEvent -= TellAgain);
    }

    // The game has started anew with another save: the notice went with its scene, perhaps unread.
    private void TellAgain() => isTold = false;

    private void Look()
    {
        seconds = App.Preferences.IsFailing ? seconds + 1 : 0;
        if (GameManage.IsBusy || LoadingNew.IsHiding) return;
        if (isTold && seconds == 0)
        {
            isTold = false;
            TipText.Create("Save/Working");
        }
        else if (!isTold && seconds >= Patience)
        {
            isTold = true;
            Notice.Show(Texts.Of("Save/Title"), Texts.Of("Save/Failing", Trouble.Breakable(App.DataFolder)));
        }
    }
}
