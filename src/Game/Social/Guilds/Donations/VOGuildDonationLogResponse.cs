using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>One page of what has happened with the guild's donations.</summary>
public sealed class VOGuildDonationLogResponse : ILogResponse<VOGuildDonationLogEntry>
{
    public List<VOGuildDonationLogEntry> Logs { get; set; } = [];
    public int Page { get; set; }
}
