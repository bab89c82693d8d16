using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Search;

/// <summary>Shows guilds to those who look for one.</summary>
internal sealed class GuildSearch : IFeature
{
    private const int MostOnAPage = 50;

    /// <param name="player">Who looks.</param>
    /// <param name="guildName">A part of it.</param>
    /// <param name="languageCode">What is spoken there.</param>
    /// <param name="sortXp">1 from the weakest up, -1 from the strongest down, 0 for no matter.</param>
    /// <param name="sortMembers">The same for its free places.</param>
    /// <param name="showFull">Also those without a free place.</param>
    /// <param name="showNotSearching">Also those that look for nobody.</param>
    /// <param name="startIndex">How many are on the pages before.</param>
    /// <param name="count">How many are on a page.</param>
    [Call("guild")]
    public IEnumerable<object> GetGuildSuggestionsAdvanced(
        Player player, [MaxLength(GuildTexts.LongestName)] string guildName, string languageCode, [Range(-1, 1)] int sortXp,
        [Range(-1, 1)] int sortMembers, bool showFull, bool showNotSearching, int startIndex, [Range(0, MostOnAPage)] int count) =>
        player.Documents.ListingsOf<Guild>()
            .Search(guildName, languageCode, sortXp, sortMembers, showFull, showNotSearching, startIndex, count)
            .Select(id => player.Documents.Read<Guild>(id)).Select(guild => new
            {
                _id = guild.Id, guild.Name, guild.MaxMembers, CurrentMembers = guild.Members.Count, guild.LanguageCode, guild.Created,
                CurrentLevel = guild.Level, guild.Searching,
            });

    [Call("guild")]
    public object GetGuildInfo(Player player, string guildId) =>
        Guilds.Find(player.Documents, guildId) is not { } guild ? throw Guilds.No(GuildAnswer.GuildNotFound) : new
        {
            _id = guild.Id, guild.Name, guild.MaxMembers, CurrentMembers = guild.Members.Count, guild.LanguageCode, guild.Created,
            CurrentLevel = guild.Level, guild.ParticipatedContests, Desc = guild.Description, LeadName = guild.Lead?.Name, guild.Emblem,
            guild.Searching,
        };
}
