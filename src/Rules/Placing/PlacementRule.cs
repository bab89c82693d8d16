using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Placing;

/// <summary>On which cells a kind of thing may stand.</summary>
/// <param name="Obstacles">What it can't share a cell with.</param>
/// <param name="KeepsToPark">It can't stand in the rows before the entrance, not even on the player's land.</param>
/// <param name="Repaves">Before the entrance it may take the place of a path, although that land isn't the player's.</param>
public sealed record PlacementRule(Occupants Obstacles, bool KeepsToPark = true, bool Repaves = false)
{
    /// <summary>The rows below this one lie before the entrance.</summary>
    public const int FirstParkRow = 20;

    private const Occupants Solid = Occupants.Thing | Occupants.Furnishing;

    private static readonly string[] FeatureBuildings =
        ["breeding", "employee", "guild", "treasure_chest", "information", "transport", "terra", "aqua", "ocean", "npc", "nocta"];

    public static PlacementRule Building { get; } = new(Occupants.Path | Solid | Occupants.Litter);

    /// <summary>For decorations, and for the buildings that open a feature.</summary>
    public static PlacementRule Landmark { get; } = Building with { KeepsToPark = false };

    public static PlacementRule Enclosure { get; } = new(Occupants.Path | Occupants.Thing | Occupants.Litter);

    /// <summary>For the piece by which an enclosure grows.</summary>
    public static PlacementRule Extension { get; } = new(Building.Obstacles | Occupants.People);

    public static PlacementRule Path { get; } = new(Solid | Occupants.SamePath, KeepsToPark: false, Repaves: true);

    public static bool IsFeatureBuilding(string? buildingType) => FeatureBuildings.Contains(buildingType);

    public static PlacementRule ForBuilding(string? buildingType) => IsFeatureBuilding(buildingType) ? Landmark : Building;

    /// <summary>The entrance stays where it is.</summary>
    public static bool IsMovable(string? buildingType) => buildingType != "ticket_office";

    /// <summary>Things are turned by quarters.</summary>
    public static bool IsRotation(int degrees) => degrees % 90 == 0;

    /// <summary>From 0 to 359, for the same angle however often and whichever way it was turned.</summary>
    public static int WithinOneTurn(int degrees) => (degrees % 360 + 360) % 360;

    /// <summary>No debris and no pond is on this cell of the Animal Hospital's meadow, which the site mustn't count.</summary>
    public static bool IsClearMeadow(ISite site, int x, int y) => !site.OccupantsAt(x, y).HasFlag(Occupants.Thing) && !site.IsWater(x, y);

    public bool Allows(ISite site, Footing footing, int x, int y) => !IsBlocked(site, x, y) && footing.Suits(site.IsWater(x, y));

    /// <summary>It can't stand there, whatever the terrain is.</summary>
    public bool IsBlocked(ISite site, int x, int y)
    {
        if (!ParkGrid.Contains(x, y) || KeepsToPark && y < FirstParkRow) return true;

        var occupants = site.OccupantsAt(x, y);
        if ((occupants & Obstacles) != 0) return true;

        return !site.IsUnlocked(x, y) && !(Repaves && y < FirstParkRow && (occupants & Occupants.Path) != 0);
    }
}
