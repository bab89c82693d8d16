using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Something that is somewhere on the ground.</summary>
public interface IPositionProvider
{
    Vector2D Position { get; }
}
