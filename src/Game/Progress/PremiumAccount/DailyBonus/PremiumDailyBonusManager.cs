/*
 * Finds the day's presents among the account's active bonuses and starts the command that takes
 * them. The account comes from a function that is asked at each use, so a replaced account is
 * noticed.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;

/// <inheritdoc cref="IPremiumDailyBonusManager"/>
public sealed class PremiumDailyBonusManager(IMessageBus bus, IPremiumAccountBonusManager bonuses, Func<VOPremiumAccount> account)
    : IPremiumDailyBonusManager
{
    public IReadOnlyList<DailyActionBonus> GetActiveDailyBoni() => [.. bonuses.GetActiveBoniOfType<DailyActionBonus>()];

    public IReadOnlyList<DailyActionBonus> GetDailyBoniForLevel(int level) =>
        [.. bonuses.GetAllBoniUpToLevel(level).OfType<DailyActionBonus>()];

    public IReadOnlyList<DailyActionBonus> GetCollectibleRewards() => account().DailyBonusCollectable ? GetActiveDailyBoni() : [];

    public void CollectAll()
    {
        // The pattern needs at least one present. The command clears the account's flag, so a
        // second call finds an empty list and sends nothing.
        if (GetCollectibleRewards() is [_, ..] rewards) new CollectPremiumDailyBonusCommand(account(), rewards).Execute();
    }

    /// <summary>
    /// With nothing to collect, the popup gets no redeem button, but still opens and shows the
    /// missed presents.
    /// </summary>
    public void ShowCollectNotification() => bus.Show(new ShowPopupMessage(
        this, typeof(CollectPremiumDailyBonusNotification),
        GetCollectibleRewards().Count == 0 ? null
            : [new(Loca.Get("button_redeem_rewards"), static popup => ((CollectPremiumDailyBonusNotification)popup).CollectAll())],
        new StandardNotificationData(false)));
}
