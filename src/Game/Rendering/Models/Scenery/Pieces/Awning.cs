/*
 * Lays sloping boxes side by side about the middle, from the wall toward the player, and hangs a
 * scalloped slab from the front end of each.
 */
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Striped cloth that falls from a wall toward the player and ends in scallops.</summary>
public sealed record Awning : Piece
{
    private const float Slope = 22;

    public Paint Paint { get; init; } = Palette.Coral;
    public float Width { get; init; }
    public float Depth { get; init; }

    /// <summary>Width of a stripe, about.</summary>
    public float Strip { get; init; } = 0.25f;

    internal override void Shape(Workbench bench)
    {
        // Setting the lowest bit keeps the count odd, so both outer stripes have Paint: width 2
        // with Strip 0.25 gives 8, then 9 stripes of about 0.222.
        var stripes = Math.Max((int)MathF.Round(Width / Strip) | 1, 3);
        // Depth is measured level, so the slanted cloth is longer than it.
        var (strip, drop, length) = (Width / stripes, MathF.Tan(Slope * MathF.PI / 180) * Depth, Depth / MathF.Cos(Slope * MathF.PI / 180));
        for (var i = 0; i < stripes; i++)
        {
            var (paint, x) = (i % 2 == 0 ? Paint : Palette.Cream, (i + 0.5f) * strip - Width / 2);
            bench.Add(
                new Box(paint, strip, 0.04f, length, 0).Turned(nod: -Slope).At(x, -drop / 2, -Depth / 2),
                new Slab(paint, 0.04f, new(-strip / 2, 0.02f), new(strip / 2, 0.02f), new(strip * 0.42f, -strip * 0.3f), new(0, -strip * 0.55f), new(-strip * 0.42f, -strip * 0.3f))
                    .At(x, -drop, -Depth));
        }
    }
}
