using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>A page of the guilds that were looked for.</summary>
public sealed class GuildSuggestionsReceivedMessage(object sender, List<GuildSuggestionResult> guilds) : MessageBase(sender)
{
    public List<GuildSuggestionResult> Guilds => guilds;
}
