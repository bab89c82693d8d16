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

    public Barricade? GetContactingBarricade(Body body) => FirstSideAt(body.Center, body.OuterRadius);

    public override Vector2D Snapped(Vector2D pos) => throw new NotImplementedException();
    public override bool Overlaps(Vector2D pos) => bounds.Contains(pos);
    public override bool Overlaps(Rectangle2D aabb) => bounds.Overlaps(aabb);

    /// <summary>It is hollow: a disc that reaches no side does not overlap.</summary>
    public override bool Overlaps(Vector2D position, float radius) => FirstSideAt(position, radius) is not null;

    public override bool Overlaps(LineSegment2D ray, float radius)
    {
        foreach (var side in sides)
            if (side.Overlaps(ray, radius)) return true;
        return false;
    }

    public override Rectangle2D CalculateAABB(float margin) => bounds.Expanded(margin);

    private Barricade? FirstSideAt(Vector2D position, float radius)
    {
        if (!bounds.Overlaps(position, radius)) return null;
        foreach (var side in sides)
            if (side.Overlaps(position, radius)) return side;
        return null;
    }
}
