using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Brings animals into enclosures and takes them back.</summary>
internal sealed class AnimalKind(Tables tables) : ObjectKind<Animal, SpeciesRow>(tables.Read<SpeciesRow>("species")), IFeature
{
    private readonly IReadOnlyList<PatientNeed> patientNeeds = tables.Read<PatientNeed>("needs");
    private readonly Dictionary<string, Variant> variants = tables.Read<Variant>("variants").ToDictionary(variant => variant.Id);

    [Templates("park", "getGamePrototypes", Member = "Animals")]
    public IEnumerable<object> GetTemplates() => Templates.Select(species => new
    {
        _id = species.Id,
        species.NeededSpace,
        species.MaxMates,
        AllowedEnclosureType = species.EnclosureType,
        NeedsInfo = NeedsOf(species),
        species.Popularity,
        FoodType = species.Food,
        GrowDuration = (int)species.GrowDuration.TotalSeconds,
        species.BreedingChance,
        BreedingDuration = species.BreedingMinutes * 60,
        species.BreedingPrice,
        BreedingCooldown = species.BreedingCooldownMinutes * 60,
        DefaultFodderPrice = species.FodderPrice,
        species.PremiumFodderPrice,
        RequiredLairLevel = species.LairStage,
        Variants = species.Variants.Select(variant =>
            new { VariantId = variant, variants[variant].RandomChance, variants[variant].BreedingChance }),
    });

    public IReadOnlyList<AnimalNeed> NeedsOf(SpeciesRow species) =>
    [
        new("food", species.FoodMinutes * 60, species.FoodPrice, species.FoodXp),
        new("care", species.CareMinutes * 60, 0, species.CareXp),
        new("play", species.PlayMinutes * 60, 0, species.PlayXp, $"product_object_toy_{species.EnclosureType}"),
        .. patientNeeds.Select(need => new AnimalNeed(
            need.NeedType, need.Minutes * 60, need.BasePrice, need.Xp, need.NeedType == "play_rehab" ? "product_object_toy_rehab" : "")),
    ];

    [Command, Command("createAnimalInEnclosureRehab")]
    public void CreateAnimalInEnclosure(Player player, [AsParameters] Placement placement, string enclosureInstanceId, Gender gender)
    {
        var enclosure = player.Park.EnclosureWith(enclosureInstanceId);
        var (animal, species, isNew) = Create(player, placement);
        (animal.EnclosureInstanceId, animal.Gender) = (enclosure.Id, gender);
        RestartNeeds(player, enclosure);
        if (isNew) player.Get<Statistics>().Raise(Tallies.AnimalPlaced(species.EnclosureType));
    }

    [Command, Command("updateAnimalRehab")]
    public void UpdateAnimal(Player player, [AsParameters] Move move, string? enclosureInstanceId = null)
    {
        var animal = Update(player, move);
        if (enclosureInstanceId is null || enclosureInstanceId == animal.EnclosureInstanceId) return;
        var enclosure = player.Park.EnclosureWith(enclosureInstanceId);
        animal.EnclosureInstanceId = enclosure.Id;
        RestartNeeds(player, enclosure);
    }

    [Command, Command("collectAnimalFromEnclosureRehab")]
    public void CollectAnimalFromEnclosure(Player player, Dictionary<string, string> productList)
    {
        Remove(player, productList);
        var park = player.Park;
        foreach (var enclosure in park.Enclosures.Where(home => !park.Animals.Exists(animal => animal.EnclosureInstanceId == home.Id)))
            (enclosure.FoodTime, enclosure.CareTime, enclosure.PlayTime) = (null, null, null);
    }

    protected override void Begin(Player player, Animal animal, SpeciesRow species, ProductInfo? info, bool isNew)
    {
        var before = info as AnimalUserProductInfo ?? new AnimalUserProductInfo();
        animal.Level = Math.Max(1, before.Level);
        (animal.IsShiny, animal.IsRehab, animal.Health, animal.IsHealed) = (before.IsShiny, before.IsRehab, before.Health, before.IsHealed);
        animal.AdultRewardGranted = !before.IsBaby;
        if (before.IsBaby)
            animal.AdultTime = player.Now + (before.AdultTimeLeft > 0 ? TimeSpan.FromSeconds(before.AdultTimeLeft) : species.GrowDuration);
        if (before.BreedingCooldownLeft > 0) animal.BreedingCooldown = player.Now + TimeSpan.FromSeconds(before.BreedingCooldownLeft);
        if (player.Park.State.Type != Rules.Parks.ParkType.Rehab) return;
        var due = isNew ? DateTimeOffset.UnixEpoch : player.Now + TimeSpan.FromMinutes(species.FoodMinutes);
        animal.Needs = patientNeeds.ToDictionary(need => need.NeedType, _ => due);
    }

    protected override ProductInfo? Remember(Player player, Animal animal)
    {
        var info = new AnimalUserProductInfo
        {
            IsBaby = animal.AdultTime is not null,
            Level = animal.Level > 1 ? animal.Level : 0,
            AdultTimeLeft = SecondsLeft(player, animal.AdultTime),
            BreedingCooldownLeft = SecondsLeft(player, animal.BreedingCooldown),
            IsShiny = animal.IsShiny,
            IsRehab = animal.IsRehab,
            Health = animal.Health,
            IsHealed = animal.IsHealed,
        };
        return info == new AnimalUserProductInfo() ? null : info;
    }

    /// <summary>Newcomers eat, wash and play with the others. Where species share a home, nobody's wait gets shorter.</summary>
    private void RestartNeeds(Player player, Enclosure enclosure)
    {
        var species = player.Park.Animals.Where(animal => animal.EnclosureInstanceId == enclosure.Id)
            .Select(animal => this[animal.TemplateId]).ToList();
        var shared = species.Distinct().Skip(1).Any();
        enclosure.FoodTime = Later(enclosure.FoodTime, species.Max(kind => kind.FoodMinutes));
        enclosure.CareTime = Later(enclosure.CareTime, species.Max(kind => kind.CareMinutes));
        enclosure.PlayTime = Later(enclosure.PlayTime, species.Max(kind => kind.PlayMinutes));

        DateTimeOffset Later(DateTimeOffset? running, int minutes)
        {
            var time = player.Now + TimeSpan.FromMinutes(minutes);
            return shared && running > time ? running.Value : time;
        }
    }

    private static long SecondsLeft(Player player, DateTimeOffset? time) => Math.Max(0, (long)((time - player.Now)?.TotalSeconds ?? 0));

    private sealed record PatientNeed(string NeedType, int Minutes, int Xp, int BasePrice);
    private sealed record Variant(string Id, int RandomChance, int BreedingChance);
}
