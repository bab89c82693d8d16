using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Something that moves to the nearest place where it may stand.</summary>
public abstract class AbstarctSnappableObject : Component
{
    public abstract void Snap();
}
