using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>A pack of cards that a player owns.</summary>
/// <param name="Level">The player's at the time: it decides what the pack can hold.</param>
internal sealed record BoosterPack([property: JsonPropertyName("_id")] string Id, string TemplateId, int Level)
{
    /// <summary>Drawn when it is opened, once and for all.</summary>
    public List<BoosterCard> Items { get; set; } = [];

    public bool Opened => Items.Count > 0;
}
