using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>Gives and takes money. What a player can't pay is refused with the reason that the client shows.</summary>
internal sealed class Payments(GameConstants constants, Tables tables) : IFeature
{
    private readonly Dictionary<string, BalancePrice> options = tables.Read<Option>("constants").Where(row => row.Kind == "option")
        .ToDictionary(row => row.Name, row => (BalancePrice)Price.Parse(row.Value));

    public void Give(Player player, long amount, Currency currency = Currency.Default)
    {
        var wallet = player.Get<Wallet>();
        var cap = currency == Currency.Friend_point ? (long)constants["friend_points_cap"] : 0;
        wallet[currency] = Balances.Change(wallet[currency], amount, cap);
    }

    public void Take(Player player, Price price, long count = 1)
    {
        if (player.Get<Experience>().Level < price.MinLevel) throw new Refusal("The level is too low.", PaymentFailure.Level);
        if (price.Times(count).Any(part => part is BalancePrice { Amount: < 0 } or ProductPrice { Amount: < 0 }))
            throw new Refusal("Nobody is paid for buying.");
        switch (price)
        {
            case BalancePrice(var amount, var currency):
                var wallet = player.Get<Wallet>();
                if (wallet[currency] < amount * count) throw new Refusal($"There is not enough {currency}.", Balances.LackOf(currency));
                wallet[currency] -= amount * count;
                if (currency == Currency.Premium) player.Get<PlayerStatistics>().Raise(Tallies.PremiumSpent(amount * count));
                break;
            case ProductPrice(var product, var amount):
                if (player.Get<Stock>().CountOf(product) < amount * count)
                    throw new Refusal($"There is not enough of {product}.", PaymentFailure.MissingProducts);
                player.Get<Stock>().Use(product, (int)(amount * count));
                break;
            case CompositePrice(var prices):
                foreach (var part in prices) Take(player, part, count);
                break;
        }
    }

    /// <summary>Takes a price only if it is the one that the player has been shown.</summary>
    /// <param name="player">Who pays.</param>
    /// <param name="price">Of one piece.</param>
    /// <param name="shown">What his game has taken for all of them.</param>
    /// <param name="count">How many pieces.</param>
    public void TakeAgreed(Player player, Price price, Price shown, long count = 1)
    {
        if (!price.Times(count).SequenceEqual(shown.Times(1))) throw new Refusal("The price has changed.") { IsAboutPrice = true };
        Take(player, price, count);
    }

    /// <summary>Prices of single deeds that the client asks for by name.</summary>
    [Templates("Payment")]
    public IEnumerable<object> GetBuyOptions() =>
        options.Select(option => new { _id = option.Key, option.Value.Amount, option.Value.Currency, option.Value.MinLevel });

    public BalancePrice GetBuyOption(string name) => options[name];

    /// <returns>None if there is no such option.</returns>
    public BalancePrice? FindBuyOption(string name) => options.GetValueOrDefault(name);

    [Action]
    public void GrantBalance(Player player, long amount, Currency currency = Currency.Default, int perLevel = 0) =>
        Give(player, RewardAmounts.AtLevel(player.Get<Experience>().Level, amount, perLevel), currency);

    [Command("grantPremium"), Developer]
    public void GrantFreePremium(Player player, long amount) => Give(player, amount, Currency.Premium);

    /// <summary>Stamps travel with the premium account.</summary>
    [UserRecord]
    public Dictionary<Currency, long> Balance(Player player) =>
        player.Get<Wallet>().Balance.Where(entry => entry.Key != Currency.Stamp).ToDictionary();

    private sealed record Option(string Name, string Value, string Kind);
}
