/*
 * Tests points, discs, segments and boxes against a straight line that is thickened by a hard
 * core, a soft shell and a separate reach for navigation. The tests work from the current Line and
 * Description on each call, so a change to either counts at once. Contacts with bodies ask
 * Overlaps whether the two touch, then read Line and the radii to find how deeply.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A straight obstacle, such as one side of a fence: a core and a shell around a segment with two distinct ends.</summary>
public class Barricade : Collidable, IBarricadeProvider
{
    public enum Sides { Both, Left, Right }

    public enum Relation { Inside, Leftside, Rightside, Outside }

    /// <summary>
    /// It lists itself, so that a single barricade can serve wherever an IBarricadeProvider is
    /// wanted.
    /// </summary>
    public Barricade(BarricadeDesc desc, LineSegment2D line) : base(desc) => (Description, Line, Barricades) = (desc, line, [this]);

    public Barricade(BarricadeDesc desc, Vector2D start, Vector2D end) : this(desc, new LineSegment2D(start, end)) { }

    public new BarricadeDesc Description { get; private set; }
    public LineSegment2D Line { get; set; }
    public IReadOnlyList<Barricade> Barricades { get; }

    public float InnerRadius => Description.InnerRadius;
    public float OuterRadius => Description.OuterRadius;
    public float NavigationInfluenceRadius => Description.NavigationInfluenceRadius;
    public Sides ContactSides => Description.ContactSides;

    /// <param name="newDescription">A <see cref="BarricadeDesc"/>.</param>
    public override void ChangeDescription(CollidableDesc newDescription, bool keepFlags)
    {
        // The base keeps the same object under its own Description, for restitution and forces, so
        // the two must change together. A description of another type throws here, before either
        // has changed.
        Description = (BarricadeDesc)newDescription;
        base.ChangeDescription(newDescription, keepFlags);
    }

    public Barricade? GetContactingBarricade(Body body) => BodyBarricadeContact.InContact(body, this) ? this : null;

    /// <summary>In the core, in the shell on one side, or clear of it.</summary>
    public Relation GetRelation(Vector2D point)
    {
        var distanceSquared = Line.DistanceSquared(point);
        // With a core of 0.3 and a shell of 0.6, a point 0.45 away has a side and one 0.2 away is
        // inside. Exactly at the outer radius it still has a side, though Overlaps no longer
        // counts it.
        if (distanceSquared > OuterRadius * OuterRadius) return Relation.Outside;
        if (IsWithin(distanceSquared, InnerRadius)) return Relation.Inside;
        return Line.GetSide(point) == LineSegment2D.Side.Left ? Relation.Leftside : Relation.Rightside;
    }

    public override Vector2D Snapped(Vector2D pos) => CgMath.Towards(Line.Snapped(pos), pos, OuterRadius);
    public override bool Overlaps(Vector2D pos) => Overlaps(pos, 0);
    public override bool Overlaps(Rectangle2D aabb) => IsWithin(aabb.DistanceSquared(Line), OuterRadius);
    /// <summary>
    /// Adding the radii turns the disc into a point tested against a thicker line.
    /// </summary>
    public override bool Overlaps(Vector2D position, float radius) => IsWithin(Line.DistanceSquared(position), OuterRadius + radius);
    public override bool Overlaps(LineSegment2D ray, float radius) => IsWithin(Line.DistanceSquared(ray), OuterRadius + radius);
    public override Rectangle2D CalculateAABB(float margin) => Around(OuterRadius + margin);

    public bool InfluenceOverlaps(Vector2D position, float radius) =>
        IsWithin(Line.DistanceSquared(position), NavigationInfluenceRadius + radius);

    public Rectangle2D CalculateInfluenceAABB(float margin) => Around(NavigationInfluenceRadius + margin);

    private Rectangle2D Around(float margin) => Rectangle2D.FromPoints(Line.Start, Line.End).Expanded(margin);
}
