namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Lights up the ground around at night. What shines itself is a piece with lit paint.</summary>
public sealed record Lamplight : Piece
{
    internal override void Shape(Workbench bench) => bench.AddLamp(default);
}
