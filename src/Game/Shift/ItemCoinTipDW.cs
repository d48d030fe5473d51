namespace Zestova.Game.Shift;

/// <summary>Coins that a customer leaves on the counter: a price or a tip. The game controller shows it, and flies a price into the bar.</summary>
public sealed class ItemCoinTipDW(int coins) : Component
{
    private readonly Node drops = new("Coins");

    /// <summary>How many coins: the label only shows them.</summary>
    public int Coins => coins;

    public Label txtNumCoinTips { get; } = new($"+{coins}", Looks.Number with { Size = 30, Color = 0xFFFFE27A }) { Y = -8, IsActive = false };

    /// <summary>Tells a tip from the coins of a combo.</summary>
    public Label txtTips { get; } = new(Texts.Of("Tips"), Looks.Badge) { Y = 18, IsActive = false };

    /// <summary>What flies for a price.</summary>
    public Picture imgCoin { get; } = new(CoinPicture.Goal) { Zoom = 0.8f };

    /// <summary>The coin of a price, or the words of a tip, which rise and fade.</summary>
    public Node bupbble { get; } = new("Bubble");

    /// <summary>Lets the coins of a tip fall onto the counter, then shows how many they were.</summary>
    /// <param name="isMin">A single coin.</param>
    /// <param name="isPosMachine">The customer sits where the counter ends: the coins fall a little to the left.</param>
    public void RunAnimCoinTips(bool isMin, bool isPosMachine)
    {
        bupbble.IsActive = imgCoin.IsActive = false;
        txtNumCoinTips.IsActive = txtTips.IsActive = true;
        drops.X = isPosMachine ? -24 : 0;
        var count = isMin ? 1 : 3;
        for (var i = 0; i < count; i++)
        {
            var coin = drops.AddChild(new Picture(CoinPicture.Goal) { Position = new Vector2((i - ((count - 1) / 2f)) * 30, 90), Zoom = 0.5f, Opacity = 0 });
            coin.FadeTo(1, 0.1f).Delay(i * 0.12f);
            coin.MoveYTo(0, 0.3f).Delay(i * 0.12f).Ease(Ease.InQuad).Then(() => coin.JumpTo(coin.Position, 16, 1, 0.22f));
        }
        After(1.1f, ShowBubble);
    }

    protected override void Created()
    {
        Node.Size = new Vector2(60);
        bupbble.Children.Add([imgCoin, txtNumCoinTips, txtTips]);
        Node.Children.Add([drops, bupbble]);
    }

    private void ShowBubble()
    {
        if (TutorialManage.IsRunning)
        {
            After(0.1f, ShowBubble);
            return;
        }
        drops.IsActive = false;
        bupbble.IsActive = true;
        bupbble.ScaleThrough((new Vector2(1.1f, 0.9f), 0.1f), (new Vector2(0.9f, 1.1f), 0.1f), (Vector2.One, 0.1f));
        bupbble.MoveYTo(150, 0.3f).Delay(0.65f).Ease(Ease.Linear);
        bupbble.FadeTo(0, 0.3f).Delay(0.65f).Ease(Ease.Linear);
    }
}

/// <summary>"+1" and a plate: a dish that counts. Shown and flown like coins.</summary>
public sealed class ItemPlusDishDW : Component
{
    public Label txtNumDish { get; } = new("+1", Looks.Number with { Size = 24 }) { X = 32 };

    public Picture imgDish { get; } = new("kitchen1/hud/goal-dish") { Zoom = 0.8f };

    protected override void Created() => Node.Children.Add([imgDish, txtNumDish]);
}
