using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.ShellGame;

namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>The shells of one week.</summary>
/// <param name="OpenCycleDuration">Seconds of each of its cycles.</param>
internal sealed record ShellGame(
    [property: JsonPropertyName("_id")] string Id, DateTimeOffset StartDate, int OpenCycleDuration, IReadOnlyList<Shell> Shells)
{
    [JsonIgnore] public ShellCycles Cycles => new(StartDate.ToUnixTimeSeconds(), OpenCycleDuration);
}
