using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Rankings;

/// <summary>Ranks all guilds by their experience.</summary>
internal sealed class GuildRankings(Guilds guilds) : IFeature
{
    private const int MostOnAPage = 50;

    /// <param name="player">Who asks.</param>
    /// <param name="startRank">1 is the best.</param>
    /// <param name="numEntries">How many are on a page.</param>
    [Call("guild")]
    public IEnumerable<object> GetGlobalGuildRankingPage(Player player, [Range(1, int.MaxValue)] int startRank, [Range(1, MostOnAPage)] int numEntries) =>
        player.Documents.ListingsOf<Guild>().Ranking(startRank, numEntries).Select(id => player.Documents.Read<Guild>(id))
            .Select((guild, place) => new
            {
                _id = guild.Id, guild.Name, guild.LanguageCode, CurrentLevel = guild.Level, Rank = startRank + place,
            });

    /// <summary>The page that his own guild is on.</summary>
    [Call("guild")]
    public IEnumerable<object> GetGlobalGuildRankingPageForUser(Player player, [Range(1, MostOnAPage)] int numEntries)
    {
        var rank = player.Documents.ListingsOf<Guild>().RankOf(guilds.Enter(player, GuildDeed.Look).Guild.Id) ?? 1;
        return GetGlobalGuildRankingPage(player, (rank - 1) / numEntries * numEntries + 1, numEntries);
    }
}
