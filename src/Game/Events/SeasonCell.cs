namespace Zestova.Game.Events;

/// <summary>A gift of the season pass: still to come, ready to take, or taken. A tap anywhere on it does what can be done.</summary>
public sealed class SeasonCell : Button
{
    // The frame of gifts that there is only one of, as the table numbers it.
    private const int Special = 28;

    private readonly SeasonPassControl pass;
    private readonly int step;
    private readonly bool isPaid;
    private readonly IReadOnlyList<Prize> gifts;

    // Hangs there until the pass is bought.
    private Picture? padlock;

    public SeasonCell(SeasonPassControl pass, int step, bool isPaid)
    {
        (this.pass, this.step, this.isPaid) = (pass, step, isPaid);
        gifts = Season.Gifts(step, isPaid);
        Size = new Vector2(126, 146);
        Tapped = Choose;
        Refresh();
    }

    /// <summary>What is won, as a picture: several gifts come in a bundle, and those that the pass brings at once in a chest.</summary>
    public static string Icon(int step, IReadOnlyList<Prize> gifts)
    {
        if (gifts.Count == 1) return RewardCell.Icon(gifts[0].Kind);
        if (step == 0) return "festive/box-3";
        var bundle = Table.SeasonPass[step].TypeBundle;
        return $"festive/bundle-{(bundle is "2" or "3" ? bundle : "1")}";
    }

    /// <summary>The same, as large as there is room for it. Puppies move.</summary>
    public static Node Show(int step, IReadOnlyList<Prize> gifts, float width, float height) =>
        gifts is [{ Kind: >= REWARD_TYPE.Frame_puppy and <= REWARD_TYPE.Avar_puppy_3 and var puppy }]
            ? Avatar.Moving(
                RewardCell.Icon(puppy),
                puppy == REWARD_TYPE.Frame_puppy ? "active" : $"avt{puppy - REWARD_TYPE.Frame_puppy}",
                MathF.Min(width, height))
            : new Picture(Icon(step, gifts)).Within(width, height);

    /// <summary>Shows it as it is now.</summary>
    public void Refresh()
    {
        Children.Clear();
        if (gifts.Count == 0) return;
        var (isReached, isTaken) = (Season.IsReached(step), Season.IsTaken(step, isPaid));
        Children.Add(new Picture(
            !isPaid ? "ui/row" : Table.SeasonPass[step].TypeFameBuy == Special ? "festive/cell-special" : "festive/cell-paid",
            Width, Height));
        if (isReached && !isTaken) ShowReady();
        else ShowGift();
        if (isTaken) Children.Add(new Picture("festive/check-stamp", 58, 58) { Position = new Vector2(33, 44) });
        else if (isPaid && !Season.IsBought) Children.Add(padlock = new Picture("festive/season-lock", 40, 48) { Position = new Vector2(44, 46) });
    }

    /// <summary>The lock of the paid row springs open; then the gift can be taken.</summary>
    public void Unlock() => Open(padlock, Refresh);

    /// <summary>A lock of the paid row springs open.</summary>
    internal static void Open(Picture? padlock, Action opened)
    {
        if (padlock?.Parent is not { } place) return;
        var figure = place.AddChild(new Figure("festive/season-lock", "unlock") { Position = padlock.Position, Zoom = 0.5f, Speed = 1.5f });
        padlock.Destroy();
        place.After(figure.LengthOf("unlock") / figure.Speed, opened);
    }

    private void ShowGift()
    {
        var amount = Amount;
        Children.Add(Show(step, gifts, 104, amount.Length > 0 ? 76 : 92).At(Spot.Center, 0, amount.Length > 0 ? 16 : 0));
        if (amount.Length > 0) Children.Add(new Label(amount, Looks.Number with { Size = 25 }, 112, 36) { Y = -40 });
    }

    private void ShowReady()
    {
        // The amount stands on the gift's foot, where also "15 min" has room; the paid row's lock hangs beside it.
        var hasAmount = Amount.Length > 0;
        Children.Add(Show(step, gifts, 96, hasAmount ? 56 : 74).At(Spot.Center, 0, hasAmount ? 38 : 30));
        if (hasAmount) Children.Add(new Label(Amount, Looks.Number with { Size = 23 }, 108, 34) { Y = 12 });
        // Green takes the gift; what the pass would bring shows its ticket.
        Children.Add(isPaid && !Season.IsBought
            ? new Picture("ui/button-yellow", 112, 56)
            {
                Y = -33,
                Children = { new Picture("festive/season-ticket") { Y = 4 }.Within(66, 38) },
            }
            : new Picture("ui/button-green", 112, 56)
            {
                Y = -33,
                Children = { new Label(Texts.Of("Clam"), Looks.Button with { Size = 23 }, 96, 36) { Y = 4 } },
            });
    }

    // Of a bundle, or of something that there is only one of, no number is shown.
    private string Amount => gifts is [var gift] && gift.Kind is (< REWARD_TYPE.Frame_puppy or > REWARD_TYPE.Emoji_puppy_3)
        ? RewardCell.Amount(gift.Kind, gift.Amount)
        : "";

    private void Choose()
    {
        var isReached = Season.IsReached(step);
        if (Season.CanTake(step, isPaid)) Take();
        // Nobody who takes it with two quick taps is told that he has it already.
        else if (StoreDoor.IgnoresTap()) return;
        else if (isReached && !Season.IsTaken(step, isPaid)) pass.ShowIAPSeasonPass();
        else pass.Say(this, Texts.Of(isReached ? "SSP/info_item_free_lock" : isPaid && !Season.IsBought ? "SSP/info_item_buy_lock" : "SSP/info_item_claimed"));
    }

    private void Take()
    {
        var paid = Season.Take(step, isPaid);
        StoreDoor.IgnoreSecondTap();
        Refresh();
        this.PunchScale(new Vector2(1.08f), 0.35f);
        if (paid.Count > 1 && isPaid && step == 0) BoxReward2020.Show(paid, screen: nameof(UIController.InitRewardSSP));
        else if (paid.Count > 1) BoxReward2020.Show(paid, screen: nameof(UIController.InitBoxRewardSSP), package: Icon(step, gifts));
        else if (paid.Count == 1) pass.Collect(this, paid[0]);
        if (paid is [{ Kind: >= REWARD_TYPE.Frame_puppy and <= REWARD_TYPE.Emoji_puppy_3 and var pet }])
            pass.Say(this, Texts.Of(pet < REWARD_TYPE.Emoji_puppy_1 ? "SSP/InProfile" : "SSP/InChat"));
    }
}
