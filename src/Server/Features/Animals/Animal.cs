using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>An animal in an enclosure.</summary>
[Document("Animal")]
internal sealed class Animal : ParkObject
{
    public string AnimalId { get; set; } = "";
    public string? EnclosureInstanceId { get; set; }
    public Gender Gender { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>When the baby will be grown up; none for adults.</summary>
    public DateTimeOffset? AdultTime { get; set; }

    public bool AdultRewardGranted { get; set; }
    public int AdultTimeExtended { get; set; }
    public DateTimeOffset? BreedingCooldown { get; set; }
    public bool IsPositionInvalid { get; set; }
    public bool IsShiny { get; set; }
    public bool IsRehab { get; set; }
    public int Health { get; set; }
    public bool IsHealed { get; set; }

    /// <summary>When each need of a patient is due.</summary>
    public Dictionary<string, DateTimeOffset> Needs { get; set; } = [];

    [JsonIgnore] public override string TemplateId { get => AnimalId; set => AnimalId = value; }
}
