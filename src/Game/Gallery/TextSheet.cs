namespace Zestova.Game.Gallery;

/// <summary>What texts can do: rims, shadows, curves, marks, boxes that make them smaller, other scripts, letters that appear one by one.</summary>
[Template("Gallery/TextSheet")]
public sealed class TextSheet : Component
{
    private readonly Label written = new("Letters can appear one by one", Looks.Body);

    protected override void Created()
    {
        Node.Children.Add(
        [
            new Panel(1100, 600),
            new Column
            {
                Gap = 14,
                Children =
                {
                    new Label("Fresh from the pan", Looks.Title with { Curve = 30 }),
                    new Label("With a shadow", Looks.Title with { Outline = 0, Color = 0xFFE5432F, Shadow = 0xFFFFD774, ShadowPlace = new Vector2(3, -4) }),
                    new Label("Some words are <color=#E5432F>hot</color>, some are <size=40>large</size>", Looks.Body with { IsRich = true }),
                    written,
                    new Label(
                        "A very long text breaks its lines and grows smaller until it fits into the box that it was given, whatever the language",
                        Looks.Body, 420, 60),
                    new Label("Пончики · Bánh vòng · ドーナツ · 도넛 · โดนัท · 甜甜圈", Looks.Body),
                },
            },
        ]);
        written.LettersShown = 0;
        Node.Animate(1.2f, part => written.LettersShown = part * (written.Letters + 3)).Ease(Ease.Linear);
    }
}
