using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Server.Features.Placing;

/// <summary>A map of the few cells of a stored park on which something is to stand. What is drawn beside them is dropped.</summary>
/// <param name="area">The cells that will be asked about.</param>
/// <param name="atSea">There is water wherever nothing is painted.</param>
internal sealed class StoredSite(Rectangle2D area, bool atSea) : ISite
{
    private readonly Spot[,] spots = new Spot[area.Width, area.Height];

    public bool IsUnlocked(int x, int y) => At(x, y).Unlocked;

    public bool IsWater(int x, int y) => At(x, y).Water ?? atSea;

    public Occupants OccupantsAt(int x, int y) => At(x, y).Occupants;

    public void Unlock(int x, int y, int width, int height) =>
        Draw(x, y, width, height, true, static (spot, unlocked) => spot with { Unlocked = unlocked });

    public void Paint(int x, int y, int width, int height, bool water) =>
        Draw(x, y, width, height, water, static (spot, water) => spot with { Water = water });

    public void Occupy(int x, int y, int width, int height, Occupants kind) =>
        Draw(x, y, width, height, kind, static (spot, kind) => spot with { Occupants = spot.Occupants | kind });

    private void Draw<T>(int x, int y, int width, int height, T value, Func<Spot, T, Spot> change)
    {
        for (var column = Math.Max(x, area.X); column < Math.Min(x + width, area.X2); column++)
        for (var row = Math.Max(y, area.Y); row < Math.Min(y + height, area.Y2); row++)
            At(column, row) = change(At(column, row), value);
    }

    private ref Spot At(int x, int y) => ref spots[x - area.X, y - area.Y];

    private readonly record struct Spot(bool Unlocked, bool? Water, Occupants Occupants);
}
