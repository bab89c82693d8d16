namespace Halvorn.Fennic.Agents.Paths;

/// <summary>A side of a <see cref="NavRect"/>. The top is where the rows begin.</summary>
public enum NavDirection
{
    Left = 0,
    Right = 1,
    Top = 2,
    Bottom = 3,
}
