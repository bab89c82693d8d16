using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Rules.PremiumAccount;
using Task = Halvorn.Fennic.Progress.Tasks.Task;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Keeps the player's premium account: sells it, ends it, stamps its card and hands out its quests.</summary>
public interface IPremiumAccountManager
{
    bool IsFeatureUnlocked { get; }

    /// <summary>It is paid for, or has its last chance to be extended.</summary>
    bool IsAccountEnabled { get; }

    IPremiumAccount GetPremiumAccount();

    IPremiumAccountLevelManager GetLevelManager();

    IPremiumAccountBonusManager GetBonusManager();

    IPremiumDailyBonusManager GetDailyBonusManager();

    IReadOnlyList<IPremiumAccountStampTemplate> GetPremiumAccountStampTemplates();

    // What it costs

    /// <summary>What these days of a tier cost the player now, and what they bring.</summary>
    /// <param name="tier">The tier.</param>
    /// <param name="days">One of the tier's options.</param>
    /// <param name="useProduct">He pays with the option's voucher.</param>
    AccountOffer GetOffer(IPremiumAccountTierTemplate tier, int days, bool useProduct = false);

    /// <summary>The price for who has no voucher.</summary>
    IPrice GetBalancePriceForOption(IPremiumAccountTierTemplate tier, int days);

    /// <summary>Whole days that are paid for.</summary>
    int GetRemainingDays();

    /// <summary>What they are worth when he changes to another tier, in diamonds.</summary>
    int GetExtensionDiscount();

    /// <summary>The days of a tier that he gets for the part of it that is above the price of its longest option.</summary>
    int GetConvertedExtraDays(IPremiumAccountTierTemplate tier);

    /// <summary>Asks the player, and sells.</summary>
    void ExtendPremiumAccount(IPremiumAccountTierTemplate tier, int days, bool useProduct);

    /// <summary>For the command that has taken the price.</summary>
    void ApplyPremiumAccountExtension(IPremiumAccountTierTemplate tier, int days);

    // Stamps

    /// <summary>The stamps on the card.</summary>
    int GetExtensionCount();

    /// <summary>A card that is full by them brings a coin.</summary>
    void AddStamp(int amount);

    void RemoveStamp(int amount);

    /// <summary>Shows the card, and how new stamps land on it.</summary>
    void ShowStampNotification(int amountToAdd);

    /// <returns>None if the product isn't to be had for stamp coins.</returns>
    StampOffer? FindStampOffer(string productId);

    // Quests

    /// <summary>The server has dealt one.</summary>
    void OnNewDailyQuest(Task task);

    /// <summary>The wait for the next quest begins.</summary>
    void SetQuestTimeStamp();

    // Windows

    void ShowMainWindow();

    /// <param name="onClosed">What follows; without it, the main window.</param>
    /// <param name="voucher">The product that the player wants to redeem there, if any.</param>
    void ShowExtensionWindow(Action? onClosed = null, string? voucher = null);
}
