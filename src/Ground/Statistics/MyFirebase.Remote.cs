using System.Text.Json;

namespace Zestova.Game.Statistics;

public sealed partial class MyFirebase
{
    private static (int Rate_Num, int Ads_Num, int Ads_On, int SP_Num, int SP_On)? adsAndOffers;

    /// <summary>What the remote settings say of ads and offers holds above the table, whichever comes first.</summary>
    internal static void SetAdsAndOffers()
    {
        if (adsAndOffers is { } said) (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On, GameSetting.SP_Num, GameSetting.SP_On) = said;
    }

    /// <summary>Puts the remote settings into the game's state.</summary>
    private void OnFetchDataComplete()
    {
        GameSetting.DB_URL = RemoteConfig.Get("DB_URL");
        try
        {
            var text = RemoteConfig.Get("User_Prediction");
            using var json = JsonDocument.Parse(text.Length == 0 ? "{}" : text);
            var prediction = json.RootElement;
            if (prediction.ValueKind != JsonValueKind.Object) throw new FormatException("no object");
            GameSetting.AB_Test = RemoteConfig.Get("AB_Test");
            var segment = Number(prediction, "type_user") switch
            {
                1 => PredictionRemote.MORE_ADS,
                2 => PredictionRemote.MORE_IAP,
                _ => PredictionRemote.DEFAULT,
            };
            DataUtils.SetInt(PlayerPrefKey.TypeUser, (int)segment);
            SetUserProperty("User_Prediction", segment.ToString());
            adsAndOffers = (
                Number(prediction, "Rate_Num"), Number(prediction, "Ads_Num"), Number(prediction, "Ads_On"),
                Number(prediction, "SP_Num"), Number(prediction, "SP_On"));
            SetAdsAndOffers();
            GameSetting.TypeOfPredict = segment;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException or OverflowException)
        {
            Log.Write($"The remote settings can't be read, the usual ones hold: {error.Message}");
            adsAndOffers = null;
            (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On, GameSetting.SP_Num, GameSetting.SP_On) = (5, 3, 1, 4, 1);
            GameSetting.TypeOfPredict = PredictionRemote.DEFAULT;
        }
        DataUtils.SetInt(PlayerPrefKey.USER_PREDICTION_TYPE, (int)GameSetting.TypeOfPredict);
    }

    /// <summary>A whole number, also when it is written as a text.</summary>
    private static int Number(JsonElement from, string name) => int.Parse(from.GetProperty(name).ToString());
}
