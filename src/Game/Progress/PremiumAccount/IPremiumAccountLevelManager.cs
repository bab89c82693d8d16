namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Counts the experience of the premium account, and lets it reach new levels by it.</summary>
public interface IPremiumAccountLevelManager
{
    void GrantXp(int xp);
}
