namespace Zestova.Game.Settings;

/// <summary>What the notices about new versions share. Each version thanks a player once.</summary>
internal static class UpdateNotices
{
    /// <summary>The player comes from an older version and hasn't been thanked for this one.</summary>
    public static bool IsDue => GameConstan.compareString(DataUtils.GetString(PlayerPrefKey.ThanksVersion, GameConstan.AppVersion), GameConstan.AppVersion);

    /// <summary>Notes that the player knows this version.</summary>
    public static void MarkSeen() => DataUtils.SetString(PlayerPrefKey.ThanksVersion, GameConstan.AppVersion);

    /// <summary>What is new in this version.</summary>
    public static string News
    {
        get
        {
            var term = $"What new/Content_{GameConstan.AppVersion}";
            return Texts.Of(Texts.Has(term) ? term : "What new/Content_Defauft");
        }
    }

    /// <summary>Pays coins and gems; either may be 0.</summary>
    public static void Pay(int coins, int gems)
    {
        if (coins > 0) GameConstan.AddCoin("ThankUpdate", "Reward", "Reward_Thank", coins);
        if (gems > 0) GameConstan.AddGem("ThankUpdate", "Reward", "Reward_Thank", gems);
    }

    /// <summary>Begins the game if the notice was in the first scene.</summary>
    public static void GoOn() => DataController.Instance?.StartGame();

    /// <summary>Gems for each level up to the newest one of this world.</summary>
    public static int GemReward => GameData.OnGetLevel(GameSetting.IDWorldMap) * GameSetting.ratioGemUpdate;

    /// <summary>The host beside a board with words, rewards and one button that takes them.</summary>
    public static Node MakeBoard(string title, string text, IReadOnlyList<Prize> rewards, Action claim) => new Panel(700, 520, title)
    {
        Children =
        {
            new Column
            {
                Y = -8,
                Gap = 20,
                Children =
                {
                    new Label(text, Looks.Body with { Size = 27 }, 570, 100),
                    new Row
                    {
                        Gap = 16,
                        Children =
                        {
                            rewards.Where(static reward => reward.Amount > 0)
                                .Select(static reward => new ItemRewardPopup(reward.Kind, reward.Amount, 132)),
                        },
                    },
                    new TextButton(Texts.Of("Clam"), "green", 300, 100, claim),
                },
            },
        },
    }.WithHost();
}
