using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds.History;

/// <summary>Shows members the history of their guild, into which <see cref="GuildSender.Note"/> writes.</summary>
internal sealed class GuildHistories(Guilds guilds) : IFeature
{
    private const int MostOnAPage = 50;

    /// <param name="player">Who reads.</param>
    /// <param name="guildID">His guild.</param>
    /// <param name="filters">The types that are wanted; none for all.</param>
    /// <param name="timestamp">In milliseconds. Older entries are wanted.</param>
    /// <param name="count">How many are on a page.</param>
    [Call("guild")]
    public object GetGuildHistory(
        Player player, string guildID, List<string>? filters, [Range(0, Journal.EndOfTime)] long timestamp, [Range(1, MostOnAPage)] int count)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildID);
        var before = DateTimeOffset.FromUnixTimeMilliseconds(timestamp);
        return new
        {
            Logs = sender.Get<Journal>().Before(before, count, filters)
                .Select(entry => new { _id = entry.Id, GuildId = sender.Guild.Id, entry.Type, entry.Created, entry.Params }),
            Page = 0,
        };
    }
}
