namespace Zestova.Game.Data;

/// <summary>The two decoration areas, each text a JSON document of theirs.</summary>
public sealed class DataDecorateSync() : DataManagerBase("decorate")
{
    /// <summary>What is built, and how it looks.</summary>
    public string DecorateData { get => GetString("DecorateData", ""); set => SetString("DecorateData", value); }

    public string Decorate2Data { get => GetString("Decorate2Data", ""); set => SetString("Decorate2Data", value); }

    /// <summary>Progress of the big missions.</summary>
    public string Processmsb { get => GetString("Processmsb", ""); set => SetString("Processmsb", value); }

    public string Processmsb2 { get => GetString("Processmsb2", ""); set => SetString("Processmsb2", value); }

    /// <summary>Progress of the missions.</summary>
    public string MissionDecorateProcess { get => GetString("MissionDecorateProcess", ""); set => SetString("MissionDecorateProcess", value); }

    public string MissionDecorate2Process { get => GetString("MissionDecorate2Process", ""); set => SetString("MissionDecorate2Process", value); }

    /// <summary>Videos watched for missions today.</summary>
    public int NumAdsDecoMissionWatched { get => GetInt("NumAdsDecoMissionWatched", 0); set => SetInt("NumAdsDecoMissionWatched", value); }
}
