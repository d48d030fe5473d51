namespace Zestova.Game.Social;

/// <summary>What a founder or owner decides about a team: badge, name, description, who may join.</summary>
public sealed class TeamForm : Node
{
    private const int LongestName = 12, LongestText = 200;

    private static readonly TextLook title = Looks.Body with { Size = 21 };

    private readonly ItemBadgeController badge;
    private readonly TextField name = new(608, 60, Texts.Of("Profile/NameHint"), sign: "social/edit") { MaxLength = LongestName };
    private readonly TextField about = new(
        608, 112, Texts.Of("Social/Description"), Looks.Body with { Size = 22, Outline = 0 }, wraps: true, sign: "social/edit")
    {
        MaxLength = LongestText,
    };

    private readonly Stepper type, stars;
    private readonly TeamData team;
    private int required;
    private bool isPrivate;

    /// <param name="changed">Called when another name is typed.</param>
    public TeamForm(TeamData team, Action? changed = null) : base("TeamForm")
    {
        this.team = team;
        (isPrivate, required) = (team.IsPrivate, team.require_star);
        (name.Text, about.Text) = (team.name, team.description);
        name.Changed = _ => changed?.Invoke();
        badge = new ItemBadgeController(team.avatar_id, 216) { Y = 50 };
        type = new Stepper(299, "ui/arrow", "ui/arrow", _ => NextTeamType(), isSwitch: true);
        stars = new Stepper(299, "social/minus", "ui/plus", NextLevel, "ui/icons/star");
        Children.Add(
        [
            new Picture("ui/row", 250, 360)
            {
                Position = new Vector2(-316, 65),
                Children = { badge, new TextButton(Texts.Of("Social/Badge"), "blue", 214, 76, ChangeAvata, "social/edit") { Y = -122 } },
            },
            Title("Social/TeamName", -164, 232), name.At(Spot.Center, 137, 186),
            about.At(Spot.Center, 137, 88),
            Title("Social/TeamType", -164, -2), type.At(Spot.Center, -18, -54),
            Title("Social/RequiredStars", 145, -2), stars.At(Spot.Center, 291, -54),
        ]);
        Show();
    }

    public string TeamName => name.Text.Trim();

    /// <summary>The team as it stands in the form.</summary>
    public TeamData Team => team with
    {
        name = TeamName,
        description = about.Text.Trim(),
        avatar_id = badge.Badge.Id,
        type = isPrivate ? 1 : 0,
        require_star = required,
    };

    private static Label Title(string term, float x, float y) =>
        new(Texts.Of(term), title, 300, 30) { Align = 0, Pivot = Spot.Left, Position = new Vector2(x, y) };

    private void ChangeAvata() => UISocialHandle.Instance?.Open(new DesignBadgeController(badge.Badge, badge.Show));

    private void NextTeamType()
    {
        isPrivate = !isPrivate;
        Show();
    }

    // Nobody asks for more stars than he has himself.
    private void NextLevel(int step)
    {
        required = Math.Clamp(required + step, 1, Math.Max(required, DataManager.m_DataCurrency.TotalStars));
        Show();
    }

    private void Show()
    {
        type.Show(Team.Access);
        stars.Show($"{required}", hasLess: required > 1, hasMore: required < DataManager.m_DataCurrency.TotalStars);
    }
}
