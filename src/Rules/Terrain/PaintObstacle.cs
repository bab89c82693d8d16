namespace Halvorn.Fennic.Rules.Terrain;

/// <summary>Why a cell can't be painted.</summary>
public enum PaintObstacle
{
    None,
    Occupied,
    NeedsWater,
    NeedsGround,
}
