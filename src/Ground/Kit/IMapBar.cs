namespace Zestova.Game.Kit;

/// <summary>The large bar on the map and in the decoration areas: rewards fly there, and it counts them.</summary>
public interface IMapBar
{
    /// <summary>The one on the screen, or null. The bar itself sets it.</summary>
    static IMapBar? Current { get; set; }

    /// <summary>Whether it is in view, or on its way there.</summary>
    bool Showing { get; }

    /// <summary>Where a reward is counted; null where it is not.</summary>
    Node? PlaceOf(REWARD_TYPE type);

    /// <summary>These prizes were paid just now: until it is told of none, the bar goes on with what there was before.</summary>
    void Await(IReadOnlyCollection<Prize> paid);

    /// <summary>Counts coins and gems from what is shown to what there is.</summary>
    void UpdateCoinsGemEffect();
}
