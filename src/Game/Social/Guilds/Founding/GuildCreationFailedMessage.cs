using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>The server has refused to found the player's guild.</summary>
public sealed class GuildCreationFailedMessage(object sender, string reason) : MessageBase(sender)
{
    public string Reason => reason;
}
