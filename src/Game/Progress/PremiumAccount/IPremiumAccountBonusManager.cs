namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Knows the bonuses of the premium account's levels. What they do to a number is asked of the ModifierProvider.</summary>
public interface IPremiumAccountBonusManager
{
    /// <summary>Until the account has called this, there are no bonuses.</summary>
    void SetTemplates(IReadOnlyList<VOPremiumAccountBonusTemplate> bonusTemplates, IPremiumStanding standing);

    /// <summary>Of equal bonuses only the one of the highest level.</summary>
    List<IPremiumAccountBonus> GetAllBoniUpToLevel(int level);

    /// <summary>None without a running account.</summary>
    List<IPremiumAccountBonus> GetActiveBoni();

    List<IPremiumAccountBonus> GetAllBoniUpToCurrentLevel();

    List<IPremiumAccountBonus> GetBonusesForLevelOnly(int level);

    List<IPremiumAccountBonus> GetBonusOfTier(string tierId);

    /// <summary>The account's level that brings it.</summary>
    int GetNeededLevel(IPremiumAccountBonus bonus);

    /// <summary>Only those for the park on screen.</summary>
    List<IPremiumAccountBonus> GetAllParkBoniUpToLevel(int level);

    List<IPremiumAccountBonus> GetAllParkBoniUpToCurrentLevel();

    /// <summary>The active ones of a class, for the park on screen.</summary>
    IEnumerable<T> GetActiveBoniOfType<T>() where T : IPremiumAccountBonus;
}
