using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOGuildEmblemPartTemplate : IGuildEmblemPart
{
    public string Name { get; set; } = "";
    public EmblemPartType PartType { get; set; }

    [JsonIgnore] public string BgName => $"{Name}_bg";
}
