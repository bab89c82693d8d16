/*
 * Shows a player his open payments and grants one when he fetches it. Checkout puts entries into
 * Purchases; List reports News and Pending together, but FetchPayment looks only in Pending.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Keeps what a player has paid for until he has taken it, and grants it then.</summary>
internal sealed class PendingPayments(Payments payments, Rewards rewards) : IFeature
{
    [UserRecord]
    public bool HasPayedPremium(Player player) => player.Read<Purchases>().Packages.Count > 0;

    [UserRecord("payment_store_items")]
    public IReadOnlyDictionary<string, Purchases.Bought> BoughtPackages(Player player) => player.Read<Purchases>().Packages;

    /// <summary>
    /// Null when there is nothing to tell, so ParkRefresh leaves the key out of its answer.
    /// </summary>
    [Refresh("pending_payments")]
    public IReadOnlyList<PendingPayment>? List(Player player)
    {
        var purchases = player.Get<Purchases>();
        if (purchases.Pending.Count + purchases.News.Count == 0) return null;
        IReadOnlyList<PendingPayment> all = [.. purchases.News, .. purchases.Pending];
        // The list above is a copy, so the news is still in the answer after this.
        purchases.News.Clear();
        return all;
    }

    /// <param name="choice">Which of the lists he takes, if there are several.</param>
    [Command]
    public void FetchPayment(Player player, string paymentId, int choice, JsonElement actionParams)
    {
        var pending = player.Get<Purchases>().Pending;
        var payment = pending.Find(payment => payment.Id == paymentId) ?? throw new Refusal("There is no such payment.");
        var choices = payment.PaymentItemChoices;
        // With two lists 0 and 1 pass; without lists the number is ignored.
        if (choices.Count > 0 && (choice < 0 || choice >= choices.Count)) throw new Refusal("There is no such choice.");
        // Once removed, the same id is refused at a second fetch, so nothing is granted twice.
        pending.Remove(payment);
        payments.Give(player, payment.Amount, Currency.Premium);
        IEnumerable<PaymentItem> items = [.. payment.GrantedRewards, .. choices.Count > 0 ? choices[choice] : []];
        rewards.Grant(player, items.SelectMany(item => item.Actions), actionParams);
    }
}
