namespace Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;

/// <summary>Hands out the presents that the premium account brings each day.</summary>
public interface IPremiumDailyBonusManager
{
    /// <summary>What the account brings each day in the park on screen.</summary>
    IReadOnlyList<DailyActionBonus> GetActiveDailyBoni();

    /// <summary>What an account of that level would bring.</summary>
    IReadOnlyList<DailyActionBonus> GetDailyBoniForLevel(int level);

    /// <summary>What still waits today.</summary>
    IReadOnlyList<DailyActionBonus> GetCollectibleRewards();

    /// <summary>Does nothing if nothing waits.</summary>
    void CollectAll();

    void ShowCollectNotification();
}
