using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Guilds.Events;

/// <summary>An event that a guild has for itself.</summary>
internal sealed record GuildEvent(
    [property: JsonPropertyName("_id")] string Id, string EventTemplateId, DateTimeOffset StartDate, DateTimeOffset EndDate,
    DateTimeOffset RemoveDate);
