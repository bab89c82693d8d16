using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Guilds.Donations;

namespace Halvorn.Tests.Game.Guilds;

public sealed class DonationBudgetTests
{
    /// <summary>Of 1000 coins at 100 coins a diamond.</summary>
    [Theory]
    [InlineData(100, 300, 7, 300, 7), InlineData(100, 950, 0, 1000, 0), InlineData(150, 0, 6, 67, 6), InlineData(150, 300, 0, 667, 3)]
    public void Coins_and_diamonds_together_are_never_more_than_is_needed(
        int percent, int coins, int diamonds, long mostCoins, long mostDiamonds)
    {
        var budget = new DonationBudget(new(1000, 0, false), Currency.Default, percent, 100);
        Assert.Equal((mostCoins, mostDiamonds), (budget.MostCoins(diamonds), budget.MostDiamonds(coins)));
    }

    [Fact]
    public void Where_diamonds_are_collected_they_count_as_such()
    {
        var budget = new DonationBudget(new(1000, 900, false), Currency.Premium, 150, 100);
        Assert.Equal((67, 67, 100), (budget.MostDiamonds(0), budget.Given(0, 67), budget.Counted(67)));
    }
}
