/*
 * Keeps a player's balances by currency, where one without an entry reads as 0 and gets its entry
 * when first written.
 */
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>What a player has of each currency.</summary>
[Document("Wallet")]
internal sealed class Wallet
{
    public Dictionary<Currency, long> Balance { get; set; } = [];

    public long this[Currency currency]
    {
        get => Balance.GetValueOrDefault(currency);
        set => Balance[currency] = value;
    }
}
