namespace Zestova.Game.Kit;

/// <summary>The large bar on the map and in the decoration areas: rewards fly there.</summary>
public interface IMapBar
{
    /// <summary>The one on the screen, or null. The bar itself sets it.</summary>
    static IMapBar? Current { get; set; }

    /// <summary>Whether it is in view, or on its way there.</summary>
    bool Showing { get; }

    /// <summary>Where a reward is counted; null where it is not.</summary>
    Node? PlaceOf(REWARD_TYPE type);
}
