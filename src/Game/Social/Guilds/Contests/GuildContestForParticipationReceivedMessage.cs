using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contests that any guild may enter.</summary>
public sealed class GuildContestForParticipationReceivedMessage(object sender, List<IGuildContest> contests) : MessageBase(sender)
{
    public List<IGuildContest> Contests => contests;
}
