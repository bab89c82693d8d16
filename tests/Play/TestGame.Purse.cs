/*
 * Asks the game's service locator anew at each read and keeps no copy here, so a test compares
 * values by storing the earlier one itself.
 */
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play;

/// <content>What the player reads at the top of the screen.</content>
public sealed partial class TestGame
{
    public long Coins => Balance(Currency.Default);
    public long Diamonds => Balance(Currency.Premium);
    public long Fuel => Balance(Currency.Fuel);
    /// <summary>
    /// Throws while the manager's level is still null.
    /// </summary>
    public long Popularity => Service<IPopularityManager>().PopularityLevel!.Popularity;

    public long Balance(Currency currency = Currency.Default) => Service<IBalanceProvider>().GetBalance(currency);
}
