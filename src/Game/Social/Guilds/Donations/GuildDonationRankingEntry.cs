/*
 * Holds what one member has given in one currency, which is kept as text until GetCurrency reads
 * it.
 */
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What a member has given.</summary>
public sealed class GuildDonationRankingEntry
{
    public string MemberId { get; set; } = "";
    public string Name { get; set; } = "";
    public string Currency { get; set; } = "";
    public int Amount { get; set; }

    /// <summary>
    /// Case doesn't matter, but an unknown name throws ArgumentException.
    /// </summary>
    public Currency GetCurrency() => Enum.Parse<Currency>(Currency, ignoreCase: true);
}
