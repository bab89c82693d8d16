using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOGuildEmblemPartTemplate : IGuildEmblemPart
{
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("part_type")] public EmblemPartType PartType { get; set; }

    [JsonIgnore] public string BgName => $"{Name}_bg";
}
