/*
 * Adds its pieces in list order to one bench, so their placements count from the group's.
 */
namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces that are placed together.</summary>
public record Group : Piece
{
    public IReadOnlyList<Piece> Pieces { get; init; } = [];

    internal override void Shape(Workbench bench)
    {
        foreach (var piece in Pieces) piece.AddTo(bench);
    }
}
