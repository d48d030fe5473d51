namespace Zestova.Game.Shell;

/// <summary>Times, darkness and sizes that no popup has.</summary>
public static class GameSupportUINames
{
    extension(GameSupportUI)
    {
        public static float timeLoadFade => 2;
        public static float timeLoadFill => 2;
        public static float timeStart1 => 0.13f;
        public static float timeStart2 => 0.2f;
        public static float timeStart005 => 0.05f;
        public static float timeStart15 => 0.15f;
        public static float timeClose15 => 0.15f;
        public static float timeClose3 => 0.33f;
        public static float timeFade1 => 1;
        public static float fadeAmount => 0.87f;
        public static float fadeAmount0 => 0;
        public static float fadeAmount1 => 1;
        public static float fadeAmount3 => 0.5f;

        public static Vector2 endScale09 => new(0.9f);
        public static Vector2 endScale095 => new(0.95f);
        public static Vector2 startScale => new(1.02f);
        public static Vector2 startScale11 => new(1.1f);
        public static Vector2 startScale085 => new(0.85f);
        public static Vector2 startScale12 => new(1.2f);
        public static Vector2 startScale1101 => new(1, 1.01f);
        public static Vector2 startScale10797 => new(1.08f, 0.97f);
        public static Vector2 realScale => Vector2.One;
        public static Vector2 realScale2 => new(0.8f);
        public static Vector2 zezoScale => Vector2.Zero;
    }
}
