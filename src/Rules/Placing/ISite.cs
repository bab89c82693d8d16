namespace Halvorn.Fennic.Rules.Placing;

/// <summary>A park as it looks to a thing that wants a place in it. The thing is never in its own way.</summary>
public interface ISite
{
    /// <summary>The land belongs to the player.</summary>
    bool IsUnlocked(int x, int y);

    bool IsWater(int x, int y);

    Occupants OccupantsAt(int x, int y);
}
