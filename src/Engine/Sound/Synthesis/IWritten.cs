namespace Zestova.Engine.Sound.Synthesis;

/// <summary>A sound as it is written in its file: an effect or a piece of music.</summary>
internal interface IWritten
{
    /// <summary>How long it lasts, known without rendering it.</summary>
    double Seconds { get; }

    Recording Render();
}
