namespace Zestova.Game.Social;

/// <summary>The older way to a team's picture: one of fifty plain ones. Badges have taken their place, so nothing opens it.</summary>
[Template("Prefab/Social/SelectAvata")]
public sealed class SelectAvata : UIPopup
{
    private const int Pictures = 50, Columns = 5, Guests = 8;
    private const float Cell = 120;

    private static readonly TextLook number = Looks.Number with { Size = 22 };

    private readonly ScrollView scrollAvatar;
    private readonly Choice lstCheck;

    public SelectAvata()
    {
        lstCheck = new Choice(new Vector2(Cell), Columns, Enumerable.Range(1, Pictures).Select(Look), i => OnSelectAvatar(i + 1));
        scrollAvatar = new ScrollView(new Column { Children = { lstCheck } }, 660 - ScrollBar.Side, 372) { X = -ScrollBar.Side / 2 };
    }

    /// <summary>The picture that is marked; 0 before one was.</summary>
    public int IDAvatar { get; private set; }

    /// <summary>Gets the picture that was chosen.</summary>
    public Action<int>? Chosen { get; set; }

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Picture"), Close,
        new Node { Size = new Vector2(660, 372), Children = { scrollAvatar, new ScrollBar(scrollAvatar) } },
        new TextButton(Texts.Of("OK"), "green", 260, 92, ChoiceAvata));

    /// <summary>Marks a picture and shows the part of the list where it is.</summary>
    public void ShowPopup(int id)
    {
        OnSelectAvatar(id);
        scrollAvatar.ScrollTo(scrollAvatar.Range * Math.Clamp((id - 1) / 10, 0, 4) / 4);
    }

    private static Node Look(int id) => new Picture($"ui/avatars/guest-{1 + ((id - 1) % Guests)}", 96, 96)
    {
        Children = { new Label($"{id}", number, 50, 30) { Position = new Vector2(30, -34) } },
    };

    private void OnSelectAvatar(int id)
    {
        IDAvatar = id;
        lstCheck.Chosen = id - 1;
    }

    private void ChoiceAvata() => Chosen?.Invoke(Math.Max(1, IDAvatar));

    [State("picture 23")]
    private static void FarDown() => App.Stage.Root.After(0.1f, static () => App.Stage.Root.FindFirst<SelectAvata>()?.ShowPopup(23));
}
