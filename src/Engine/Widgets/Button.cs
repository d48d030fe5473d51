namespace Zestova.Engine.Widgets;

public static class Widgets
{
}
