namespace Marvet.Core.Ui;

/// <summary>Whether the items of a list stand in a row or in a column.</summary>
public enum ScrollAllignment
{
    Horizontal = 0,
    Vertical = 1,
}
