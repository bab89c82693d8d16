using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>What some days of a tier cost a player, and what they bring him. What is left of another tier counts towards it.</summary>
/// <param name="Diamonds">For who has no voucher.</param>
/// <param name="ExtraDays">What was left was worth more than the longest option, and the rest becomes days.</param>
/// <param name="LostDiamonds">The part of it that counts for nothing.</param>
/// <param name="IsExtension">It brings stamps.</param>
public sealed record AccountOffer(long Diamonds, int ExtraDays, long LostDiamonds, bool IsExtension)
{
    /// <param name="account">The player's.</param>
    /// <param name="current">Its tier.</param>
    /// <param name="tier">What he wants.</param>
    /// <param name="option">For how long.</param>
    /// <param name="byVoucher">He pays with one.</param>
    /// <param name="now">In Unix seconds.</param>
    public static AccountOffer For(
        AccountTerm account, IPremiumTier? current, IPremiumTier tier, IPremiumOption option, bool byVoucher, long now)
    {
        // Nobody changes to a lower tier, so its price is the usual one.
        var credit = account.IsGivenUpFor(tier.Id) && !(current?.MinLevel > tier.MinLevel) ? Credit(account, current, now) : 0;
        var price = PriceOf(tier, option.Days, account.CanBeExtended ? option.ExtensionDiscount : option.Discount);
        var extraDays = byVoucher ? 0 : ConvertedDays(credit, tier);
        return new(
            Math.Max(1, price - credit), extraDays, byVoucher ? credit : extraDays > 0 ? 0 : Math.Max(0, credit - price),
            account.CanBeExtended);
    }

    /// <summary>What the days that are left are worth, in diamonds.</summary>
    public static int Credit(AccountTerm account, IPremiumTier? current, long now) =>
        (int)PercentUtil.GetPercent(current?.DiscountPerDay ?? 0, account.DaysLeft(now));

    /// <summary>The days of a tier for a credit that is more than its longest option costs.</summary>
    public static int ConvertedDays(int credit, IPremiumTier tier)
    {
        if (tier.Options.MaxBy(static option => option.Days) is not { } longest) return 0;
        var (rest, day) = (credit - PriceOf(tier, longest.Days, longest.ExtensionDiscount), PriceOf(tier, 1, longest.ExtensionDiscount));
        return rest > 0 && day > 0 ? (int)(rest / day) : 0;
    }

    private static long PriceOf(IPremiumTier tier, int days, int discount) =>
        PercentUtil.GetPercent((long)tier.PricePerDay * days, 100 - discount);
}
