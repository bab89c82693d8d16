namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Keeps the player's premium account.</summary>
public interface IPremiumAccountManager
{
    /// <summary>It runs now.</summary>
    bool IsAccountEnabled { get; }

    IPremiumAccountLevelManager GetLevelManager();

    /// <summary>A card that is full by them brings its reward.</summary>
    void AddStamp(int amount);

    /// <summary>The wait for the next quest begins.</summary>
    void SetQuestTimeStamp();

    IPremiumAccount GetPremiumAccount();

    /// <summary>Offers more time.</summary>
    /// <param name="onClosed">What comes afterwards; the account's own window unless it is said.</param>
    void ShowExtensionWindow(Action? onClosed = null);
}
