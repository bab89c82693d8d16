using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Guilds.Contests;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <inheritdoc/>
internal sealed record ContestBand(int MinRank, int MaxRank, [property: JsonPropertyName("xp")] int GuildXp, int PartsPercent) : IRankBand;
