/*
 * Builds the account data that the client gets from the PremiumRecord, the stamp coins in the
 * Wallet and the answer of DailyPresents, and answers a condition about extensions. Building it
 * can also change the record, because AreWaiting sets a PresentsDay that lies in the future back
 * to today.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Tells a player who logs in of his premium account.</summary>
internal sealed class PremiumRecords(DailyPresents presents) : IFeature
{
    [UserRecord]
    public object PremiumAccount(Player player)
    {
        var account = player.Get<PremiumRecord>();
        // ExtendCount carries the stamps on the card; the number of extensions goes out as
        // TimesExtended.
        return new
        {
            CurrentXp = account.Xp,
            CurrentLevel = account.Level,
            CurrentTier = account.Tier,
            account.ExpireTime,
            account.ExtendTimeLimit,
            ExtendCount = account.Stamps,
            account.NextQuestTime,
            DailyBonusCollectable = presents.AreWaiting(player),
            StampCoins = player.Get<Wallet>()[Currency.Stamp],
            account.TimesExtended,
        };
    }

    /// <summary>The game counts only those from before its login.</summary>
    [Condition(AtMost = true)]
    public bool PmaExtended(Player player) => player.Read<PremiumRecord>().TimesExtended > 0;
}
