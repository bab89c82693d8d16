namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Keeps the player's premium account.</summary>
public interface IPremiumAccountManager
{
    IPremiumAccountLevelManager GetLevelManager();

    /// <summary>A card that is full by them brings its reward.</summary>
    void AddStamp(int amount);

    /// <summary>The wait for the next quest begins.</summary>
    void SetQuestTimeStamp();

    IPremiumAccount GetPremiumAccount();
}
