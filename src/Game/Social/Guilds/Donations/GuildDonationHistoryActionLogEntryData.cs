namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>A line about a donation that a lead has started or fetched.</summary>
public record GuildDonationHistoryActionLogEntryData(string MemberId, string DonationTemplateId, string Username, string Message);
