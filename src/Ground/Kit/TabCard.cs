namespace Zestova.Game.Kit;

/// <summary>A card with tabs along its top. The page of a tab is made anew each time the tab is chosen.</summary>
public sealed class TabCard : Node
{
    private const float TabHeight = 66, Overlap = 8;

    private static readonly TextLook wordLook = Looks.Button with { Size = 25 };

    private readonly List<Button> tabs = [];
    private readonly List<(Picture Face, Label Word)> looks = [];
    private readonly Func<int, Node> makePage;

    /// <param name="height">That of the card, without the tabs above it.</param>
    /// <param name="titles">Words and pictures of the tabs; the pictures may be empty.</param>
    /// <param name="makePage">Makes the page of a tab; its middle is that of the card.</param>
    public TabCard(float width, float height, IReadOnlyList<(string Text, string Icon)> titles, Func<int, Node> makePage, int first = 0) : base("TabCard")
    {
        Size = new Vector2(width, height);
        this.makePage = makePage;
        // A long word has a wider tab. Where the card is full, the short ones make room, and where too many are long, all words shrink.
        var room = width - 40;
        var share = MathF.Min(204, room / titles.Count);
        var needs = titles.Select(static title => new Label(title.Text, wordLook).Width + (title.Icon.Length > 0 ? 80 : 38)).ToList();
        var part = MathF.Min(1, room / needs.Sum());
        needs = needs.ConvertAll(need => need * part);
        var excess = needs.Sum(need => MathF.Max(need, share)) - room;
        var rest = share - (MathF.Max(0, excess) / Math.Max(1, needs.Count(need => need <= share)));
        var left = 20f;
        for (var i = 0; i < titles.Count; i++)
        {
            var index = i;
            var space = needs[i] > share ? needs[i] : rest;
            tabs.Add(MakeTab(titles[i].Text, titles[i].Icon, space - 10));
            tabs[i].Tapped = () => Show(index);
            tabs[i].Anchor = Spot.TopLeft;
            tabs[i].Pivot = Spot.Bottom;
            tabs[i].Position = new Vector2(left + (space / 2), -Overlap);
            left += space;
        }
        Children.Add(tabs);
        Children.Add(new Picture("ui/card", width, height));
        Show(first);
    }

    public int Shown { get; private set; } = -1;

    public Node? Page { get; private set; }

    /// <summary>The tabs themselves, for whoever wants to point at one.</summary>
    public IReadOnlyList<Button> Tabs => tabs;

    /// <summary>Chooses a tab. The one that is shown already stays as it is.</summary>
    public void Show(int index)
    {
        if (index == Shown) return;
        Shown = index;
        for (var i = 0; i < tabs.Count; i++)
        {
            var isOn = i == index;
            looks[i].Face.Source = isOn ? "ui/tab-on" : "ui/tab-off";
            looks[i].Face.Height = isOn ? TabHeight + 10 : TabHeight;
            TextStyle.Of(looks[i].Word).ChangeStyleTextCustomize(isOn ? "B86D37" : "FFFFFF", TYPE_OUTLINE_SHADOW.None);
            // Nothing to tap: it is open.
            (tabs[i].IsEnabled, tabs[i].IsGrey) = (!isOn, false);
            // The chosen tab lies over the card's edge, the others behind it.
            tabs[i].Order = isOn ? 1 : -1;
        }
        Page?.DestroyNow();
        // What overhangs the page, a tag for example, lies over the tabs.
        Page = AddChild(makePage(index));
        Page.Order = 2;
    }

    private Button MakeTab(string text, string icon, float width)
    {
        var face = new Picture("ui/tab-off", width, TabHeight) { Corner = Spot.Bottom };
        var row = new Row { Gap = 6, Y = 2 };
        var room = width - 28;
        if (icon.Length > 0)
        {
            var picture = new Picture(icon).Within(36, 36);
            row.Children.Add(picture);
            room -= picture.Width + 6;
        }
        var word = new Label(text, wordLook, room, 34) { Hugs = true };
        row.Children.Add(word);
        looks.Add((face, word));
        return new Button { Size = new Vector2(width, TabHeight), Children = { face, row } };
    }
}
