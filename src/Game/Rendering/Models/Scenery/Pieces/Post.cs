using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A round post, or a cone if its end is thinner.</summary>
public sealed record Post : Piece
{
    private const float Bevel = 0.02f;

    public Paint Paint { get; init; }
    public float Radius { get; init; }

    /// <summary>The radius at its top.</summary>
    public float? End { get; init; }

    public float Height { get; init; }
    public int? Sides { get; init; }

    internal override void Shape(Workbench bench)
    {
        var end = End ?? Radius;
        var bevel = Math.Min(Bevel, end / 2);
        bench.Add(new Lathe(
            Paint, Sides ?? SidesFor(Math.Max(Radius, end)), new(0, 0), new(Radius, 0), new(end, Height - bevel), new(end - bevel, Height), new(0, Height)));
    }
}
