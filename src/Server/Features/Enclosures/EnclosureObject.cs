/*
 * Stores one object that stands in an enclosure, with its charges, its upgrades and the id of that
 * enclosure. Code for charging and upgrading can handle it through ICharged and IUpgraded.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Upgrades;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>A trough, a toy, a bath or a shelter in an enclosure.</summary>
[Document("EnclosureObject")]
internal sealed class EnclosureObject : ParkObject, ICharged, IUpgraded
{
    public string EnclosureObjectId { get; set; } = "";
    public string? EnclosureInstanceId { get; set; }
    public int Charges { get; set; }
    public int Xp { get; set; }
    /// <summary>
    /// Starts at 1 and returns to 1 when a move to another enclosure empties the charges.
    /// </summary>
    public int XpFactor { get; set; } = 1;
    public string? ChargedAnimalId { get; set; }
    public List<Upgrade> Upgrades { get; set; } = [];
    public int UpgradeStage { get; set; }

    /// <summary>
    /// Seen only through ICharged; the value itself lives in ChargedAnimalId.
    /// </summary>
    string? ICharged.FilledFor { get => ChargedAnimalId; set => ChargedAnimalId = value; }

    [JsonIgnore] public override string TemplateId { get => EnclosureObjectId; set => EnclosureObjectId = value; }
}
