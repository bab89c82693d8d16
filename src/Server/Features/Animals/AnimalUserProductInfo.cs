using Halvorn.Fennic.Rules.Warehouse;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>An animal that is more than any other of its kind: young, tired, of a higher level, shiny or healed.</summary>
internal sealed record AnimalUserProductInfo : ProductInfo, IStoredAnimal
{
    public bool IsBaby { get; init; }
    public int Level { get; init; }
    public long AdultTimeLeft { get; init; }
    public int AdultTimeExtended { get; init; }
    public long BreedingCooldownLeft { get; init; }
    public bool IsShiny { get; init; }
    public bool IsRehab { get; init; }
    public int Health { get; init; }
    public bool IsHealed { get; init; }

    /// <summary>A baby with no time left has yet to begin growing, and is not like one that is nearly grown.</summary>
    public override bool Matches(ProductInfo other) => other is AnimalUserProductInfo animal
        && AdultTimeLeft > 0 == animal.AdultTimeLeft > 0
        && AreNear(AdultTimeLeft, animal.AdultTimeLeft) && AreNear(BreedingCooldownLeft, animal.BreedingCooldownLeft)
        && Stacking.AreAlike(this, animal with { AdultTimeLeft = AdultTimeLeft, BreedingCooldownLeft = BreedingCooldownLeft });
}
