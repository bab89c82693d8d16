using System.Numerics;

namespace Halvorn.Fennic.Input.Park;

/// <summary>A mode that changes what the player can do with the camera while it runs.</summary>
public interface ICameraInputOverride
{
    bool AllowScroll { get; }
    bool AllowRotating { get; }

    /// <summary>The camera coasts after a drag.</summary>
    bool AllowInertia { get; }

    /// <summary>It may leave the park.</summary>
    bool IgnoreBounds { get; }

    /// <summary>Where a drag by this much really takes the camera.</summary>
    Vector3 OverrideDeltaDrag(Vector3 delta);
}
