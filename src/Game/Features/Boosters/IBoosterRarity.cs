namespace Halvorn.Fennic.Features.Boosters;

/// <summary>How much of one rarity lies in a pack.</summary>
public interface IBoosterRarity
{
    /// <summary>So many cards have it for certain.</summary>
    int FixedAmount { get; }
}
