using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>Actions that a player gets by themselves as soon as some conditions are met.</summary>
/// <param name="Series">Of those with the same name, one comes after the other.</param>
/// <param name="Hours">How long ago the last of its series has to be.</param>
internal sealed record Trigger(
    [property: JsonPropertyName("_id")] string Id, IReadOnlyList<Entry> Conditions, IReadOnlyList<Entry> Actions, bool Repeating,
    string? Series = null, [property: JsonIgnore] int? Hours = null);
