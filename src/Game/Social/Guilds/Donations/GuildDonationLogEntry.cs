namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Who has done something with a donation.</summary>
public record GuildDonationLogEntry(string DonationId, string MemberId);
