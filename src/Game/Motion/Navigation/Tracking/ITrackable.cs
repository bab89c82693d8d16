using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>What a tracker leads to.</summary>
public interface ITrackable
{
    /// <summary>Since it was last asked.</summary>
    bool HasChanged(IWorld world);

    bool IsTrackable();

    /// <summary>Seeds the nodes at which it counts as reached.</summary>
    void Seed(NavGrid nav);

    /// <summary>Its nearest point.</summary>
    Vector2D Snap(Vector2D pos);
}
