namespace Zestova.Game.Decoration;

/// <summary>Postcards of the decoration areas: the player chooses where to go.</summary>
[Template("Prefabs/ChooseDecorate")]
public sealed class ChooseDecorate : UIPopup
{
    private const int Areas = 2;

    protected override Counters Above => Counters.None;

    /// <summary>Nothing else can be tapped: an area is on its way.</summary>
    public void Block() => Node.AddChild(new Blocker { Stretch = Edges.None });

    protected override Node Build() => new Panel(Texts.Of("Decorate/Choose"), Close)
    {
        Children = { new Row { Y = -9, Gap = 60, Children = { Enumerable.Range(1, Areas).Select(area => new ChooseDecorateItem(area, this)) } } },
    };

    [State]
    private static void Example()
    {
        ContentPack.MarkShipped();
        DataManager.m_DataCurrency.TotalCard = 1000;
        foreach (var (area, things) in ((int, int)[])[(1, 24), (2, 5)])
        {
            var state = new AreaState(area);
            for (var thing = 1; thing <= things; thing++) state.Choose(thing, AreaState.UsualLook);
        }
    }

    [State("newer harbour")]
    private static void NewerHarbour() => GameSetting.versionBundleDeco2 = "2";
}
