namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>What the bonuses need to know of the player's premium account.</summary>
public interface IPremiumStanding
{
    /// <summary>It is paid for and has not run out.</summary>
    bool IsAccountEnabled { get; }

    int CurrentLevel { get; }

    /// <summary>As much of the current level as the tier that he pays for covers.</summary>
    int GetActiveLevel();

    int GetMaxLevelOfTier(string tierId);
}
