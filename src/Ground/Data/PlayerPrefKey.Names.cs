namespace Zestova.Game.Data;

/// <summary>Names of preferences that only others know.</summary>
public static partial class PlayerPrefKey
{
    public const string Bap_Up = nameof(Bap_Up);
    public const string Bittet_Up = nameof(Bittet_Up);
    public const string BOOST_GAMEPLAY_1 = "BoostGameplay1";
    public const string BUY_MERRY_PACK = nameof(BUY_MERRY_PACK);
    public const string COUNT_DOWN_TIMER_MERRY = nameof(COUNT_DOWN_TIMER_MERRY);
    public const string DAY_IAPADS = "DAY_IAPADS_1";
    public const string DELTA_CUSTOMER_PATIENCE_BURGER = nameof(DELTA_CUSTOMER_PATIENCE_BURGER);
    public const string DELTA_SPEED_CHARACTER_BURGER = nameof(DELTA_SPEED_CHARACTER_BURGER);
    public const string DELTA_TIPS_BURGER = nameof(DELTA_TIPS_BURGER);
    public const string Duiga_Up = nameof(Duiga_Up);
    public const string FPE_CLAIM = nameof(FPE_CLAIM);
    public const string FPE_CODE = nameof(FPE_CODE);
    public const string FPE_CONFIRM = nameof(FPE_CONFIRM);
    public const string Khoaitay_Up = nameof(Khoaitay_Up);
    public const string Machine_Votka_Up = nameof(Machine_Votka_Up);
    public const string Mangtay_Up = nameof(Mangtay_Up);
    public const string Pan_Chicken_Up = nameof(Pan_Chicken_Up);
    public const string Pan_Meat_Up = nameof(Pan_Meat_Up);
    public const string Pot_Soup_Up = nameof(Pot_Soup_Up);
    public const string Rauga_Up = nameof(Rauga_Up);
    public const string SCROLL_MAP = nameof(SCROLL_MAP);
    public const string SHOW_CUSTOMER_ADS = "showcustomerads";
    public const string SotBittet_Up = nameof(SotBittet_Up);
    public const string SSP_CLAIM_BUY = nameof(SSP_CLAIM_BUY);
    public const string SSP_CLAIM_FREE = nameof(SSP_CLAIM_FREE);
    public const string SSP_FIRST_PLAY_LEVEL = nameof(SSP_FIRST_PLAY_LEVEL);
    public const string SSP_LOSE_FIRST = nameof(SSP_LOSE_FIRST);
    public const string SSP_LOSE_SECOND = nameof(SSP_LOSE_SECOND);
    public const string SSP_PLUS_POINT_LEVEL = nameof(SSP_PLUS_POINT_LEVEL);
    public const string SSP_POINT = nameof(SSP_POINT);
    public const string SSP_PURCHASE = nameof(SSP_PURCHASE);
    public const string SSP_SECOND_PLAYER_LEVEL = nameof(SSP_SECOND_PLAYER_LEVEL);
    public const string SSP_WIN_FIRST = nameof(SSP_WIN_FIRST);
    public const string SSP_WIN_SECOND = nameof(SSP_WIN_SECOND);
    public const string TIME_LOGIN = "TimeLogin_1";
    public const string Tuongot_Up = nameof(Tuongot_Up);
    public const string TUTORIAL = "Tutorial";
    public const string TUTORIAL_BOOST_12 = nameof(TUTORIAL_BOOST_12);
    public const string TUTORIAL_BOOST_2 = nameof(TUTORIAL_BOOST_2);
    public const string TUT_BURN = "tut_burn";
    public const string TUT_HEART = "tut_heart";
    public const string TYPE_USE_BURGER = nameof(TYPE_USE_BURGER);
    public const string UNLOCK_CUPCAKE_GAMEPLAY = nameof(UNLOCK_CUPCAKE_GAMEPLAY);
    public const string UNLOCK_CUPCAKE_MAP = nameof(UNLOCK_CUPCAKE_MAP);
    public const string UPGRADE_PROGRESS_RES1 = nameof(UPGRADE_PROGRESS_RES1);
    public const string UPGRADE_PROGRESS_RES2 = nameof(UPGRADE_PROGRESS_RES2);
    public const string UPGRADE_PROGRESS_RES3 = nameof(UPGRADE_PROGRESS_RES3);
    public const string UPGRADE_PROGRESS_RES4 = nameof(UPGRADE_PROGRESS_RES4);
    public const string UPGRADE_PROGRESS_RES5 = nameof(UPGRADE_PROGRESS_RES5);
    public const string UPGRADE_PROGRESS_RES6 = nameof(UPGRADE_PROGRESS_RES6);
    public const string UPGRADE_PROGRESS_RES7 = nameof(UPGRADE_PROGRESS_RES7);
    public const string USE_CHARACTER_BURGER = nameof(USE_CHARACTER_BURGER);
    public const string Votka_Up = nameof(Votka_Up);
}
