namespace Zestova.Game.Settings;

/// <summary>For testers: sets the stars of a level, forgets a stored value, or opens the map up to a level.</summary>
[Template("Prefabs/UnlockTest")]
public sealed class DeletePrefs : UIPopup
{
    private readonly TextField txtLevel = new(400, 64, "Level"), txtRank = new(400, 64, "Stars + 1, or world"), txtKey = new(400, 64, "Stored key");

    protected override Node Build() => new Panel(700, 520, "QA", Close)
    {
        Children =
        {
            new Column
            {
                Y = -20,
                Gap = 12,
                Children =
                {
                    txtLevel, txtRank, txtKey,
                    new Row
                    {
                        Gap = 16,
                        Children =
                        {
                            new TextButton("Set, delete", "blue", 260, 88, DeleteKey),
                            new TextButton("Unlock", "green", 260, 88, Unlock),
                        },
                    },
                },
            },
        },
    };

    /// <summary>The level of the next gate. In world 2 that may be this level itself.</summary>
    internal static int GateAfter(int world, int level) => world == 1 ? Math.Max(16, ((level + 4) / 10 * 10) + 6) : Math.Max(11, ((level + 8) / 10 * 10) + 1);

    private void DeleteKey()
    {
        if (int.TryParse(txtLevel.Text, out var level) && int.TryParse(txtRank.Text, out var rank) && rank > 0)
            DataManager.SetLevelStage(GameSetting.IDWorldMap, level, rank - 1);
        DataUtils.DeleteKey(txtKey.Text);
        txtLevel.Text = txtRank.Text = txtKey.Text = "";
    }

    private void Unlock()
    {
        if (!int.TryParse(txtLevel.Text, out var level) || !int.TryParse(txtRank.Text, out var world) || world is < 1 or > 2) return;
        level = Math.Clamp(level, 1, GameData.TotalLevels(world));
        UIMapHandle.EnterWorld(world);
        GameData.SetTutorialBoostUsingTestbtn(level + GameWorld.Now.LevelsBefore);
        for (var won = 1; won < level; won++) DataManager.SetLevelStage(world, won, Math.Min(3, ConnectDB.GetKeyLevel(won, world)));
        DataManager.GetDataWorld(world).UnlockState = level;
        DataManager.SetWorldMapKeys(world, level - 1);
        GameSetting.SetKeyUnlock(GateAfter(world, level));
        HidePopup();
        UIMapHandle.LoadingMap(world);
    }
}
