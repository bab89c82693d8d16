using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>A newborn in the warehouse.</summary>
public sealed class BreedingBabyData
{
    /// <summary>The stack that it shares with its like.</summary>
    public MongoId ProductId { get; set; } = null!;

    /// <summary>Its species and colour.</summary>
    public string ProductTemplateId { get; set; } = "";

    public int Level { get; set; }

    public bool IsShiny { get; set; }
}
