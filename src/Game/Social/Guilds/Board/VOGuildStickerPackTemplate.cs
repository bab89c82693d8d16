using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>Stickers that a guild gets together.</summary>
public sealed class VOGuildStickerPackTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();

    /// <summary>The names of their icons.</summary>
    public List<string> Stickers { get; set; } = [];
}
