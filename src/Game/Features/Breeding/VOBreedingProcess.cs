using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>A breeding, from its start until the player has seen what came of it.</summary>
public sealed record VOBreedingProcess
{
    /// <summary>When the wait is over.</summary>
    public EpochTime BreedingTime { get; set; } = null!;

    /// <summary>Where the pair lives.</summary>
    public MongoId EnclosureId { get; set; } = null!;

    public MongoId FemaleId { get; set; } = null!;

    public MongoId MaleId { get; set; } = null!;

    public bool DefaultFodderUsed { get; set; }

    /// <summary>How many portions of fine fodder they have had.</summary>
    public int UsedPremiumFodderAmount { get; set; }

    /// <summary>The percentage points that the server has given them on their way.</summary>
    public int BonusChance { get; set; }

    /// <summary>The same from failures before it.</summary>
    public int Pity { get; set; }

    [JsonIgnore]
    public bool IsOver => BreedingTime.GetRemainingSeconds() < 1;

    public bool Concerns(MongoId animalId) => FemaleId == animalId || MaleId == animalId;
}
