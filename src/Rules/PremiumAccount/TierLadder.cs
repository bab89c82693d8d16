namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>The tiers of the premium account from the lowest to the highest.</summary>
/// <param name="tiers">In any order.</param>
/// <param name="lastLevel">The highest that an account can reach.</param>
public sealed class TierLadder<T>(IEnumerable<T> tiers, int lastLevel) where T : class, IPremiumTier
{
    public IReadOnlyList<T> Tiers { get; } = [.. tiers.OrderBy(static tier => tier.MinLevel)];

    public T? Find(string? id) => Tiers.FirstOrDefault(tier => tier.Id == id);

    /// <summary>The one to which a level belongs: the highest that an account of that level can be.</summary>
    public T? At(int level) => Tiers.LastOrDefault(tier => tier.MinLevel <= level);

    public int LastLevelOf(T tier) => Above(tier.MinLevel) is { } next ? next.MinLevel - 1 : lastLevel;

    /// <summary>As much of an account's level as its tier covers.</summary>
    /// <param name="tier">Without one, nothing is covered.</param>
    /// <param name="level">The account's.</param>
    public int ActiveLevel(string? tier, int level) => Find(tier) is { } current ? Math.Min(level, LastLevelOf(current)) : 0;

    /// <summary>Nobody buys what he has not reached yet, or less than he has.</summary>
    /// <param name="tier">What is wanted.</param>
    /// <param name="level">The account's.</param>
    /// <param name="current">The tier that it is, if any.</param>
    public bool IsForSale(T tier, int level, string? current) => tier.MinLevel <= level && !(Find(current)?.MinLevel > tier.MinLevel);

    /// <summary>An account of the one tier has all that is promised to the other.</summary>
    public bool Covers(string? tier, string other) => Find(tier)?.MinLevel >= Find(other)?.MinLevel;

    public T? Above(int level) => Tiers.FirstOrDefault(tier => tier.MinLevel > level);
}
