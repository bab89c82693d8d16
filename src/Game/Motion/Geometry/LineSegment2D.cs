namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>The straight stretch between two points. A ratio runs along it from 0 at the start to 1 at the end.</summary>
public struct LineSegment2D(Vector2D startPoint, Vector2D endPoint) : IEquatable<LineSegment2D>
{
    public enum Side { Left = -1, Colinear = 0, Right = 1 }

    [Flags]
    public enum Relation
    {
        NoConnection = 0,
        StartConnects = 1,
        EndConnects = 2,
        OtherStartConnects = 4,
        OtherEndConnects = 8,
        Intersection = 15,
    }

    public static readonly LineSegment2D Zero = new(Vector2D.Zero, Vector2D.Zero), Void = new(Vector2D.Void, Vector2D.Void);

    public Vector2D Start = startPoint, End = endPoint;

    public LineSegment2D(float x, float y, float x2, float y2) : this(new Vector2D(x, y), new Vector2D(x2, y2)) { }

    public readonly bool IsVoid => Start.IsVoid || End.IsVoid;
    public readonly Vector2D Direction => StartToEnd.SafeNormalized();
    public readonly float Length => StartToEnd.Length;
    public readonly float LengthSquared => StartToEnd.LengthSquared;

    /// <summary>Setting it moves the end.</summary>
    public Vector2D StartToEnd
    {
        readonly get => End - Start;
        set => End = Start + value;
    }

    /// <summary>Setting it puts the start that far before the end.</summary>
    public Vector2D EndToStart
    {
        readonly get => Start - End;
        set => Start = End - value;
    }

    public Vector2D Center
    {
        readonly get => (Start + End) * 0.5f;
        set => this = Translated(value.X - Center.X, value.Y - Center.Y);
    }

    public readonly LineSegment2D Translated(float x, float y) => new(Start.X + x, Start.Y + y, End.X + x, End.Y + y);

    /// <summary>Turns by right angles only, and the way an entity turns: against <see cref="Vector2D.RotateRadian"/>.</summary>
    public readonly LineSegment2D RotatedAround(float centerX, float centerY, double rad)
    {
        double sin = Math.Round(Math.Sin(rad)), cos = Math.Round(Math.Cos(rad));
        return new(Turned(Start), Turned(End));

        Vector2D Turned(Vector2D p)
        {
            double dx = (double)p.X - centerX, dy = (double)p.Y - centerY;
            return new((float)(cos * dx + centerX + sin * dy), (float)(centerY - sin * dx + cos * dy));
        }
    }

    public readonly Vector2D Sample(float ratio) => Start + StartToEnd * ratio;

    /// <summary>Of the foot of the perpendicular, which may lie beyond the ends.</summary>
    public readonly float GetSnapRatio(Vector2D v) => StartToEnd.Dot(v - Start) / LengthSquared;

    /// <summary>The nearest point of the segment; void if it has no length.</summary>
    public readonly Vector2D Snapped(Vector2D v) => Sample(CgMath.Saturate(GetSnapRatio(v)));

    public readonly Vector2D SnapDelta(Vector2D v) => Snapped(v) - v;

    public readonly void SnapDelta(Vector2D v, out float x, out float y)
    {
        var delta = SnapDelta(v);
        (x, y) = (delta.X, delta.Y);
    }

    public readonly float Distance(Vector2D v) => SnapDelta(v).Length;
    public readonly float DistanceSquared(Vector2D v) => SnapDelta(v).LengthSquared;

    /// <summary>Between parallel segments it is the signed distance of their lines, wherever they end.</summary>
    public readonly float Distance(LineSegment2D other) =>
        IsIntersecting(other) ? 0 : IsParallel(other, 0) ? OffsetFrom(other) : MathF.Sqrt(DistanceSquared(other));

    public readonly float DistanceSquared(LineSegment2D other)
    {
        if (IsParallel(other, 0)) return OffsetFrom(other) * OffsetFrom(other);
        var mine = Sample(CgMath.Saturate(GetIntersectionRatio(other)));
        var theirs = other.Sample(CgMath.Saturate(other.GetIntersectionRatio(this)));
        return MathF.Min(other.DistanceSquared(mine), DistanceSquared(theirs));
    }

    public readonly Side GetSide(Vector2D pt) => (Side)Math.Sign(StartToEnd.Cross(pt - Start));

    /// <summary>They truly cross: touching is not enough.</summary>
    public readonly bool IsIntersecting(LineSegment2D other) => Separates(other) && other.Separates(this);

    public readonly bool IsParallel(LineSegment2D other, float tolerance) => MathF.Abs(StartToEnd.Cross(other.StartToEnd)) <= tolerance;

    /// <summary>Where the two lines meet, which may be beyond the ends; no finite number if they are parallel.</summary>
    public readonly float GetIntersectionRatio(LineSegment2D other) => GetIntersectionRatio(other.Start, other.StartToEnd);

    public readonly float GetIntersectionRatio(Vector2D start, Vector2D dir) => dir.Cross(Start - start) / StartToEnd.Cross(dir);

    public readonly Vector2D Intersect(LineSegment2D other) => Sample(GetIntersectionRatio(other));

    /// <summary>An end on the inside of the other counts as an intersection, a start does not. Parallels never connect.</summary>
    public readonly Relation GetRelation(LineSegment2D other, float tolerance)
    {
        float t = GetIntersectionRatio(other), u = other.GetIntersectionRatio(this);
        if (t - 1 < tolerance && t > tolerance && u - 1 < tolerance && u > tolerance) return Relation.Intersection;

        return If(t, u, Relation.StartConnects) | If(t - 1, u, Relation.EndConnects)
            | If(u, t, Relation.OtherStartConnects) | If(u - 1, t, Relation.OtherEndConnects);

        Relation If(float gap, float along, Relation relation) =>
            MathF.Abs(gap) < tolerance && along is >= 0 and <= 1 ? relation : Relation.NoConnection;
    }

    public static bool operator ==(LineSegment2D a, LineSegment2D b) => a.Start == b.Start && a.End == b.End;
    public static bool operator !=(LineSegment2D a, LineSegment2D b) => !(a == b);

    public readonly bool Equals(LineSegment2D other) => this == other;
    public override readonly bool Equals(object? obj) => obj is LineSegment2D other && this == other;
    public override readonly int GetHashCode() => Start.GetHashCode() ^ End.GetHashCode();
    public override readonly string ToString() => $"({Start}->{End})";

    private readonly bool Separates(LineSegment2D other) => (int)GetSide(other.Start) * (int)GetSide(other.End) < 0;
    private readonly float OffsetFrom(LineSegment2D parallel) => Direction.Cross(Start - parallel.Start);
}
