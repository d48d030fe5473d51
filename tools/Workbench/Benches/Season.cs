namespace Zestova.Workbench.Benches;

/// <summary>Drags the season pass's road from end to end, drawn without a graphics card, against a map's ground copied by bare library calls.</summary>
internal static class Season
{
    public static void Run()
    {
        Easel.Open("Prefabs/SeasonPass");
        using var frames = new FrameMaker();
        for (var i = 0; i < 60; i++) frames.Next();
        var road = SeasonPassControl.Instance!.Node.FindFirst<SeasonRoad>()!.FindFirst<ScrollView>()!;
        var count = 0;
        Measure.Print("season scrolled", 900, Scroll, frames.CopyGround, isPaced: true);

        // As fast as a hand throws it.
        void Scroll()
        {
            var way = count++ * 20 % (2 * road.Range);
            road.Offset = way < road.Range ? way : (2 * road.Range) - way;
            frames.Next();
        }
    }
}
