using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>
/// What a player has won with his guild and has not got yet. Whichever member's game hears first of the end writes it for all.
/// </summary>
[Document("ContestPrizes", OthersMayWrite = true)]
internal sealed class ContestPrizes
{
    public List<Prize> Waiting { get; set; } = [];

    /// <summary>When the last one came.</summary>
    public DateTimeOffset? Changed { get; set; }

    /// <param name="ProductId">What was given in the contest.</param>
    /// <param name="Rank">The place of his guild.</param>
    /// <param name="Reward">What he gets.</param>
    internal sealed record Prize(
        [property: JsonPropertyName("_id")] string Id, string ContestId, string TemplateId, string UserId, string ProductId, int Rank,
        DateTimeOffset Created, Entry Reward);
}
