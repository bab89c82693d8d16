/*
 * Sweeps a ring of corners along a line of points to make a solid bar. Surface works out the rings
 * in order, since each takes its turn from the one before, then joins neighbours with quads and
 * caps the ends of an open line. DistanceTo measures the ideal round bar, not its flat sides, but
 * takes its thickness from the same RadiusAt, so both taper alike.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Modelling;

/// <summary>A round bar bent along a line of points: hoops, handles, ropes, slides.</summary>
public sealed record Tube(Paint Paint, float Radius, params Vector3[] Line) : Solid(Paint)
{
    /// <summary>At the last point, if it gets thinner or thicker.</summary>
    public float EndRadius { get; init; } = Radius;

    public int Sides { get; init; } = 6;

    /// <summary>Its end is its beginning.</summary>
    public bool Closed { get; init; }

    /// <summary>Paint of every second piece.</summary>
    public Paint? Stripe { get; init; }

    internal override void Describe(BinaryWriter recipe)
    {
        base.Describe(recipe);
        recipe.Write("tube");
        recipe.Write(Radius);
        recipe.Write(EndRadius);
        recipe.Write(Sides);
        recipe.Write(Closed);
        Stripe?.Describe(recipe);
        recipe.Write(MemoryMarshal.AsBytes<Vector3>(Line));
    }

    /// <summary>
    /// Negative inside the bar; a single open point has no pieces and gives float.MaxValue.
    /// </summary>
    public override float DistanceTo(Vector3 point)
    {
        var distance = float.MaxValue;
        for (var i = 0; i < (Closed ? Line.Length : Line.Length - 1); i++)
        {
            var (from, way) = (Line[i], Line[(i + 1) % Line.Length] - Line[i]);
            // The lower bound lets two equal points in a row give 0 here instead of 0 / 0.
            var along = Math.Clamp(Vector3.Dot(point - from, way) / Math.Max(way.LengthSquared(), 1e-9f), 0, 1);
            distance = Math.Min(distance, Vector3.Distance(point, from + way * along) - RadiusAt(i + along));
        }
        return distance;
    }

    public override Surface Surface(bool plain = false)
    {
        if (plain && Sides > 4) return (this with { Sides = 4 }).Surface();

        var surface = new Surface();
        var side = Vector3.Zero;
        // A closed line gets its first point again as last ring: 4 points make 5 rings and 4
        // pieces.
        var rings = new (Vector3 Middle, Vector3 Side, Vector3 Other, float Radius)[Line.Length + (Closed ? 1 : 0)];
        for (var i = 0; i < rings.Length; i++)
        {
            // Each ring is turned as little as possible against the one before.
            var along = Vector3.Normalize(Point(i + 1) - Point(i - 1));
            // The first ring has no side to carry on. UnitX steps in for steep lines, where the
            // cross product with UnitY shrinks to zero.
            if (side == default) side = Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY);
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            rings[i] = (Point(i), side, Vector3.Cross(along, side), RadiusAt(i));
        }
        for (var i = 0; i < rings.Length - 1; i++)
        {
            var paint = i % 2 == 1 && Stripe is { } stripe ? stripe : Paint;
            for (var j = 0; j < Sides; j++) surface.Quad(Corner(i, j), Corner(i, j + 1), Corner(i + 1, j + 1), Corner(i + 1, j));

            // Each piece adds the corners of both its rings in its own paint, so a stripe ends at
            // a ring.
            int Corner(int ring, int j)
            {
                var (x, y) = MathF.SinCos(MathF.Tau * j / Sides);
                var outward = rings[ring].Side * x + rings[ring].Other * y;
                return surface.Add(rings[ring].Middle + outward * rings[ring].Radius, outward, paint);
            }
        }
        if (Closed) return surface;
        Cap(rings[0], Vector3.Normalize(Line[0] - Line[1]));
        Cap(rings[^1], Vector3.Normalize(Line[^1] - Line[^2]));
        return surface;

        void Cap((Vector3 Middle, Vector3 Side, Vector3 Other, float Radius) ring, Vector3 outward)
        {
            // The tip stands half a radius out, and the rim's normals lean towards it, which makes
            // the end look rounded.
            var tip = surface.Add(ring.Middle + outward * ring.Radius * 0.5f, outward, Paint);
            var rim = Enumerable.Range(0, Sides).Select(j => MathF.SinCos(MathF.Tau * j / Sides))
                .Select(at => ring.Side * at.Sin + ring.Other * at.Cos)
                .Select(at => surface.Add(ring.Middle + at * ring.Radius, Vector3.Normalize(at + outward), Paint)).ToArray();
            for (var j = 0; j < Sides; j++) surface.Triangle(tip, rim[j], rim[(j + 1) % Sides]);
        }
    }

    /// <summary>
    /// Stopping at an open end makes the direction there that of the one piece beside it.
    /// </summary>
    private Vector3 Point(int i) => Closed ? Line[(i + Line.Length) % Line.Length] : Line[Math.Clamp(i, 0, Line.Length - 1)];

    /// <summary>
    /// Takes places between points too: from 1 to 0.5 over three points, i = 1 gives 0.75.
    /// </summary>
    private float RadiusAt(float i) => Closed ? Radius : float.Lerp(Radius, EndRadius, i / (Line.Length - 1));
}
