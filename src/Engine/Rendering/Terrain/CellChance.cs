namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>Chance that belongs to a cell: the same numbers each time, and quite other ones for its neighbours.</summary>
public struct CellChance(int x, int z)
{
    private uint state = (uint)x * 0x9E3779B1 ^ (uint)z * 0x85EBCA77;

    /// <summary>From 0 to 1.</summary>
    public float Next()
    {
        state += 0xC2B2AE3D;
        var mixed = (state ^ state >> 15) * 0x2C1B3C6D;
        mixed = (mixed ^ mixed >> 12) * 0x297A2D39;
        return (mixed ^ mixed >> 15) / (float)uint.MaxValue;
    }
}
