using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>A soap bubble with a gift in it: it jiggles now and then, and pops when the gift was taken.</summary>
public sealed class AnimbubbleFree : Beat
{
    private const float Rest = 5;

    private Figure Bubble => (Figure)Node;

    /// <summary>Whether a gift waits.</summary>
    public bool IsFull { get; private set; }

    /// <summary>Makes one: <c>AnimbubbleFree.Make()</c>.</summary>
    public static Figure Make() => new("life/gift-bubble") { Zoom = 0.42f, Components = { new AnimbubbleFree() }, IsActive = false };

    /// <summary>Shows whether a gift waits.</summary>
    public void Fill(bool isFull)
    {
        if (isFull == IsFull) return;
        IsFull = isFull;
        if (isFull)
        {
            Node.IsActive = true;
            Bubble.Play("jiggle", loop: false, isCut: true);
            return;
        }
        Stop();
        Bubble.Play("pop", loop: false);
        After(Bubble.LengthOf("pop"), () => Node.IsActive = IsFull);
    }

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return Rest;
            Bubble.Play("jiggle", loop: false);
            yield return Bubble.LengthOf("jiggle");
        }
    }
}
