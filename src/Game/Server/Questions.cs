namespace Zestova.Game.Server;

/// <summary>Numbers questions that are asked again and again: one answer may overtake another, and then the older one is no news.</summary>
internal struct Questions
{
    private int asked, answered;

    public int Ask() => ++asked;

    /// <summary>An answer has come: whether it is news.</summary>
    public bool Hear(int question)
    {
        var isNews = question > answered;
        answered = Math.Max(answered, question);
        return isNews;
    }

    /// <summary>Whether nothing was asked since.</summary>
    public readonly bool IsNewest(int question) => question == asked;

    /// <summary>Answers that are still on their way are no news any more.</summary>
    public void Forget() => answered = asked;
}
