namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>One of the kinds of premium account that are sold. Each covers the account's levels up to the next one.</summary>
public interface IPremiumTier
{
    string Id { get; }

    /// <summary>The account's level from which it is sold.</summary>
    int MinLevel { get; }

    /// <summary>In diamonds.</summary>
    int PricePerDay { get; }

    /// <summary>What a whole day that is left counts towards another tier, in hundredths of a diamond.</summary>
    int DiscountPerDay { get; }

    IReadOnlyList<IPremiumOption> Options { get; }
}
