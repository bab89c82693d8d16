using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Events;

/// <summary>An event that the guild has for itself.</summary>
public sealed class VOGuildEvent
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public EpochTime? StartDate { get; set; }
    public EpochTime? EndDate { get; set; }

    /// <summary>Until then its prizes can be taken.</summary>
    public EpochTime? RemoveDate { get; set; }

    /// <summary>What happens in it.</summary>
    public MongoId EventTemplateId { get; set; } = new();
}
