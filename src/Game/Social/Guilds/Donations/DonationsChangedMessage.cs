using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>The guild's donations are known as they are now.</summary>
public sealed class DonationsChangedMessage(object sender) : MessageBase(sender);
