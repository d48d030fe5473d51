namespace Zestova.Game.Shell;

/// <summary>The named look of a label, for labels that change their look while they are shown. All others simply take one of <see cref="Looks"/>.</summary>
public sealed class TextStyle : Component
{
    /// <summary>The tabs of the team's window that aren't open.</summary>
    public const string colorMenuSocial = "FFEDD3";

    /// <summary>Text colour and outline, by <see cref="TYPE_TEXT"/>.</summary>
    private static readonly (string Color, TYPE_OUTLINE_SHADOW Outline)[] colorText =
    [
        ("FFFFFF", TYPE_OUTLINE_SHADOW.None), ("FFFFFF", TYPE_OUTLINE_SHADOW.Header), ("BD5837", TYPE_OUTLINE_SHADOW.None),
        ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonGreen), ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonRed), ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonYellow),
        ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonGrey), ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonBlue), ("FFFFFF", TYPE_OUTLINE_SHADOW.AdsReward),
        ("83352E", TYPE_OUTLINE_SHADOW.None), ("9C472B", TYPE_OUTLINE_SHADOW.None), ("FFFFFF", TYPE_OUTLINE_SHADOW.titleAchie),
        ("FFEE54", TYPE_OUTLINE_SHADOW.AchieComplete), ("C04C0A", TYPE_OUTLINE_SHADOW.None), ("FFFFFF", TYPE_OUTLINE_SHADOW.HeaderWelcomePack),
        ("FFFFFF", TYPE_OUTLINE_SHADOW.DailyTaskContent), ("B21900", TYPE_OUTLINE_SHADOW.None), ("FFFFFF", TYPE_OUTLINE_SHADOW.ButtonPink),
        ("FFFFFF", TYPE_OUTLINE_SHADOW.Loading), ("FFFFFF", TYPE_OUTLINE_SHADOW.LoadingDefaut), ("8ED815", TYPE_OUTLINE_SHADOW.TextGreen),
        ("7D20D9", TYPE_OUTLINE_SHADOW.None), ("FFFFFF", TYPE_OUTLINE_SHADOW.TextTrangVienTim), ("FFFFFF", TYPE_OUTLINE_SHADOW.HeaderSpecial),
        ("FFFFFF", TYPE_OUTLINE_SHADOW.HeaderMega), ("FEEA00", TYPE_OUTLINE_SHADOW.FPE),
    ];

    /// <summary>Outline colour, how thick it is, and where the shadow lies; by <see cref="TYPE_OUTLINE_SHADOW"/>.</summary>
    private static readonly (string Color, float Distance, Vector2 Shadow)[] colorOutline =
    [
        ("FFFFFF", 0, default), ("AF4F18", 1.5f, default), ("208D03", 1.5f, default), ("B91900", 1.5f, default), ("C35C0B", 1.5f, default),
        ("5A5A5A", 0.5f, default), ("0564C3", 1.5f, default), ("AD4D09", 1.5f, default), ("936B6B", 1.5f, default), ("953A17", 0.5f, default),
        ("9A3B28", 1, new(0, -1.25f)), ("953A17", 5, default), ("7F2078", 1, default), ("478C25", 0.5f, new(1.5f, -1)), ("AD4D09", 0.5f, new(1.5f, -1)),
        ("478C25", 0, new(0, -2)), ("AA52D7", 1.5f, default), ("FFD774", 1.5f, default), ("6B3582", 1, default), ("CE3611", 1, default),
        ("FFFFFF", 1.5f, default), ("0D53FA", 1.5f, default),
    ];

    /// <summary>Outlines of this many units and more are as thick as that of <see cref="TextLook.Default"/>.</summary>
    private const float UsualDistance = 1.5f;

    private bool isStyled;

    // As the label was made.
    private TextLook? own;

    public TYPE_TEXT TypeText { get; set; }

    public TYPE_OUTLINE_SHADOW TypeOutlineShadow { get; private set; }

    private Label Label => (Label)Node;

    /// <summary>That of a label, for whoever changes its look: <c>TextStyle.Of(label).ChangeStyleText(TYPE_TEXT.ButtonGrey)</c>.</summary>
    public static TextStyle Of(Label label) => label.Get<TextStyle>() ?? label.Add(new TextStyle());

    /// <param name="typeText">Null for the look that the label was made with.</param>
    public void ChangeStyleText(TYPE_TEXT? typeText)
    {
        if (typeText is not { } name)
        {
            isStyled = true;
            if (own is not null) Label.Look = own;
            return;
        }
        TypeText = name;
        var (color, outline) = colorText[(int)name];
        ChangeStyleTextCustomize(color, outline);
    }

    /// <param name="strTextColor">Six digits, such as "F84300".</param>
    public void ChangeStyleTextCustomize(string strTextColor, TYPE_OUTLINE_SHADOW typeOutlineShadow)
    {
        isStyled = true;
        own ??= Label.Look;
        TypeOutlineShadow = typeOutlineShadow;
        var (color, distance, shadow) = colorOutline[(int)typeOutlineShadow];
        var rim = UIUtils.HexToColor(color);
        Label.Look = Label.Look with
        {
            Color = UIUtils.HexToColor(strTextColor),
            Outline = distance > 0 ? rim : 0,
            Rim = TextLook.Default.Rim * Math.Min(1, distance / UsualDistance),
            Shadow = shadow == default ? 0 : rim,
            ShadowPlace = shadow,
        };
    }

    protected override void Created()
    {
        if (!isStyled) ChangeStyleText(TypeText);
    }
}

/// <summary>The named looks of texts.</summary>
public enum TYPE_TEXT
{
    None, Header, Content, ButtonGreen, ButtonRed, ButtonYellow, ButtonGrey, ButtonBlue, AdsReward, TopbarMap, ContentNumber, titleAchie,
    AchieComplete, ContentAchie, HeaderWelcomePack, DailyTaskContent, MaxUpgrade, ButtonPink, Loading, LoadingDefaut, TextGreen, TextViolet,
    TextTrangVienTim, HeaderSpecial, HeaderMega, FPE,
}

/// <summary>The outlines and shadows of texts.</summary>
public enum TYPE_OUTLINE_SHADOW
{
    None, Header, ButtonGreen, ButtonRed, ButtonYellow, ButtonGrey, ButtonBlue, AdsReward, titleAchie, AchieComplete, HeaderWelcomePack,
    DailyTaskContent, ButtonPink, Loading, LoadingDefaut, TextGreen, TextTrangVienTim, HeaderSpecial, HeaderMega, FPE, Leaderboard, ScoreLB,
}
