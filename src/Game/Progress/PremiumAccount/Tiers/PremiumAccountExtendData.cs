/*
 * Holds one length of time for which a tier is sold, with its discounts, its stamps and the
 * voucher's product id.
 */
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <inheritdoc cref="IPremiumOption"/>
public sealed class PremiumAccountExtendData : IPremiumOption
{
    public int Days { get; set; }
    public int Discount { get; set; }
    public int ExtensionDiscount { get; set; }
    public int Stamps { get; set; }
    public string ProductId { get; set; } = "";
}
