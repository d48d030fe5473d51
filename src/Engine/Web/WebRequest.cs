namespace Zestova.Engine.Web;

/// <summary>A request under way; yield it in a routine to wait for its end. It never throws: see <see cref="Error"/>.</summary>
public sealed class WebRequest : Wait
{
    public override bool IsOver => true;
}
