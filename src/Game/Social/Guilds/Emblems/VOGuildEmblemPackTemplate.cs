using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Pictures for emblems that a guild gets together.</summary>
public sealed class VOGuildEmblemPackTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public List<VOGuildEmblemPartTemplate> Parts { get; set; } = [];
}
