namespace Zestova.Game.Store;

/// <summary>How the piggy bank works, in three pictures. Then it is back.</summary>
[Template("Prefab/PiggyBank/PopupTutPiggy")]
public sealed class PiggyContent : UIPopup
{
    protected override Counters Above => Counters.None;

    protected override void OnClose()
    {
        // Its payment may have come meanwhile.
        if (!DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY)) Closed += UIController.Instance.InitPiggyBank;
        HidePopup();
    }

    protected override Node Build() => Panel.Around(
        Texts.Of("PiggyBank/Title"), Close,
        new Column
        {
            Gap = 16,
            Children =
            {
                new Row
                {
                    Gap = 10,
                    Children =
                    {
                        Step("piggy-1"), new Picture("ui/arrow").Within(54, 54),
                        Step("piggy-3"), new Picture("ui/arrow").Within(54, 54),
                        Step("piggy-broken"),
                    },
                },
                new Label(Texts.Of("PiggyBank/PigContent", Table.PiggyData.Value.GemPiggyMin), Looks.Body, 760, 72),
            },
        },
        MakeOk());

    private static Node Step(string picture) =>
        new Picture("store/stage-blue-small", 232, 190) { Children = { new Picture($"ui/{picture}") { Zoom = 0.78f, Y = 4 } } };

    [State]
    private static void Example() => OfferStates.Prepare();
}
