namespace Halvorn.Fennic.Rules.Parks;

/// <summary>The cells of a park. All parks are equally large, however much of it the player has.</summary>
public static class ParkGrid
{
    public const int Size = 512;

    /// <summary>The cells across a tile of a path. Parks within a building have larger ones.</summary>
    public static int NavRectSize(this ParkType type) => type is ParkType.Terra or ParkType.Aqua or ParkType.Nocta ? 8 : 4;

    public static bool Contains(int x, int y) => x is >= 0 and < Size && y is >= 0 and < Size;
}
