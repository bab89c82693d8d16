namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>Another place in the nursery. It can be had a little early, for more.</summary>
/// <param name="level">The player's level from which it has its usual price.</param>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class SlotSale(int level, Func<string, double> constants)
{
    public bool IsOpenAt(int playerLevel) => playerLevel >= level - constants("breeding_slot_unlock_level_range");

    public long PriceAt(int playerLevel, long usual) =>
        usual + Math.Max(0, level - playerLevel) * (int)constants("breeding_slot_level_difference_factor");
}
