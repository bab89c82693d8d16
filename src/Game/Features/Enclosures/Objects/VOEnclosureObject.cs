using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Needs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A trough, a toy, a bath or a shelter in an enclosure.</summary>
public sealed class VOEnclosureObject : VOParkObject, ICharged
{
    public string enclosure_object_id { get; set; } = "";

    public string? EnclosureInstanceId { get; set; }

    /// <summary>How often it can still be used.</summary>
    public int Charges { get; set; }

    /// <summary>Experience that lies there for the player.</summary>
    public int Xp { get; set; }

    /// <summary>What it makes of the experience for a need. The better the food in a trough, the higher.</summary>
    public int XpFactor { get; set; } = 1;

    /// <summary>The species for which a trough was last filled.</summary>
    [JsonProperty("charged_animal_id")]
    public string? ChargedAnimal { get; set; }

    /// <summary>Of a shelter, the running one included.</summary>
    public List<VOUpgrade>? Upgrades { get; set; }

    public int UpgradeStage { get; set; }

    string? ICharged.FilledFor { get => ChargedAnimal; set => ChargedAnimal = value; }

    public override string TemplateId { get => enclosure_object_id; set => enclosure_object_id = value; }
}
