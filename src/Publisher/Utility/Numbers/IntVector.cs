/*
 * Compares pairs by their numbers in Equals, while == still compares references.
 */
namespace Marvet.Core.Helper;

/// <summary>Two whole numbers that belong together.</summary>
public class IntVector(int sizeX, int sizeY)
{
    public int X { get; set; } = sizeX;
    public int Y { get; set; } = sizeY;

    public override bool Equals(object? obj) => obj is IntVector other && (X, Y) == (other.X, other.Y);
    /// <summary>
    /// Changes with X and Y, so leave them alone while the pair is a dictionary key.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(X, Y);
}
