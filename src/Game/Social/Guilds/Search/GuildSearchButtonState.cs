namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>How a search sorts.</summary>
public enum GuildSearchButtonState
{
    Descending = -1,
    Off = 0,
    Ascending = 1,
}
