using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>A kind of premium account, as players buy it.</summary>
public interface IPremiumAccountTierTemplate : IPremiumTier
{
    /// <summary>In the player's language.</summary>
    string Name { get; }

    IReadOnlyList<PremiumAccountExtendData> ExtendData { get; }
}
