namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Which parks a player has, by their templates.</summary>
[Document("OwnParks")]
internal sealed class OwnParks
{
    /// <summary>The park that he is in.</summary>
    public string Current { get; set; } = "";

    /// <summary>The ids of the parks that have been entered.</summary>
    public Dictionary<string, string> Entered { get; set; } = [];

    /// <summary>Parks that may be bought.</summary>
    public HashSet<string> Available { get; set; } = [];

    /// <summary>Parks that may be entered.</summary>
    public HashSet<string> Unlocked { get; set; } = [];
}
