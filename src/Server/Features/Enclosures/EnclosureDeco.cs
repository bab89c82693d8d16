/*
 * Stores one decoration and the instance id of its enclosure, by which the checks for free cells
 * and the moving of enclosures find it.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>A decoration inside an enclosure.</summary>
[Document("EnclosureDeco")]
internal sealed class EnclosureDeco : ParkObject
{
    public string EnclosureDecoId { get; set; } = "";
    public string? EnclosureInstanceId { get; set; }

    [JsonIgnore] public override string TemplateId { get => EnclosureDecoId; set => EnclosureDecoId = value; }
}
