using System.Numerics;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>Shows each piece of dirt once more on the glass of a tank, through which its floor is hard to see.</summary>
public class FrontDirtVisualStateComponent : DirtVisualStateComponent
{
    /// <summary>In cells: the part of the pane where dirt sticks, and how far that is from the edge of the enclosure.</summary>
    private const float FrontBottomHeight = 2.6f, FrontViewHeight = 1.1f, FrontWidthPadding = 1.5f, GlassInset = 0.25f;

    private readonly List<DirtComponent> spawnedFrontDirt = [];

    public string FrontDirt { get; set; } = "Algae";

    protected override void OnCreate() => OnDirtChanged += DuplicateDirtOnEnclosureFront;

    private void DuplicateDirtOnEnclosureFront()
    {
        PutAway(spawnedFrontDirt);
        var (corner, along, rotation) = CalculateFrontViewDimensions();
        foreach (var (index, onGround) in SpawnedDirt.Index())
        {
            // Each has its stretch of the pane, so that none covers another.
            var place = corner + along * (index + 0.5f) / SpawnedDirt.Count + Vector3.UnitY * FrontViewHeight * Dice.Shared.NextSingle();
            var piece = InstatiateDirt(FrontDirt, place);
            piece.Transform.Angles = rotation;
            (piece.Twin, onGround.Twin) = (onGround, piece);
            spawnedFrontDirt.Add(piece);
        }
    }

    /// <returns>The lower left corner of the dirty part, its lower edge, and how a piece is turned that lies flat against it.</returns>
    private (Vector3 Corner, Vector3 Along, Vector3 Rotation) CalculateFrontViewDimensions()
    {
        var (cells, turn) = (Owner!.Spatial.OccupiedCells, Math.Abs(Owner.Spatial.Rotation) % 180);
        var row = cells.Where(cell => turn == 0 ? cell.Y == cells.Bounds.Y : cell.X == cells.Bounds.X).ToList();
        var (along, across) = turn == 0 ? (Vector3.UnitX, Vector3.UnitZ) : (Vector3.UnitZ, Vector3.UnitX);
        var first = row.MinBy(static cell => cell.X + cell.Y)!.ToWorldPos();
        var corner = first + along * FrontWidthPadding + across * GlassInset + Vector3.UnitY * FrontBottomHeight;
        return (corner, along * (row.Count - 2 * FrontWidthPadding), new(-90, turn, 0));
    }
}
