using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contests that the guild takes part in.</summary>
public sealed class GuildContestReceivedMessage(object sender, List<IGuildContest> contests) : MessageBase(sender)
{
    public List<IGuildContest> Contests => contests;
}
