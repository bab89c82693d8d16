/*
 * Reads take grid coordinates, subtract left and top, then check the range; directGetInt skips
 * both steps, so its caller must pass valid local indices.
 */
namespace Halvorn.Core.Cells;

/// <summary>A map of whole numbers that reads 0 outside.</summary>
public sealed class IntArray2D(int width, int height, int left, int top) : Array2D<int>(width, height, left, top)
{
    public IntArray2D() : this(0, 0, 0, 0) { }

    public int getInt(int x, int y) => localGetInt(x - left, y - top);
    public int localGetInt(int x, int y) => Holds(x, y) ? directGet(x, y) : 0;
    public int directGetInt(int x, int y) => directGet(x, y);
}
