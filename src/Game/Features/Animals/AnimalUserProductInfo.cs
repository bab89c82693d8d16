using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Warehouse;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>An animal that is more than any other of its kind: young, tired, of a higher level, shiny or healed.</summary>
public sealed class AnimalUserProductInfo : IUserProductInfo, IStoredAnimal
{
    public bool IsBaby { get; set; }

    public int Level { get; set; }

    public long AdultTimeLeft { get; set; }

    public int AdultTimeExtended { get; set; }

    public long BreedingCooldownLeft { get; set; }

    public bool IsShiny { get; set; }

    public bool IsRehab { get; set; }

    public int Health { get; set; }

    public bool IsHealed { get; set; }

    /// <summary>Outside the rehab park, visitors like one better that was saved.</summary>
    [JsonIgnore]
    public bool IsBoosted => IsRehab && !BaseParkManager.InRehab;

    public bool Matches(IUserProductInfo other) => other is AnimalUserProductInfo animal && Stacking.AreAlike(this, animal);

    public long GetModifiedSellPrice(long price) => SellPrices.OfAnimal(price, Level, Const.Get("animal_level_sell_factor"));
}
