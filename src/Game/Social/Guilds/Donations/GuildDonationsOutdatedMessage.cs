using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Something has happened to the guild's donations. Whoever shows them asks anew.</summary>
public sealed class GuildDonationsOutdatedMessage(object sender) : MessageBase(sender);
