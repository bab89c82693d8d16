/*
 * Holds one rectangle of land, in cells, with its price, level and debris, and tells which cells
 * lie in it.
 */
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Extensions;

/// <summary>A piece of land in the table "extensions".</summary>
internal sealed record ExtensionRow(
    string Id, string Park, int Level, Price? Price, int CellX, int CellY, int Width, int Height, bool InitiallyUnlocked,
    IReadOnlyDictionary<string, int> Debris, int SpaceIncrease, int ObjectSpaceIncrease, int DecoSpaceIncrease,
    string? OverrideTerrain = null, bool ExcludeEnclosure = false)
{
    /// <summary>
    /// The far edge is outside: CellX 4 and Width 3 cover 4, 5 and 6.
    /// </summary>
    public bool Covers(int x, int y) => x >= CellX && x < CellX + Width && y >= CellY && y < CellY + Height;
}
