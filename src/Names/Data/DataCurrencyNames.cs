namespace Zestova.Game.Data;

/// <summary>What the exchange shop has sold, and two notes that nothing asks for.</summary>
public static class DataCurrencyNames
{
    extension(DataCurrency data)
    {
        public string TimeNoAds { get => data.GetString("TimeNoAds", ""); set => data.SetString("TimeNoAds", value); }

        public string FrameAvarDefaul { get => data.GetString("FrameDefaul"); set => data.SetString("FrameDefaul", value); }

        /// <summary>How often one item of the exchange shop was bought, and paid with a video; <see cref="CurrencyKey.change_key"/> says which.</summary>
        public int ExChanged
        {
            get => data.GetInt("ExChanged__" + CurrencyKey.change_key);
            set => data.SetInt("ExChanged__" + CurrencyKey.change_key, value);
        }

        public int ExChangeAds
        {
            get => data.GetInt("ExChangeAds_" + CurrencyKey.change_key);
            set => data.SetInt("ExChangeAds_" + CurrencyKey.change_key, value);
        }
    }
}

/// <summary>The item of the exchange shop that the next access is about: "1_Coins" for what was bought in world 1, "Coins" for its videos. Set before each.</summary>
public static class CurrencyKey
{
    public static string change_key = "";
}

/// <summary>Why a balance changed.</summary>
public enum CURRENCY_CHANGE_TYPE
{
    PURCHASE, EARNED, SPENT, EMAIL_GIFT, EMAIL_FORCESET,
}
