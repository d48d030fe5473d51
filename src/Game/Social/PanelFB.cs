namespace Zestova.Game.Social;

/// <summary>Says what the first sign-in brings, as long as it does.</summary>
[Template("Prefab/Social/PanelFB")]
public sealed class PanelFB : Component
{
    protected override void Created()
    {
        if (UIPopupLoginFB.WasPaid) return;
        Node.Children.Add(new Row
        {
            Gap = 12,
            Children =
            {
                MakeCell(REWARD_TYPE.Gems, Texts.Of("F32", Table.FBLogin.Value.RewardGem), 290),
                MakeCell(REWARD_TYPE.HeartIntiny, Texts.Of("F33", TimeText.Of(TimeSpan.FromMinutes(Table.FBLogin.Value.RewardHeart))), 430),
            },
        });
    }

    private static Picture MakeCell(REWARD_TYPE kind, string words, float width) => new("ui/row", width, 78)
    {
        Children =
        {
            new Row
            {
                Gap = 10, Y = 3,
                Children =
                {
                    new Picture(RewardCell.Icon(kind)).Within(48, 48),
                    new Label(words, Looks.Body with { Size = 25 }, width - 96, 40) { Hugs = true },
                },
            },
        },
    };
}
