using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOEmblemPartInfo : IEmblemPartInfo
{
    /// <summary>Where its mask is dark.</summary>
    [JsonProperty("primary_colour")] public VOColour PrimaryColour { get; set; } = new();

    /// <summary>Where its mask is light.</summary>
    [JsonProperty("secondary_colour")] public VOColour SecondaryColour { get; set; } = new();

    [JsonProperty("emblem_id")] public string EmblemId { get; set; } = "";

    IColour IEmblemPartInfo.PrimaryColour => PrimaryColour;
    IColour IEmblemPartInfo.SecondaryColour => SecondaryColour;

    public VOEmblemPartInfo Clone() =>
        new() { PrimaryColour = PrimaryColour.Clone(), SecondaryColour = SecondaryColour.Clone(), EmblemId = EmblemId };
}
