using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>The board has changed on the server.</summary>
public sealed class GuildNotificationsReadyForUpdateMessage(object sender, bool pinned) : MessageBase(sender)
{
    /// <summary>What is pinned has changed, not the newest.</summary>
    public bool Pinned => pinned;
}
