using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>A line about what a member has given.</summary>
/// <param name="CurrencyName">As the server writes it.</param>
public record GuildDonationHistoryDonatedLogEntryData(
    string MemberId, int DonatedAmount, string CurrencyName, string Username, string Message)
{
    public Currency Currency => Enum.Parse<Currency>(CurrencyName, ignoreCase: true);
}
