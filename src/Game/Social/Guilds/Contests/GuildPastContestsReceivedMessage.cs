/*
 * Carries the finished contests from the contest manager to its listeners, whether known or newly
 * fetched.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contests that are over.</summary>
public sealed class GuildPastContestsReceivedMessage(object sender, List<IGuildContest> pastContests) : MessageBase(sender)
{
    public List<IGuildContest> PastContests => pastContests;
}
