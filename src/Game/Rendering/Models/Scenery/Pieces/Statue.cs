using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>An animal or a person who stands still, in one paint or in their own. It is one cell large, whatever its kind.</summary>
public sealed record Statue : Piece
{
    private const float Thinnest = 0.08f;

    public string Of { get; init; } = "";

    /// <summary>All of it is made from this; what was darker stays a little darker.</summary>
    public Paint? Paint { get; init; }

    internal override void Shape(Workbench bench)
    {
        var figure = bench.Figures.RecipeOf(Of, Form.Male) ?? throw new ArgumentException($"There is no figure \"{Of}\" to make a statue of.");
        var alive = bench.Figures.Animals.GetValueOrDefault(Of)?.Size ?? 1;
        bench = bench.At(Matrix4x4.CreateScale(figure.Size / alive) * Turned(180));
        if (Paint is null && figure.Markings.Pattern != Pattern.None) bench = bench.Marked(figure.Markings);
        foreach (var limb in figure.Limbs)
        {
            // Clay as fine as a tail would cost more than the rest of the thing.
            if (limb.From != limb.To && Math.Max(limb.FromRadius, limb.ToRadius) * bench.Size < Thinnest)
                bench.Add(new Tube(Cast(limb.Paint), limb.FromRadius, limb.From, limb.To) { EndRadius = limb.ToRadius });
            else bench.Press(limb.From, limb.To, limb.FromRadius, limb.ToRadius, Cast(limb.Paint), limb.Blend, limb.Thin);
        }
        foreach (var part in figure.Parts) bench.Add(part.Solid with { Paint = Cast(part.Solid.Paint) });
    }

    private Paint Cast(Paint paint) => Paint is { } material
        ? material.Times(0.72f + 0.34f * Vector3.Dot(paint.Colour, new Vector3(0.3f, 0.6f, 0.1f))) : paint;
}
