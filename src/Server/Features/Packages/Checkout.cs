/*
 * Books a payment once per transaction id and turns it into something the player can take. Book
 * checks the transaction, the package and MayHave before it records anything, and then calls
 * Deliver. A season pass is opened at once and only told as news, while other packages wait in
 * Purchases.Pending for PendingPayments.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.PiggyBank;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Decides whether a player may have what he has paid for, and puts it where he can take it.</summary>
internal sealed class Checkout(
    PaymentTemplates templates, UnlockedPackages unlocked, PiggyBanks piggyBanks, SeasonTiers seasonTiers) : IFeature
{
    private const int LongestTransaction = 100;

    public object Book(Player player, PaymentServer.Paid paid)
    {
        // Repeats are recognised by this id, so null, an empty one or one of 101 characters is
        // refused.
        if (paid.TransactionId is not { Length: > 0 and <= LongestTransaction } transaction) return Refused("no_transaction");
        var purchases = player.Get<Purchases>();
        // The game asks again when it has missed the answer.
        if (purchases.Transactions.Contains(transaction)) return new { Result = true };
        if (templates.Packages.FirstOrDefault(package => package.PackageId == paid.Package) is not { } package)
            return Refused("unknown_package");
        if (!MayHave(player, package)) return Refused("not_for_this_player");

        // Recorded only after the checks, so a refused payment can be sent again under the same
        // id.
        purchases.Transactions.Add(transaction);
        // The count goes up by one, from 0 if there was none, and MayHave reads it with the time
        // at the next purchase.
        purchases.Packages[package.PackageId] = new((purchases.Packages.GetValueOrDefault(package.PackageId)?.Amount ?? 0) + 1, player.Now);
        Deliver(player, package);
        return new { Result = true };
    }

    private bool MayHave(Player player, Package package)
    {
        var bought = player.Get<Purchases>().Packages.GetValueOrDefault(package.PackageId);
        // A package never bought asks NextTime with 0 and 0. If that gives null, the package is
        // refused, whatever its category.
        return (!package.Temporary || unlocked.Has(player, package))
            && package.Terms.NextTime(bought?.Amount ?? 0, bought?.Last.ToUnixTimeSeconds() ?? 0) is { } time
            && player.HasCome(DateTimeOffset.FromUnixTimeSeconds(time))
            && package.Category switch
            {
                "piggybank" => PiggyBanks.IsFilled(player),
                "seasonpasspremium" or "seasonpassvip" => seasonTiers.MayHave(player, TierOf(package)),
                _ => true,
            };
    }

    private void Deliver(Player player, Package package)
    {
        var purchases = player.Get<Purchases>();
        // Taking the present also marks it as received, so each branch below has to put it into a
        // payment or it is lost.
        var present = TakeFirstPaymentItem(player);
        switch (package.Category)
        {
            case "seasonpasspremium" or "seasonpassvip":
                seasonTiers.Open(player, TierOf(package));
                // Amount 0 and no rewards, because the tier is already open and there is nothing
                // left to fetch.
                purchases.News.Add(new(ObjectId.New(), package.PackageId, 0, true, [], []));
                // Nobody takes a row of the season, so the present comes by itself.
                if (present is not null)
                    purchases.Pending.Add(new(ObjectId.New(), templates.FirstPaymentItem!.Value.Id, 0, true, [present], []));
                return;
            case "piggybank":
                piggyBanks.Hold(player);
                break;
        }
        purchases.Pending.Add(new(
            ObjectId.New(), package.PackageId, package.Amount, true, present is null ? [] : [present], package.PaymentItems?.Items ?? []));
    }

    /// <returns>None if the player has had it.</returns>
    private PaymentItem? TakeFirstPaymentItem(Player player)
    {
        var statistics = player.Get<PlayerStatistics>();
        // Either counter is enough to withhold the present: the one for this id or the old one for
        // all.
        if (templates.FirstPaymentItem is not var (id, item)
            || statistics[StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_DYNAMIC + id] > 0
            || statistics[StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_OLD] > 0) return null;
        statistics.Raise(Tallies.FirstPaymentItemReceived(id));
        return item;
    }

    /// <summary>
    /// "seasonpassvip" gives "vip". A category shorter than "seasonpass" would throw, so the
    /// callers match the category first.
    /// </summary>
    private static string TierOf(Package package) => package.Category["seasonpass".Length..];

    private static object Refused(string reason) => new { Result = false, ErrorCode = reason };
}
