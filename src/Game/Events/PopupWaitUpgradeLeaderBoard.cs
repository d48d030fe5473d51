namespace Zestova.Game.Events;

/// <summary>The tournament has just ended, and the places aren't known yet.</summary>
[Template("Prefab/PopupWaitUpdateLeaderBoard")]
public sealed class PopupWaitUpgradeLeaderBoard : UIPopup
{
    protected override Node Build()
    {
        var cup = new Node("Counting") { Size = new Vector2(150, 190), Children = { new Picture("festive/tournament-cup", 150, 157) { Y = 16 } } };
        cup.Children.Add(new Row { Y = -82, Gap = 12, Children = { Dot(), Dot(), Dot() }, Components = { new PlayPoin2() } });
        return MessagePanel.Make(Texts.Of("FoodTournament/Title"), Texts.Of("FoodTournament/Wait"), cup, Close, MakeOk());
    }

    private static Block Dot() => new(Looks.Brown, 16, 16, 8);
}
