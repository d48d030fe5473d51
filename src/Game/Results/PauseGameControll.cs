namespace Zestova.Game.Results;

public static class PauseGameControll { public static void BackWorldMap() { } }
