using Halvorn.Fennic.Rules.Bank;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds.Donations;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>
/// Reckons with what a member may choose for a donation. Where the guild collects coins, he can also give diamonds, which are changed
/// first.
/// </summary>
/// <param name="Goal">The donation.</param>
/// <param name="Currency">What it collects.</param>
/// <param name="Percent">What each donation counts at the moment.</param>
/// <param name="Rate">The coins for a diamond.</param>
public sealed record DonationBudget(DonationGoal Goal, Currency Currency, int Percent, double Rate)
{
    /// <summary>How many coins he may choose beside these diamonds.</summary>
    public long MostCoins(int diamonds) => RoomBeside(WorthOf(diamonds));

    /// <summary>How many diamonds he may choose beside these coins. It is never more than is needed.</summary>
    public long MostDiamonds(int coins) =>
        Currency == Currency.Premium ? RoomBeside(0) : (long)(RoomBeside(coins) / Math.Max(1, Rate));

    /// <summary>What he gives in all, in the currency that is collected.</summary>
    public long Given(int coins, int diamonds) => coins + WorthOf(diamonds);

    /// <summary>What that counts for the guild.</summary>
    public long Counted(long given) => PercentUtil.GetPercent(given, Percent);

    private long WorthOf(int diamonds) => Currency == Currency.Premium ? diamonds : DiamondExchange.CoinsFor(diamonds, Rate);

    private long RoomBeside(long given) => (Goal with { Donated = Goal.Donated + Counted(given) }).Room(Percent);
}
