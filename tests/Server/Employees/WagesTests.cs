/*
 * Checks what teams of employees cost for a contract and when an extended contract ends, calling
 * the rules directly without a server. Together builds the Wages from a number of days, the teams,
 * the active events and the constants in Numbers, and the tests compare the sums per currency and
 * the percentage off.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Tests.Server.Employees;

public sealed class WagesTests
{
    /// <summary>
    /// A rule that asks for a constant not listed here fails with a KeyNotFoundException.
    /// </summary>
    private static readonly Dictionary<string, double> Numbers = new()
    {
        ["employee_discount_30_days"] = 15, ["employee_discount_90_days"] = 25, ["employee_extend_discount_7_days"] = 10,
        ["employee_extend_discount_30_days"] = 16, ["employee_extend_discount_90_days_all"] = 20,
    };

    private static readonly DailyWage Gardener = new(10, Currency.Default, 3, "employee_gardener");

    /// <summary>
    /// 30 days at 10 make 300, less 15 percent 255, or less 16 percent 252 when extending. 7 days
    /// at 7 make 49, less 10 percent 44.1, which counts as 44. Two teams in one currency share one
    /// sum.
    /// </summary>
    [Theory]
    [InlineData(10, 30, false, 1, 255)]
    [InlineData(7, 7, false, 1, 44)]
    [InlineData(10, 30, true, 1, 252)]
    [InlineData(12, 90, true, 2, 864)]
    public void Long_contracts_cost_less_for_each_day(int perDay, int days, bool extends, int teams, long wage) => Assert.Equal(
        [(wage * teams, Currency.Default, extends ? 0 : 3)],
        Together(days, extends, ActiveModifiers.None, Enumerable.Repeat(Gardener with { Amount = perDay }, teams)).Sums);

    [Fact]
    public void An_event_counts_for_its_profession_where_it_offers_more()
    {
        ActiveModifiers events = new([new Discount(DiscountKind.Employees, 95), new Discount(DiscountKind.Employees, 70, "zookeeper")]);
        DailyWage keeper = new(2, Currency.Premium, 5, "employee_zookeeper");
        // A discount of 70 means paying 70 percent, so the keeper gets 30 off. For the gardener
        // the event gives just 5, and the 15 for 30 days wins.
        Assert.Equal([30, 15], [PercentOff(keeper), PercentOff(Gardener)]);

        var both = Together(90, extends: true, events, [Gardener, keeper, Gardener]);
        // Two gardeners cost 2 × 900 less 20 percent, 1440; the keeper costs 180 less 30 percent,
        // 126.
        Assert.Equal([(1440, Currency.Default, 0), (126, Currency.Premium, 0)], both.Sums);
        Assert.Equal(20, both.PercentOff);

        int PercentOff(DailyWage team) => Together(30, extends: false, events, [team]).PercentOff;
    }

    /// <summary>
    /// A contract that ended a day ago is extended from now, while one with two days left gets its
    /// seven days on top of them.
    /// </summary>
    [Theory]
    [InlineData(-86400, 604800)]
    [InlineData(172800, 172800 + 604800)]
    public void More_days_begin_when_the_contract_ends_or_now(int left, int then) =>
        Assert.Equal(1000000 + then, Contract.Extended(1000000 + left, 1000000, 7));

    private static Wages Together(int days, bool extends, ActiveModifiers modifiers, IEnumerable<DailyWage> teams) =>
        new([.. teams], days, extends, modifiers, name => Numbers[name]);
}
