using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A disc with a hard core in a soft shell.</summary>
public interface ISoftCircle : IPositionProvider
{
    float InnerRadius { get; }
    float OuterRadius { get; }

    Rectangle2D CalculateAABB(float margin);
    bool Overlaps(Vector2D position, float radius);
}
