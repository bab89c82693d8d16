/*
 * Adds to the shared handling of park objects what is particular to animals: who may live
 * together, what an animal keeps while it is stored, and when an enclosure's needs end. Creating
 * an animal or moving it to another enclosure goes through MoveIn, which checks the place and the
 * company before it assigns the enclosure. Moving and storing call LeaveInPeace before the animal
 * goes and EndNeedsOfEmpty afterwards. Remember and Begin are a pair: what one writes into the
 * product info, the other reads back, so a new lasting property needs both.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Warehouse;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Brings animals into enclosures and takes them back.</summary>
internal sealed class AnimalKind(Tables tables, Homes homes, EnclosureContents contents)
    : ObjectKind<Animal, SpeciesRow>(tables.Read<SpeciesRow>("species")), IFeature
{
    private readonly Dictionary<string, EnclosureRow> enclosures = tables.Read<EnclosureRow>("enclosures").ToDictionary(row => row.Id);
    private readonly HashSet<string> toys =
        [.. tables.Read<EnclosureObjectRow>("objects").Where(row => row.Type == "toy").Select(row => row.Id)];
    private readonly Dictionary<string, Variant> variants = tables.Read<Variant>("variants").ToDictionary(variant => variant.Id);

    /// <summary>
    /// Durations go to the client in seconds, so 90 breeding minutes become 5400. A variant that a
    /// species names must have a row in the variants table, or the lookup throws.
    /// </summary>
    [Templates("park", "getGamePrototypes", Member = "Animals")]
    public IEnumerable<object> GetTemplates() => Templates.Select(species => new
    {
        _id = species.Id,
        species.NeededSpace,
        species.MaxMates,
        AllowedEnclosureType = species.EnclosureType,
        NeedsInfo = homes.NeedsOf(species).Select(need => new { NeedType = need.Type, need.Duration, need.BasePrice, need.Xp, need.ToyId }),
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

    [Command, Command("createAnimalInEnclosureRehab")]
    public void CreateAnimalInEnclosure(Player player, [AsParameters] Placement placement, string enclosureInstanceId)
    {
        var (animal, species, isNew) = Create(player, placement);
        // Remember gives null for an animal with nothing special about it, so BelongsTo is asked
        // with null in that case.
        if (!Stacking.BelongsTo(Remember(player, animal) as IStoredAnimal, player.Park.State.Type))
            throw new Refusal("Patients live in the Animal Hospital, and only they do.");
        // MoveIn leaves the newcomer out of its result, so the counts below cover only those of
        // its species that were there before it.
        var mates = MoveIn(player, animal, enclosureInstanceId).Where(other => other.TemplateId == species.Id).ToList();
        var female = Pairing.NewcomerIsFemale(mates.Count(mate => mate.Gender == Gender.Male), mates.Count);
        animal.Gender = female ? Gender.Female : Gender.Male;
        // An animal that isn't new, such as one out of the warehouse, doesn't raise the tally
        // again.
        if (isNew) player.Get<PlayerStatistics>().Raise(Tallies.AnimalPlaced(species.EnclosureType));
    }

    [Command, Command("updateAnimalRehab")]
    public void UpdateAnimal(Player player, [AsParameters] Move move, string? enclosureInstanceId = null, bool isPositionInvalid = false)
    {
        var animal = Update(player, move);
        animal.IsPositionInvalid = isPositionInvalid;
        // Without another enclosure this is a mere change of position: the company isn't checked
        // again and the needs stay as they are.
        if (enclosureInstanceId is null || enclosureInstanceId == animal.EnclosureInstanceId) return;
        player.Park.LeaveInPeace(animal.Id);
        MoveIn(player, animal, enclosureInstanceId);
        EndNeedsOfEmpty(player.Park);
    }

    [Command, Command("collectAnimalFromEnclosureRehab")]
    public void CollectAnimalFromEnclosure(Player player, Dictionary<string, string> productList)
    {
        // Counted before Store, which removes the animals from the park where AnimalWith looks
        // them up.
        foreach (var animal in productList.Keys.Select(player.Park.AnimalWith))
            if (Healing.IsDischarge(animal.IsHealed, player.Park.State.Type))
                player.Get<PlayerStatistics>().Raise(Tallies.PatientTransported(animal.TemplateId));
        Store(player, productList);
    }

    /// <summary>Puts animals into the warehouse, each onto the stack that is named for it.</summary>
    public void Store(Player player, Dictionary<string, string> productList)
    {
        foreach (var id in productList.Keys) player.Park.LeaveInPeace(id);
        Remove(player, productList);
        EndNeedsOfEmpty(player.Park);
    }

    [Command]
    public void ChangeAnimalGender(Player player, string id)
    {
        player.Park.LeaveInPeace(id);
        var animal = player.Park.AnimalWith(id);
        animal.Gender = animal.Gender == Gender.Male ? Gender.Female : Gender.Male;
    }

    [Command]
    public void PetAnimal(Player player, string instanceId)
    {
        var species = this[player.Park.AnimalWith(instanceId).TemplateId];
        player.Get<PlayerStatistics>().Raise(Tallies.Petted(species.Id, species.EnclosureType, player.Park.State.TemplateId));
    }

    protected override void Begin(Player player, Animal animal, SpeciesRow species, ProductInfo? info, bool isNew)
    {
        // Without an info a blank one stands in, which makes an adult of level 1 with its adult
        // reward marked as granted.
        var before = info as AnimalUserProductInfo ?? new AnimalUserProductInfo();
        animal.Level = Math.Max(1, before.Level);
        (animal.IsShiny, animal.IsRehab, animal.Health, animal.IsHealed) = (before.IsShiny, before.IsRehab, before.Health, before.IsHealed);
        (animal.AdultRewardGranted, animal.AdultTimeExtended) = (!before.IsBaby, before.AdultTimeExtended);
        if (before.IsBaby)
            animal.AdultTime = player.Now.AddSeconds(Growing.SecondsOnceBack(before.AdultTimeLeft, species.GrowMinutes * 60));
        // The info holds seconds left, not a time, so the cooldown rests in storage: with 90
        // seconds left, it ends 90 seconds after the return.
        if (before.BreedingCooldownLeft > 0) animal.BreedingCooldown = player.Now + TimeSpan.FromSeconds(before.BreedingCooldownLeft);
        if (player.Park.State.Type != ParkType.Rehab) return;
        // A new patient's needs are due at once, as the epoch is long past; one that returns gets
        // the species' FoodMinutes for all its needs.
        var due = isNew ? DateTimeOffset.UnixEpoch : player.Now + TimeSpan.FromMinutes(species.FoodMinutes);
        animal.Needs = homes.PatientNeeds.ToDictionary(need => need.Type, _ => due);
    }

    protected override ProductInfo? Remember(Player player, Animal animal)
    {
        // Level 1 is written as 0 and read back as 1 by the Math.Max in Begin, so that an ordinary
        // adult equals a blank info.
        var info = new AnimalUserProductInfo
        {
            IsBaby = animal.AdultTime is not null,
            Level = animal.Level > 1 ? animal.Level : 0,
            AdultTimeLeft = Growing.SecondsToKeep(animal.AdultTime is null ? null : SecondsLeft(player, animal.AdultTime)),
            AdultTimeExtended = animal.AdultTime is null ? 0 : animal.AdultTimeExtended,
            BreedingCooldownLeft = SecondsLeft(player, animal.BreedingCooldown),
            IsShiny = animal.IsShiny,
            IsRehab = animal.IsRehab,
            Health = animal.Health,
            IsHealed = animal.IsHealed,
        };
        // Relies on comparison by value. A property whose ordinary value differs from the blank
        // one would give every animal an info.
        return info == new AnimalUserProductInfo() ? null : info;
    }

    /// <summary>Refuses unless the enclosure takes it.</summary>
    /// <returns>Who lives there besides.</returns>
    private List<Animal> MoveIn(Player player, Animal animal, string enclosureId)
    {
        var park = player.Park;
        var enclosure = contents.CheckPlace(park, animal, enclosureId);
        // The animal itself is left out, so it doesn't count against its own space. So are animals
        // of unknown species, which LodgerOf couldn't look up.
        var others = park.Animals.FindAll(other =>
            other != animal && other.EnclosureInstanceId == enclosure.Id && Find(other.TemplateId) is not null);
        var kind = enclosures.GetValueOrDefault(enclosure.TemplateId) ?? throw new Refusal("Nobody can live there.");
        var lodging = new Lodging(
            kind.Type, enclosure.Space, kind.SharedInPark.Contains(park.State.Type), others.ConvertAll(LodgerOf),
            [.. park.Seen<EnclosureObject>().Where(thing => thing.EnclosureInstanceId == enclosure.Id)
                .Select(thing => thing.TemplateId).Where(toys.Contains)],
            park.State.Type == ParkType.Rehab);
        // Thrown before the enclosure is assigned and welcomed, so a misfit changes neither.
        if (lodging.MisfitOf(LodgerOf(animal)) is not Misfit.None and var misfit) throw new Refusal($"It can't live there: {misfit}.");
        animal.EnclosureInstanceId = enclosure.Id;
        homes.Of(player, enclosure.Id).Welcome();
        return others;
    }

    /// <summary>
    /// The species must have a "play" need; First throws without one.
    /// </summary>
    private Lodger LodgerOf(Animal animal)
    {
        var species = this[animal.TemplateId];
        var play = homes.NeedsOf(species).First(need => need.Type == "play");
        return new(species.Id, species.EnclosureType, species.NeededSpace, species.MaxMates, play);
    }

    /// <summary>
    /// Must run after the animal has left, as an enclosure counts as empty when no animal in the
    /// park names it.
    /// </summary>
    private static void EndNeedsOfEmpty(Park park)
    {
        foreach (var enclosure in park.Enclosures.Where(home => !park.Animals.Exists(animal => animal.EnclosureInstanceId == home.Id)))
            (enclosure.FoodTime, enclosure.CareTime, enclosure.PlayTime) = (null, null, null);
    }

    /// <summary>
    /// No time and a time gone by both give 0; fractions are cut off, so 59.9 seconds are 59.
    /// </summary>
    private static long SecondsLeft(Player player, DateTimeOffset? time) => Math.Max(0, (long)((time - player.Now)?.TotalSeconds ?? 0));

    private sealed record Variant(string Id, int RandomChance, int BreedingChance);
}
