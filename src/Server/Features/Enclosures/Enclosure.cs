/*
 * Holds the state of one enclosure in a park: its template, room, shape, floor and timers.
 * EnclosureKind fills it when it is placed, and EnclosureExtensions later changes shape, anchor
 * and room together. While CompletionTime is set, the code that extends it, furnishes it or lays
 * its floor refuses to work on it.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Construction;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>A home for animals.</summary>
[Document("Enclosure")]
internal sealed class Enclosure : ParkObject, IConstruction, IReached
{
    public string EnclosureId { get; set; } = "";
    public int Space { get; set; }
    /// <summary>
    /// Blocks added less blocks removed; DecoSpace is worked out from this count, so the two must
    /// change together.
    /// </summary>
    public int Extensions { get; set; }
    [JsonPropertyName("DecoSpace")] public int DecoSpace { get; set; }
    [JsonPropertyName("EnclosureObjectSpace")] public int ObjectSpace { get; set; }

    /// <summary>Its shape as the client packs it; none for the shape that it is sold in.</summary>
    public string? Cells { get; set; }

    public DateTimeOffset? CompletionTime { get; set; }
    public DateTimeOffset? FoodTime { get; set; }
    public DateTimeOffset? CareTime { get; set; }
    public DateTimeOffset? PlayTime { get; set; }
    public bool ConnectedToEntrance { get; set; }
    public string? Ground { get; set; }

    /// <summary>
    /// Passes through to EnclosureId, so that shared code can use the template id without the same
    /// value being serialised twice.
    /// </summary>
    [JsonIgnore] public override string TemplateId { get => EnclosureId; set => EnclosureId = value; }
}
