/*
 * Covers the back with rows of seven quills from hip to shoulder, each made of a light and a dark
 * three-sided piece that Along puts in place.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Spines that stand up from the back, light with dark ends.</summary>
public sealed record Quills : Trait
{
    public float Length { get; init; } = 0.2f;
    public int Rows { get; init; } = 8;

    public override void Add(ClayModel model, Anatomy at)
    {
        for (var row = 0; row < Rows; row++)
        {
            // Runs from 0 at the first row to 1 at the last, so Rows must be at least 2.
            var way = row / (Rows - 1f);
            var middle = Vector3.Lerp(at.Hip - new Vector3(0, 0, at.Girth * 0.4f), at.Shoulder, way);
            var girth = float.Lerp(at.Girth, at.Chest, way) * 0.92f;
            model.On(way < 0.5f ? "body" : "chest");
            for (var i = -3; i <= 3; i++)
            {
                // Odd rows are turned by half a step, 0.2 radians, so that their quills stand in
                // the gaps of the rows beside them.
                var angle = (i + row % 2 * 0.5f) * 0.4f;
                var outward = new Vector3(MathF.Sin(angle), MathF.Cos(angle), -1.15f);
                // The sine varies the length between half and all of Length, and gives the same
                // quills at each build.
                var (from, length) = (middle + new Vector3(outward.X, outward.Y, 0) * girth,
                    Length * (0.75f + 0.25f * MathF.Sin(row * 2.4f + i * 1.7f)));
                var tip = from + Vector3.Normalize(outward) * length;
                var change = Vector3.Lerp(from, tip, 0.55f);
                model.Add(
                    new Lathe(at.Animal.Light, 3, new(0.011f, 0), new(0.01f, 1)) { Place = Along(from, change) },
                    new Lathe(at.Animal.Dark, 3, new(0.01f, 0), new(0, 1)) { Place = Along(change, tip) });
            }
        }

        // The outline runs from 0 to 1, so the unnormalized up axis stretches it to the full
        // distance. A piece along X would have no side axis, but the quills lean backward.
        static Matrix4x4 Along(Vector3 from, Vector3 to)
        {
            var up = to - from;
            var side = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitX));
            var other = Vector3.Normalize(Vector3.Cross(side, up));
            return new(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, other.X, other.Y, other.Z, 0, from.X, from.Y, from.Z, 1);
        }
    }
}
