namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>A pair in the nursery, from the start until the player has seen what came of it.</summary>
internal sealed record BreedingProcess
{
    /// <summary>None for pairs of older games.</summary>
    public DateTimeOffset? Begun { get; set; }

    /// <summary>When the wait is over.</summary>
    public DateTimeOffset BreedingTime { get; set; }

    public string EnclosureId { get; set; } = "";
    public string FemaleId { get; set; } = "";
    public string MaleId { get; set; } = "";
    public bool DefaultFodderUsed { get; set; }
    public int UsedPremiumFodderAmount { get; set; }

    /// <summary>The percentage points that it was given on its way.</summary>
    public int BonusChance { get; set; }

    /// <summary>The same from failures before it.</summary>
    public int Pity { get; set; }
}
