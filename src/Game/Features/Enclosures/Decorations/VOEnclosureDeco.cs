/*
 * Holds the data of one placed decoration: its template's id, which two properties share, and the
 * id of its enclosure.
 */
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>A decoration inside an enclosure.</summary>
public sealed class VOEnclosureDeco : VOParkObject
{
    public string enclosure_deco_id { get; set; } = "";

    public string? EnclosureInstanceId { get; set; }

    public override string TemplateId { get => enclosure_deco_id; set => enclosure_deco_id = value; }
}
