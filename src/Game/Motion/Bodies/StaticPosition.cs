using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A fixed point, for where something with a position is asked for.</summary>
public readonly record struct StaticPosition(Vector2D Position) : IPositionProvider;
