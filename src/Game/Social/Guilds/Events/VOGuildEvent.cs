using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Events;

/// <summary>An event that the guild has for itself.</summary>
public sealed class VOGuildEvent
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("start_date")] public EpochTime? StartDate { get; set; }
    [JsonProperty("end_date")] public EpochTime? EndDate { get; set; }

    /// <summary>Until then its prizes can be taken.</summary>
    [JsonProperty("remove_date")] public EpochTime? RemoveDate { get; set; }

    /// <summary>What happens in it.</summary>
    [JsonProperty("event_template_id")] public MongoId EventTemplateId { get; set; } = new();
}
