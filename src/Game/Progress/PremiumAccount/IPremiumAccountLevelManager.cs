using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>
/// Counts the experience of the premium account, and lets it reach new levels by it. Its levels are divided among the tiers: a tier can be
/// bought from its first level on, and covers them up to the next tier.
/// </summary>
public interface IPremiumAccountLevelManager
{
    /// <summary>From the lowest to the highest.</summary>
    IReadOnlyList<IPremiumAccountTierTemplate> GetTierTemplates();

    IReadOnlyList<VOLevelTemplate> GetLevelTemplates();

    VOLevelTemplate? GetLevelTemplateByLevel(int level);

    int GetMaxLevel();

    /// <summary>As much of the account's level as its tier covers; 0 without a tier.</summary>
    int GetActiveLevel();

    /// <summary>What the player has paid for, if anything.</summary>
    IPremiumAccountTierTemplate? GetCurrentTier();

    IPremiumAccountTierTemplate? GetTierTemplateById(string? id);

    /// <summary>The tier to which a level belongs.</summary>
    IPremiumAccountTierTemplate? GetTierTemplateByLevel(int level);

    /// <summary>The lowest tier that begins above a level.</summary>
    IPremiumAccountTierTemplate? GetNextTier(int level);

    /// <summary>The best one that the player can buy.</summary>
    IPremiumAccountTierTemplate? GetHighestPossibleTier();

    int GetMaxLevelOfTier(IPremiumAccountTierTemplate tier);

    /// <summary>The player's tier has nothing of what this level brings.</summary>
    bool IsBeyondTier(int level);

    /// <summary>What is promised to a tier is open to the player's account.</summary>
    bool Covers(string tierId);

    bool IsTierReached(string id);

    /// <summary>The place of a tier, from 0 for the lowest; -1 for none.</summary>
    int GetOrderForTemplate(IPremiumAccountTierTemplate? tier);

    /// <inheritdoc cref="GetOrderForTemplate"/>
    int GetOrderForLevel(int level);

    void GrantXp(long xp);

    /// <summary>Offers the next level for diamonds, if there is one.</summary>
    void BuyLevelUp();

    /// <summary>Shows all levels and what they bring.</summary>
    void ShowOverviewWindow();
}
