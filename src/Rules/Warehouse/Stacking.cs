using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Warehouse;

/// <summary>How the stacks of the warehouse grow and shrink, and who shares one.</summary>
public static class Stacking
{
    /// <param name="stack">Where they go.</param>
    /// <param name="amount">How many pieces.</param>
    /// <param name="earnsExperience">Whether placing them brings experience; not for what comes back from a park.</param>
    public static void Add(IStack stack, int amount, bool earnsExperience)
    {
        stack.Count += amount;
        if (earnsExperience) stack.XpCount += amount;
    }

    /// <param name="stack">Where they come from.</param>
    /// <param name="amount">How many pieces.</param>
    /// <param name="used">Whether they are placed or paid with; sold and converted ones leave the experience to the others.</param>
    public static void Take(IStack stack, int amount, bool used)
    {
        stack.Count -= amount;
        stack.XpCount = used ? Math.Max(0, stack.XpCount - amount) : Math.Min(stack.XpCount, stack.Count);
    }

    /// <summary>How many of some pieces still bring experience when they are used.</summary>
    public static int Earning(IStack stack, int amount) => Math.Min(stack.XpCount, amount);

    /// <summary>The stack of plain pieces stays when it is empty, for it also remembers what was bought and unlocked.</summary>
    public static bool IsGone(IStack stack, bool hasInfo) => stack.Count == 0 && hasInfo;

    /// <summary>Among the healed, it no longer matters how ill each one was.</summary>
    public static bool AreAlike(IStoredAnimal one, IStoredAnimal other) =>
        one.IsBaby == other.IsBaby && one.Level == other.Level && one.AdultTimeLeft == other.AdultTimeLeft
        && one.AdultTimeExtended == other.AdultTimeExtended
        && one.BreedingCooldownLeft == other.BreedingCooldownLeft && one.IsRehab == other.IsRehab && one.IsShiny == other.IsShiny
        && one.IsHealed == other.IsHealed && (one.IsHealed || one.Health == other.Health);

    /// <summary>Those that wait to be healed belong to the rehab park, and no others do.</summary>
    /// <param name="animal">None for a plain one.</param>
    /// <param name="park">Where the player is.</param>
    public static bool BelongsTo(IStoredAnimal? animal, ParkType park) =>
        animal is { IsRehab: true, IsHealed: false } == (park == ParkType.Rehab);
}
