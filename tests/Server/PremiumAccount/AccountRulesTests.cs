/*
 * Checks the arithmetic of premium accounts without a server: what a change of tier costs, when a
 * term ends and which levels a tier covers. Every moment is given in seconds counted from the
 * constant Now, so no clock is involved and the edges can be tested to the second.
 */
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Server.Features.PremiumAccount;

namespace Halvorn.Tests.Server.PremiumAccount;

public sealed class AccountRulesTests
{
    private const long Now = 1_800_000_000, Day = 86400;

    private static readonly PremiumTier Old = new("old", 1, 50, 500, []);

    /// <summary>
    /// A week at 120 is 840; a newcomer gets 10 percent off (756), the holder of a tier 20 percent
    /// (672). An old day counts for 5, so 3 days bring 672 down to 657. 140 days are worth 700,
    /// which leaves a price of 1 and loses 28. 154 days leave 98, enough for one day at 96, and the
    /// remaining 2 are not reported as lost.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 756, 0, 0), InlineData("new", 3, 672, 0, 0), InlineData("old", 3, 657, 0, 0)]
    [InlineData("old", 140, 1, 0, 28)]
    // 760 is 88 more than a week costs, and that is less than a day.
    [InlineData("old", 152, 1, 0, 88), InlineData("old", 154, 1, 1, 0), InlineData("old", 174, 1, 2, 0)]
    public void What_is_left_of_a_tier_counts_towards_another_one(string? tier, int daysLeft, int price, int extraDays, int lost)
    {
        var wanted = new PremiumTier("new", 5, 120, 900, [new(7, 10, 20, 3, "voucher")]);
        // The 5 seconds on top are not a whole day and must not be credited as one.
        var account = new AccountTerm(tier, tier is null ? null : Now + daysLeft * Day + 5, null);
        var offer = AccountOffer.For(account, tier == "old" ? Old : wanted, wanted, wanted.ExtendOption[0], byVoucher: false, Now);
        Assert.Equal(new AccountOffer(price, extraDays, lost, tier is not null), offer);
    }

    [Fact]
    public void A_price_that_rounds_to_nothing_gives_no_days()
    {
        // Half off a daily price of 1 rounds to 0, which must not become a divisor or give endless
        // days.
        var cheap = new PremiumTier("new", 1, 1, 0, [new(3, 0, 50, 0, "")]);
        Assert.Equal(0, AccountOffer.ConvertedDays(100, cheap));
    }

    [Fact]
    public void An_account_goes_from_paid_to_its_last_chance_and_ends()
    {
        var account = new AccountTerm("old", Now, null);
        Assert.Equal((true, false), (account.IsRunning(Now), account.IsRunning(Now + 1)));
        // The last chance lasts 7200 seconds from the moment of expiry that is passed in, its
        // final second included.
        account = account.Expired(Now + 30);
        Assert.Equal((true, false), (account.IsRunning(Now + 30 + 7200), account.IsRunning(Now + 31 + 7200)));
        Assert.Equal((0, true), (account.DaysLeft(Now + 30), account.CanBeExtended));

        var extended = account.Extended("old", 3, Now + 60);
        // Time bought during the last chance counts from the purchase, not from the end of that
        // chance.
        Assert.Equal(Now + 60 + 3 * Day, extended.End);
        Assert.Equal(extended.End + 7 * Day, extended.Extended("old", 7, Now + Day).End);
        // Another tier starts afresh at the purchase, one day plus seven, because the days left
        // were already credited in the price. The same tier is added to the old end instead.
        Assert.Equal(Now + 8 * Day, extended.Extended("new", 7, Now + Day).End);
        Assert.Equal(default, account.Lapsed());
    }

    [Fact]
    public void A_tier_covers_the_levels_up_to_the_next_one()
    {
        PremiumTier silver = new("silver", 10, 0, 0, []), gold = new("gold", 20, 0, 0, []);
        var ladder = new TierLadder<PremiumTier>([gold, Old, silver], lastLevel: 30);
        // The tiers are passed in out of order on purpose: a tier ends one level below the next,
        // which only works once they are sorted by level.
        Assert.Equal([9, 19, 30], ladder.Tiers.Select(ladder.LastLevelOf));
        (string? Tier, int Level)[] accounts = [(null, 14), ("old", 14), ("gold", 14), ("gold", 25)];
        // No tier gives level 0, and "old" holds level 14 down to 9, the last level it covers.
        Assert.Equal([0, 9, 14, 25], accounts.Select(account => ladder.ActiveLevel(account.Tier, account.Level)));
        Assert.Equal((null, Old, silver), (ladder.At(0), ladder.At(9), ladder.At(10)));
        accounts = [("old", 10), (null, 9), ("gold", 30)];
        Assert.Equal([true, false, false], accounts.Select(account => ladder.IsForSale(silver, account.Level, account.Tier)));
    }
}
