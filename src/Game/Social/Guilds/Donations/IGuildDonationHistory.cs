using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Who has started, given to and fetched the guild's donations, newest first.</summary>
public interface IGuildDonationHistory : ILog;
