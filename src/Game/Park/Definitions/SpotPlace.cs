namespace Halvorn.Fennic.Park.Definitions;

/// <summary>A place at a thing, counted from its middle as in its model: x goes to the right, z away from the player.</summary>
/// <param name="Facing">In degrees: 0 looks along z, 90 along x. None looks at the thing.</param>
public readonly record struct SpotPlace(float X, float Z, float? Facing = null);
