using System.Text.Json;

namespace Zestova.Game.Statistics;

public sealed partial class MyFirebase
{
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
            var segment = Number(prediction, "type_user") switch { 1 => PredictionRemote.MORE_ADS, 2 => PredictionRemote.MORE_IAP, _ => PredictionRemote.DEFAULT };
            DataUtils.SetInt("TypeUser", (int)segment);
            SetUserProperty("User_Prediction", segment.ToString());
            SetAdsAndOffers(segment, Number(prediction, "Rate_Num"), Number(prediction, "Ads_Num"), Number(prediction, "Ads_On"),
                Number(prediction, "SP_Num"), Number(prediction, "SP_On"));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException or OverflowException)
        {
            Log.Write($"The remote settings can't be read, the usual ones hold: {error.Message}");
            SetAdsAndOffers(PredictionRemote.DEFAULT, 5, 3, 1, 4, 1);
        }
        DataUtils.SetInt("USER_PREDICTION_TYPE", (int)GameSetting.TypeOfPredict);
    }

    private static void SetAdsAndOffers(PredictionRemote segment, int rateNum, int adsNum, int adsOn, int spNum, int spOn)
    {
        GameSetting.TypeOfPredict = segment;
        (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On) = (rateNum, adsNum, adsOn);
        (GameSetting.SP_Num, GameSetting.SP_On) = (spNum, spOn);
    }

    /// <summary>A whole number, also when it is written as a text.</summary>
    private static int Number(JsonElement from, string name) => int.Parse(from.GetProperty(name).ToString());
}
