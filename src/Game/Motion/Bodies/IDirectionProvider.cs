using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Something that faces somewhere.</summary>
public interface IDirectionProvider
{
    Vector2D Direction { get; }
}
