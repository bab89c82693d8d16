using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Animals;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>An animal in a park.</summary>
[JsonConverter(typeof(VOAnimalConverter))]
public sealed class VOAnimal : VOParkObject
{
    private static readonly NeedType[] UsualNeeds = [NeedType.Care, NeedType.Food, NeedType.Play];

    private static readonly NeedType[] PatientNeeds =
        [NeedType.Care_Rehab, NeedType.Food_Rehab, NeedType.Play_Rehab, NeedType.Pet_Rehab, NeedType.Drug_Rehab, NeedType.Heal_Rehab];

    /// <summary>Its species.</summary>
    public string animal_id { get; set; } = "";

    /// <summary>The enclosure that it lives in.</summary>
    public string? EnclosureInstanceId { get; set; }

    /// <summary>When the baby comes of age. It stays until the player has let it grow up; adults have none.</summary>
    public EpochTime? AdultTime { get; set; }

    public bool AdultRewardGranted { get; set; }

    /// <summary>How often the player has paid to keep it small.</summary>
    public int AdultTimeExtended { get; set; }

    public Gender Gender { get; set; }

    /// <summary>Until then it rests after breeding.</summary>
    public EpochTime? BreedingCooldown { get; set; }

    public int Level { get; set; }

    /// <summary>Its enclosure has no free place for it, so it waits where it stands.</summary>
    public bool IsCurrentPositionInvalid { get; set; }

    /// <summary>What it waits for now. Only the game knows.</summary>
    [JsonIgnore]
    public Dictionary<NeedType, bool> ActiveNeeds { get; } = UsualNeeds.Concat(PatientNeeds).ToDictionary(need => need, _ => false);

    public AnimalRehabNeeds Needs { get; set; } = new();
    public bool IsShiny { get; set; }

    /// <summary>It is or was a patient of the Animal Hospital.</summary>
    public bool IsRehab { get; set; }

    public int Health { get; set; }

    /// <summary>Once a patient of the Animal Hospital, and well again.</summary>
    public bool IsHealed { get; set; }

    public override string TemplateId { get => animal_id; set => animal_id = value; }

    /// <summary>It has come of age, whether or not the player has let it grow up.</summary>
    public bool IsAdult => !(AdultTime?.GetRemainingSeconds() > 0);

    /// <summary>It has bred, and can't do so again yet.</summary>
    public bool IsResting => BreedingCooldown?.GetRemainingSeconds() > 0;

    public bool InEnclosure => EnclosureInstanceId is not null;

    /// <summary>Healed animals bring more, but not in the hospital itself.</summary>
    public bool IsBoosted => IsHealed && !BaseParkManager.InRehab;

    /// <summary>It waits for something that counts in the park on screen.</summary>
    public bool AnyNeedActive()
    {
        foreach (var need in BaseParkManager.InRehab ? PatientNeeds : UsualNeeds)
            if (ActiveNeeds[need]) return true;
        return false;
    }
}
