/*
 * Stacks one Hip per course from the eaves to the top, each taking an equal share of the reach
 * inward, then closes gabled ends with plaster walls and lays a tube along the ridge if there is
 * one.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A roof in courses of tiles over a rectangle: width, height, depth.</summary>
public sealed record Roof : Piece
{
    private const float Eaves = 0.09f, Lip = 0.035f;

    public Paint Paint { get; init; }
    public Vector3 Size { get; init; }
    public int Courses { get; init; } = 4;

    /// <summary>With gables at its left and right end.</summary>
    public bool Gabled { get; init; }

    internal override void Shape(Workbench bench)
    {
        var reach = (Gabled ? Size.Z : Math.Min(Size.X, Size.Z)) / 2;
        for (var course = 0; course < Courses; course++)
        {
            var (from, to) = ((float)course / Courses, (course + 1f) / Courses);
            // Courses after the first start Lip further out, so they overhang the one below. With
            // 4 courses and height 1, course 1 starts at 0.09 + 0.91 * 0.25 = 0.3175.
            var (low, high) = (new Vector2(reach * from - (course > 0 ? Lip : 0), Eaves + (Size.Y - Eaves) * from), new Vector2(reach * to, Eaves + (Size.Y - Eaves) * to));
            Vector2[] outline = course == 0
                ? [new(reach, 0), new(0, 0), low, high]
                : [new(low.X + Lip, low.Y - Lip), new(low.X, low.Y - Lip), low, high];
            bench.Add(new Hip(Paint.Times(0.94f + 0.12f * ((course * 0.6f + 0.2f) % 1)), Size.X, Size.Z, outline) { Gabled = Gabled });
        }
        if (Gabled)
        {
            // A little lower than the roof, so that its edge is seen.
            var wall = new Slab(Palette.Plaster, 0.04f, new(-Size.Z * 0.43f, 0), new(Size.Z * 0.43f, 0), new(0, Size.Y * 0.86f));
            foreach (var (_, side) in ClayModel.Sides) bench.Add(wall.Turned(turn: 90).At(side * Size.X / 2, 0.02f, 0));
        }
        // Half the ridge's length. Without gables, 3 wide and 2 deep leaves 0.5; a square roof
        // ends in a point and gets no tube.
        var ridge = Gabled ? Size.X / 2 : Math.Max(Size.X - Size.Z, 0) / 2;
        if (ridge > 0) bench.Add(new Tube(Paint.Times(0.85f), 0.06f, new(-ridge, Size.Y - 0.01f, 0), new(ridge, Size.Y - 0.01f, 0)));
    }
}
