using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>An open flower that looks up.</summary>
public sealed record Blossom : Piece
{
    public Paint Paint { get; init; }

    /// <summary>The button in its middle.</summary>
    public Paint Heart { get; init; } = Palette.Sun;

    public int Petals { get; init; } = 5;
    public float Radius { get; init; } = 0.09f;

    /// <summary>How much higher the tips of the petals are.</summary>
    public float Cup { get; init; } = 0.02f;

    /// <summary>The size of the button, as a share of the flower.</summary>
    public float Button { get; init; } = 0.3f;

    internal override void Shape(Workbench bench)
    {
        bench.Add(new Bloom(Paint, Paint.Times(0.8f), Petals, Radius, Cup));
        if (Button > 0) bench.Add(new Lathe(Heart, 5, new(Radius * Button, 0), new(Radius * Button * 0.8f, Radius * Button * 0.7f), new(0, Radius * Button)));
    }
}
