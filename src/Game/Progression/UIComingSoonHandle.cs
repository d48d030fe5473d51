using System.Text.RegularExpressions;

namespace Zestova.Game.Progression;

/// <summary>News by e-mail, with a few gems as thanks. There is no service behind it yet: the address is looked at and forgotten. Testers open it.</summary>
[Template("Prefabs/Newsletter")]
public sealed partial class UIComingSoonHandle : UIPopup
{
    private const int Thanks = 5;

    private readonly TextField inputField = new(520, 70, Texts.Of("Newsletter/Email"));
    private readonly Toggle toggleAccept = new(isOn: false);

    /// <summary>Whether a text can be an address.</summary>
    internal static bool IsEmail(string text) => Address().IsMatch(text);

    protected override Node Build() => Panel.Around(
        Texts.Of("Newsletter/Title"), Close,
        new Column
        {
            Gap = 18,
            Children =
            {
                new Label(Texts.Of("Newsletter/Content"), Looks.Body, 560, 66),
                inputField,
                new Row
                {
                    Gap = 16,
                    Children = { toggleAccept, new Label(Texts.Of("Newsletter/Accept"), Looks.Body, 400, 40) { Hugs = true } },
                },
            },
        },
        new TextButton(Texts.Of("Newsletter/Subscribe"), "green", 300, 92, OnClickSubscribe));

    private void OnClickSubscribe()
    {
        if (!toggleAccept.IsOn || !IsEmail(inputField.Text))
        {
            (toggleAccept.IsOn ? inputField : (Node)toggleAccept).Wobble();
            return;
        }
        if (UINoInternetHandle.Stops()) return;
        HidePopup();
        if (GameData.isSubscriber) return;
        GameData.isSubscriber = true;
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Gems, Thanks)], new("Comingsoon") { Item = "Reward_Comingsoon", Detail = "Reward" }));
    }

    [GeneratedRegex(@"^\s*([A-Za-z0-9_-]+(\.\w+)*@(\w+\.)+\w{2,5})\s*$", RegexOptions.None, matchTimeoutMilliseconds: 200)]
    private static partial Regex Address();
}
