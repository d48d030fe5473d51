namespace Zestova.Game.Startup;

/// <summary>The game asks <see cref="GameConstan"/>, the map and <see cref="Rewards"/>.</summary>
public static class GameControllerNames
{
    extension(GameController)
    {
        public static bool CheckInterNet() => GameConstan.HasInternet();

        /// <summary>Celebrates a restaurant's stars now, if the map is there; it looks for them by itself when it opens.</summary>
        public static void ShowFullStar(int IDRes)
        {
            if (FullStar.Due == IDRes) UIMapHandle.Instance?.RefreshShowPopup();
        }

        /// <summary>Pays a reward; <see cref="Rewards"/> says what each kind is.</summary>
        public static void Reward(REWARD_TYPE type, int number) => Rewards.Grant(type, number, new("Reward_missionBig") { Lives = "RewardSSP" });
    }
}
