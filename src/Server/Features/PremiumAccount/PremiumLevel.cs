using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>A level of the premium account in the table "premium".</summary>
/// <param name="NeededXp">All experience since the beginning.</param>
internal sealed record PremiumLevel([property: JsonPropertyName("_id")] string Id, int Level, long NeededXp, IReadOnlyList<Entry> Actions);
