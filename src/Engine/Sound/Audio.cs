namespace Zestova.Engine.Sound;

public static class Audio
{
}
