using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Tests.Server.Employees;

public sealed class WagesTests
{
    private static readonly Dictionary<string, double> Numbers = new()
    {
        ["employee_discount_30_days"] = 15, ["employee_discount_90_days"] = 25, ["employee_extend_discount_7_days"] = 10,
        ["employee_extend_discount_30_days"] = 16, ["employee_extend_discount_90_days_all"] = 20,
    };

    [Theory]
    [InlineData(10, 30, false, 1, 255)]
    [InlineData(7, 7, false, 1, 44)]
    [InlineData(10, 30, true, 1, 252)]
    [InlineData(12, 90, true, 2, 864)]
    public void Long_contracts_cost_less_for_each_day(int perDay, int days, bool extends, int teams, long wage) =>
        Assert.Equal(wage, new Wages(days, extends, teams, name => Numbers[name]).Of(perDay, "employee_gardener", ActiveModifiers.None));

    [Theory]
    [InlineData("employee_zookeeper", 20)]
    [InlineData("employee_gardener", 15)]
    public void An_event_counts_for_its_profession_where_it_offers_more(string first, int percentOff)
    {
        ActiveModifiers events = new([new Discount(DiscountKind.Employees, 95), new Discount(DiscountKind.Employees, 80, "zookeeper")]);
        Assert.Equal(percentOff, new Wages(30, extends: false, teams: 1, name => Numbers[name]).PercentOffFor(first, events));
    }

    [Theory]
    [InlineData(-86400, 604800)]
    [InlineData(172800, 172800 + 604800)]
    public void More_days_begin_when_the_contract_ends_or_now(int left, int then) =>
        Assert.Equal(1000000 + then, Contract.Extended(1000000 + left, 1000000, 7));
}
