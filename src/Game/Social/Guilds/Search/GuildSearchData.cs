/*
 * Holds the criteria of a search as a record, so that the window can tell by value whether the
 * player has changed anything since the last search.
 */
namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>What the player looks for in a guild.</summary>
public sealed record GuildSearchData
{
    /// <summary>A part of the name.</summary>
    public string? SearchText { get; set; }

    public GuildSearchButtonState SortXpState { get; set; }
    public GuildSearchButtonState SortFreeSlotsState { get; set; }
    public bool ShowFull { get; set; }
    public bool ShowNonSearching { get; set; }
    public string? LanguageCode { get; set; }

    /// <summary>
    /// Every property has to be listed: one left out would keep both searches unequal, and the
    /// search button would go on shaking.
    /// </summary>
    public void Copy(GuildSearchData other) =>
        (SearchText, SortXpState, SortFreeSlotsState, ShowFull, ShowNonSearching, LanguageCode) =
        (other.SearchText, other.SortXpState, other.SortFreeSlotsState, other.ShowFull, other.ShowNonSearching, other.LanguageCode);
}
