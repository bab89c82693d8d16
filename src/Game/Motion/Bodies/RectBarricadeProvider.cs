using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Four barricades around a rectangle, which answer as one obstacle. Contacts are with its sides, never with itself.</summary>
public class RectBarricadeProvider(Rectangle2D rect, BarricadeDesc desc) : Collidable(desc), IBarricadeProvider
{
    private readonly Rectangle2D bounds = rect.Expanded(desc.OuterRadius);

    private readonly Barricade[] sides =
    [
        new(desc, rect.TopLeft, rect.TopRight),
        new(desc, rect.TopRight, rect.BottomRight),
        new(desc, rect.BottomLeft, rect.BottomRight),
        new(desc, rect.TopLeft, rect.BottomLeft),
    ];

    public IReadOnlyList<Barricade> Barricades => sides;

    public Barricade? GetContactingBarricade(Body body) => NearestSideAt(body.Center, body.OuterRadius);

    public override Vector2D Snapped(Vector2D pos) => throw new NotImplementedException();
    public override bool Overlaps(Vector2D pos) => bounds.Contains(pos);
    public override bool Overlaps(Rectangle2D aabb) => bounds.Overlaps(aabb);

    /// <summary>It is hollow: a disc that reaches no side does not overlap.</summary>
    public override bool Overlaps(Vector2D position, float radius) => NearestSideAt(position, radius) is not null;

    public override bool Overlaps(LineSegment2D ray, float radius)
    {
        foreach (var side in sides)
            if (side.Overlaps(ray, radius)) return true;
        return false;
    }

    public override Rectangle2D CalculateAABB(float margin) => bounds.Expanded(margin);

    /// <summary>A large body reaches the ends of three sides at once, and must meet the one that it walks into.</summary>
    private Barricade? NearestSideAt(Vector2D position, float radius)
    {
        if (!bounds.Overlaps(position, radius)) return null;
        var nearest = sides[0];
        foreach (var side in sides)
            if (side.Line.DistanceSquared(position) < nearest.Line.DistanceSquared(position)) nearest = side;
        return nearest.Overlaps(position, radius) ? nearest : null;
    }
}
