namespace Zestova.Game.Data;

/// <summary>Preferences that nobody in the game keeps.</summary>
public static class PlayerPrefKeyNames
{
    extension(PlayerPrefKey)
    {
        public static string Bap_Up => "Bap_Up";
        public static string Bittet_Up => "Bittet_Up";
        public static string BOOST_GAMEPLAY_1 => "BoostGameplay1";
        public static string BUY_MERRY_PACK => "BUY_MERRY_PACK";
        public static string COUNT_DOWN_TIMER => "COUNT_DOWN_TIMER_1";
        public static string COUNT_DOWN_TIMER_MERRY => "COUNT_DOWN_TIMER_MERRY";
        public static string CurentDay => "CurentDay";
        public static string DAY_IAPADS => "DAY_IAPADS_1";
        public static string DELTA_CUSTOMER_PATIENCE_BURGER => "DELTA_CUSTOMER_PATIENCE_BURGER";
        public static string DELTA_SPEED_CHARACTER_BURGER => "DELTA_SPEED_CHARACTER_BURGER";
        public static string DELTA_TIPS_BURGER => "DELTA_TIPS_BURGER";
        public static string Duiga_Up => "Duiga_Up";
        public static string FPE_CLAIM => "FPE_CLAIM";
        public static string FPE_CODE => "FPE_CODE";
        public static string FPE_CONFIRM => "FPE_CONFIRM";
        public static string Khoaitay_Up => "Khoaitay_Up";
        public static string Machine_Votka_Up => "Machine_Votka_Up";
        public static string Mangtay_Up => "Mangtay_Up";
        public static string newUser_2 => "newUser_2";
        public static string Pan_Chicken_Up => "Pan_Chicken_Up";
        public static string Pan_Meat_Up => "Pan_Meat_Up";
        public static string Pot_Soup_Up => "Pot_Soup_Up";
        public static string Rauga_Up => "Rauga_Up";
        public static string SCROLL_MAP => "SCROLL_MAP";
        public static string SHOW_CUSTOMER_ADS => "showcustomerads";
        public static string SotBittet_Up => "SotBittet_Up";
        public static string SSP_CLAIM_BUY => "SSP_CLAIM_BUY";
        public static string SSP_CLAIM_FREE => "SSP_CLAIM_FREE";
        public static string SSP_FIRST_PLAY_LEVEL => "SSP_FIRST_PLAY_LEVEL";
        public static string SSP_LOSE_FIRST => "SSP_LOSE_FIRST";
        public static string SSP_LOSE_SECOND => "SSP_LOSE_SECOND";
        public static string SSP_PLUS_POINT_LEVEL => "SSP_PLUS_POINT_LEVEL";
        public static string SSP_POINT => "SSP_POINT";
        public static string SSP_PURCHASE => "SSP_PURCHASE";
        public static string SSP_SECOND_PLAYER_LEVEL => "SSP_SECOND_PLAYER_LEVEL";
        public static string SSP_WIN_FIRST => "SSP_WIN_FIRST";
        public static string SSP_WIN_SECOND => "SSP_WIN_SECOND";
        public static string TIME_LOGIN => "TimeLogin_1";
        public static string Tuongot_Up => "Tuongot_Up";
        public static string TUTORIAL => "Tutorial";
        public static string TUTORIAL_BOOST_1 => "TUTORIAL_BOOST_1";
        public static string TUTORIAL_BOOST_10 => "TUTORIAL_BOOST_10";
        public static string TUTORIAL_BOOST_11 => "TUTORIAL_BOOST_11";
        public static string TUTORIAL_BOOST_12 => "TUTORIAL_BOOST_12";
        public static string TUTORIAL_BOOST_2 => "TUTORIAL_BOOST_2";
        public static string TUTORIAL_BOOST_26 => "TUTORIAL_BOOST_26";
        public static string TUTORIAL_BOOST_3 => "TUTORIAL_BOOST_3";
        public static string TUTORIAL_BOOST_5 => "TUTORIAL_BOOST_5";
        public static string TUTORIAL_BOOST_6 => "TUTORIAL_BOOST_6";
        public static string TUT_BURN => "tut_burn";
        public static string TUT_HEART => "tut_heart";
        public static string TYPE_USE_BURGER => "TYPE_USE_BURGER";
        public static string UNLOCK_CUPCAKE_GAMEPLAY => "UNLOCK_CUPCAKE_GAMEPLAY";
        public static string UNLOCK_CUPCAKE_MAP => "UNLOCK_CUPCAKE_MAP";
        public static string UPGRADE_PROGRESS_RES1 => "UPGRADE_PROGRESS_RES1";
        public static string UPGRADE_PROGRESS_RES2 => "UPGRADE_PROGRESS_RES2";
        public static string UPGRADE_PROGRESS_RES3 => "UPGRADE_PROGRESS_RES3";
        public static string UPGRADE_PROGRESS_RES4 => "UPGRADE_PROGRESS_RES4";
        public static string UPGRADE_PROGRESS_RES5 => "UPGRADE_PROGRESS_RES5";
        public static string UPGRADE_PROGRESS_RES6 => "UPGRADE_PROGRESS_RES6";
        public static string UPGRADE_PROGRESS_RES7 => "UPGRADE_PROGRESS_RES7";
        public static string USER_FACEBOOK_EMAIL => "USER_FACEBOOK_EMAIL";
        public static string USE_CHARACTER_BURGER => "USE_CHARACTER_BURGER";
        public static string Votka_Up => "Votka_Up";
        public static string WatchAds_BtnMap => "WatchAds_BtnMap";
    }
}
