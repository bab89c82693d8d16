using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Needs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A trough, a toy, a bath or a shelter in an enclosure.</summary>
public sealed class VOEnclosureObject : VOParkObject, ICharged
{
    public string enclosure_object_id { get; set; } = "";

    [JsonProperty("enclosure_instance_id")]
    public string? EnclosureInstanceId { get; set; }

    /// <summary>How often it can still be used.</summary>
    public int Charges { get; set; }

    /// <summary>Experience that lies there for the player.</summary>
    public int Xp { get; set; }

    /// <summary>What it makes of the experience for a need. The better the food in a trough, the higher.</summary>
    [JsonProperty("xp_factor")]
    public int XpFactor { get; set; } = 1;

    public override string TemplateId { get => enclosure_object_id; set => enclosure_object_id = value; }
}
