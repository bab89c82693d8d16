using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>Arrows are to stand around these cells. Without any cells, they go.</summary>
public sealed class ShowMoveArrowsMessage(
    object sender, IEnumerable<Cell> cells, ShowMoveArrowsMessage.Direction directions, bool arrowsInvalid = false, float heightOffset = 0)
    : MessageBase(sender)
{
    /// <summary>East is toward larger X, south toward larger Y.</summary>
    [Flags]
    public enum Direction
    {
        None = 0,
        East = 1,
        South = 2,
        West = 4,
        North = 8,
        All = East | South | West | North,
    }

    public IEnumerable<Cell> Cells => cells;

    public Direction Directions => directions;

    /// <summary>They are red.</summary>
    public bool ArrowsInvalid => arrowsInvalid;

    public float HeightOffset => heightOffset;
}
