namespace Marvet.Core.Ui;

/// <summary>Forward, a row runs to the right and a column downward.</summary>
public enum ScrollDirection
{
    Forward = 0,
    Backwards = 1,
}
