using static Halvorn.Fennic.Rules.Statistics.StatisticTypes;

namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>
/// What is counted for each deed. Game and server hand the answer to their <c>Raise</c> for the same command, and neither spells a
/// counter's name by itself. A "park" is the id of a park's template; kinds, needs and foods may come in any case.
/// </summary>
public static class Tallies
{
    // Building

    /// <summary>Anything that comes out of the warehouse for the first time. Its kind counts more.</summary>
    public static Tally[] Built(string template) => [Counters.Built(template)];

    public static Tally[] BuildingBuilt(string? type, string park) => BuiltIn(park, type, Counters.Buildings);

    /// <param name="eventId">The event that it belongs to, if any.</param>
    public static Tally[] DecorationBuilt(string subtype, string park, int popularity, string? eventId) =>
    [
        .. BuiltIn(park, subtype, Counters.Decorations),
        .. string.IsNullOrEmpty(eventId) ? [] : Built($"decoration_event_{eventId}"),
        .. Each(popularity, Counters.PopularityCollected(null), Counters.PopularityCollected(subtype)),
    ];

    public static Tally[] EnclosureBuilt(string type) => [.. Built(Counters.Enclosures(type)), .. Built(Counters.Enclosures(null))];

    public static Tally[] EnclosureDecoBuilt(string enclosureType) =>
        [.. Built(Counters.EnclosureDecos(null)), .. Built(Counters.EnclosureDecos(enclosureType))];

    public static Tally[] EnclosureObjectBuilt(string type, string park) => BuiltIn(park, type, Counters.EnclosureObjects);

    public static Tally[] GroundBuilt() => Built(Counters.Grounds());

    public static Tally[] AnimalPlaced(string enclosureType) => Built(Counters.Animals(enclosureType));

    /// <summary>In whichever way.</summary>
    public static Tally[] ConstructionFinished(string template) => [Counters.Finished(template)];

    public static Tally[] EnclosureExtended(string template) => [Counters.EnclosureExtended(null), Counters.EnclosureExtended(template)];

    public static Tally[] EnclosureCellsUpdated(string park) => Set($"enclosure_cells_update_park_{park}", 1);

    public static Tally[] UpgradeStarted() => [TYPE_UPGRADES_STARTED];

    public static Tally[] Upgraded(string upgrade) => [upgrade + TYPE_UPGRADE];

    public static Tally[] BuildingUpgraded(string? type, string park) => [Counters.Upgraded(type, null), Counters.Upgraded(type, park)];

    public static Tally[] ExtensionBought(string park) => [TYPE_PARK_EXTENDED, .. ExtensionGranted(park)];

    public static Tally[] ExtensionGranted(string park) => [Counters.ParkExtended(park)];

    /// <param name="cells">How many have become each terrain.</param>
    public static Tally[] TerrainEdited(IReadOnlyDictionary<string, int> cells) =>
    [
        new(TYPE_TERRAIN_EDITED, cells.Values.Sum()),
        .. cells.Select(static terrain => new Tally(Counters.TerrainEdited(terrain.Key), terrain.Value)),
    ];

    // The park's day

    public static Tally[] DayPlayed() => [TYPE_DAYS_PLAYED];

    public static Tally[] WasteCollected(int pieces) => Each(pieces, TYPE_WASTE_COLLECTED);

    public static Tally[] PlantsWatered(int plants) => Each(plants, TYPE_PLANTS_WATERED);

    public static Tally[] XpPinCollected() => [TYPE_XP_PINS_COLLECTED];

    /// <summary>Of a store or of the ticket office.</summary>
    public static Tally[] TillEmptied() => [TYPE_MONEY_COLLECTED_FROM_STORE];

    public static Tally[] ChestOpened(string template) => [$"{template}_{TYPE_TREASURE_CHESTS_OPENED_TOTAL}"];

    public static Tally[] CharacterPlaced() => Built("npc");

    public static Tally[] CharactersCollected(int count) => Each(count, TYPE_NPCS_COLLECTED);

    /// <param name="first">The template of the team's first person.</param>
    public static Tally[] TeamHired(string first, string park, int people, int days) =>
    [
        .. ContractExtended(people, days),
        .. Each(people, Counters.Hired(null, null), Counters.Hired(null, park), $"{TYPE_ALL_EMPLOYEES_DAYS_HIRED}_{park}"),
        .. Each(people, first + TYPE_EMPLOYEES_HIRED, $"{first}{TYPE_EMPLOYEES_HIRED}_{park}"),
    ];

    /// <param name="heads">The people of one team; of several, the teams.</param>
    public static Tally[] ContractExtended(int heads, int days) => Each(heads * days, TYPE_ALL_EMPLOYEES_DAYS_HIRED);

    // Animals

    public static Tally[] NeedFulfilled(string species, string need, int animals) =>
        Each(animals, [TYPE_ANIMAL_NEED_FULFILLED, .. Counters.NeedFulfilled(species, need), .. Counters.NeedFulfilled(null, need)]);

    /// <param name="food">"free", "normal" or "premium".</param>
    public static Tally[] Fed(string species, string enclosureType, string food, int animals) =>
        Each(animals, Counters.Fed(null, null, food), Counters.Fed(null, enclosureType, food), Counters.Fed(species, null, food));

    public static Tally[] PatientFedAtTrough(string species, string food) => [Counters.Fed(species, null, food)];

    public static Tally[] Healed(string species, string enclosureType, string option, int animals) =>
        Treated(species, enclosureType, option, animals, TYPE_TOTAL_HEALED, TYPE_HEALED);

    public static Tally[] Drugged(string species, string enclosureType, string option, int animals) =>
        Treated(species, enclosureType, option, animals, TYPE_TOTAL_DRUGGED, TYPE_DRUGGED);

    public static Tally[] Petted(string species, string enclosureType, string park) =>
    [
        TYPE_TOTAL_PET, Counters.Petted(species, null, null), Counters.Petted(null, enclosureType, null), Counters.Petted(null, null, park),
    ];

    public static Tally[] BreedingStarted() => [TYPE_BREEDINGS_STARTED];

    /// <summary>The chain of the species grows, and what its failures have brought is used up.</summary>
    public static Tally[] Bred(string species, string park, int babies) =>
    [
        .. Each(babies, Counters.Bred(null), Counters.Bred(species), $"{species}_{park}{TYPE_ANIMALS_BRED}"),
        species + TYPE_ANIMAL_SHINY_CHAIN, .. Set(species + TYPE_ANIMAL_BREEDING_BONUS, 0),
    ];

    /// <summary>There are no young, and the chain is broken.</summary>
    /// <param name="bonus">What the next breeding has more.</param>
    public static Tally[] BredInVain(string species, float bonus) =>
        [.. Set(species + TYPE_ANIMAL_BREEDING_BONUS, bonus), .. Set(species + TYPE_ANIMAL_SHINY_CHAIN, 0)];

    public static Tally[] Freed(string id, bool baby, int animals) =>
        Each(animals, Counters.Freed(id, "both"), Counters.Freed(id, baby ? "baby" : "adult"));

    public static Tally[] PatientBought(string species) => [Counters.PatientBought(species), Counters.PatientBought(null)];

    public static Tally[] PatientCured(string id) => InAllAndFor(TYPE_ANIMAL_FULL_HEALTH, id);

    public static Tally[] PatientFreed(string id) => [.. InAllAndFor(TYPE_ANIMAL_FREED_REHAB, id), .. Freed(id, baby: false, 1)];

    public static Tally[] PatientTransported(string id) => InAllAndFor(TYPE_ANIMAL_TRANSPORTED_REHAB, id);

    // Goods and money

    public static Tally[] Sold(string item, int amount) => Each(amount, Counters.Sold(item));

    public static Tally[] Converted(string product, int amount) => Each(amount, Counters.Converted(null), Counters.Converted(product));

    public static Tally[] DustCollected(long dust) => Each(dust, TYPE_DUST_COLLECTED);

    public static Tally[] BoosterOpened(string template) => InAllAndFor(TYPE_BOOSTER_OPENED, template);

    public static Tally[] PremiumSpent(long diamonds) => Each(diamonds, TYPE_CASHBACK_PREMIUM_COUNT);

    public static Tally[] CashbackStarted() => Set(TYPE_CASHBACK_PREMIUM_COUNT, 0);

    public static Tally[] FirstPaymentItemReceived(string item) => [TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_DYNAMIC + item];

    public static Tally[] SpecialOfferBought(string period) => [Counters.SpecialOfferBought(period)];

    public static Tally[] PiggyBankOpened() => [TYPE_PIGGYBANK_OPENED];

    public static Tally[] PlayedInRow(int days) => Set(TYPE_PLAYED_IN_ROW, days);

    // Tasks, games and other players

    public static Tally[] TaskRedeemed(string provider) => [Lower(provider) + TYPE_PROVIDER_TASKS_FINISHED];

    public static Tally[] QuizAnswered() => [TYPE_SEASONPASS_QUESTION_ANSWERED_CORRECTLY];

    public static Tally[] WindowOpened(string name) => Set(Counters.WindowOpened(name), 1);

    public static Tally[] FriendsHelped(int friends) => Each(friends, TYPE_FRIENDS_HELPED);

    public static Tally[] MinigameFinished(string type, int times = 1) => Each(times, Counters.MinigameFinished(type));

    /// <param name="forBonus">It was watched for what a feature offers, not for a point.</param>
    public static Tally[] VideoWatched(bool forBonus) => forBonus ? [TYPE_VIDEOS_WATCHED, TYPE_BONUS_VIDEOS_WATCHED] : [TYPE_VIDEOS_WATCHED];

    public static Tally[] PhotoShared() => [TYPE_PHOTOS_SHARED];

    public static Tally[] ContestCardsDonated(int cards) => Each(cards, TYPE_GUILD_CONTEST_CARDS_DONATED);

    /// <summary>For its kind and for all of its sort, each in all and in the park.</summary>
    private static Tally[] BuiltIn(string park, string? kind, Func<string?, string?, string> sort) =>
        [.. new[] { sort(kind, null), sort(kind, park), sort(null, null), sort(null, park) }.Distinct().SelectMany(Built)];

    private static Tally[] Treated(string species, string enclosureType, string option, int animals, string total, string ending) =>
        Each(animals, Lower(option) + total, $"{Lower(enclosureType)}_{Lower(option)}{ending}", $"{species}_{Lower(option)}{ending}");

    private static Tally[] InAllAndFor(string key, string id) => [key, Counters.For(key, id)];

    private static Tally[] Each(float amount, params string[] keys) => Array.ConvertAll(keys, key => new Tally(key, amount));

    private static Tally[] Set(string key, float value) => [new(key, value, Replaces: true)];

    private static string? Lower(string? word) => word?.ToLowerInvariant();
}
