namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>A module that knows whether its entity is made for water.</summary>
public interface IWaterLevelTransformListener
{
    /// <summary>At sea, its model is as high as the water and not as the floors of enclosures.</summary>
    bool NeedsWaterLevelTransform { get; }
}
