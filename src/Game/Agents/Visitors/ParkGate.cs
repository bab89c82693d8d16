using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The cells on the way to a park that are the same in all of them.</summary>
public static class ParkGate
{
    /// <summary>Where newcomers come from.</summary>
    public static Cell Arrival => Cell.GetCell(1, 2);

    /// <summary>Where those who go home are gone.</summary>
    public static Cell Exit => Cell.GetCell(0, 2);

    /// <summary>There is a path here even if the player has left none in his park.</summary>
    public static Cell Forecourt => Cell.GetCell(38, 18);
}
