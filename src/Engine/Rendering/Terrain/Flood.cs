namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>Water that stands on a floor and is seen from the sides too, as in a tank.</summary>
public sealed record Flood(GroundKind Water, float Depth);
