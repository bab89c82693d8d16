using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>The player has founded a guild.</summary>
public sealed class GuildCreatedMessage(object sender, IGuild guild) : MessageBase(sender)
{
    public IGuild Guild => guild;
}
