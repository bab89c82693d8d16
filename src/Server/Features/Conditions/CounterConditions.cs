/*
 * Answers conditions by turning their parameters into the name of a counter and reading it from
 * the player's statistics. The methods change nothing and give the whole total, not the progress
 * of one task. ConditionChecks stores the total as the start count when a task begins, and later
 * passes both to the goal: a task begun at 12 and asked at 15 has the numbers 12 and 15 to go by.
 * A null, which ConstructionFinished can give, makes ConditionChecks hold the condition without
 * comparing any numbers.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Counts for the conditions that follow a statistic, from the start of their task.</summary>
internal sealed class CounterConditions : IFeature
{
    // Building

    [Condition(SinceStart = true)]
    public long BuildingBuilt(Player player, string? subType, string? parkTemplateId) =>
        Built(player, Counters.Buildings(subType, parkTemplateId));

    /// <summary>
    /// The names of the parameters matter here and below, since ConditionChecks calls these methods
    /// with the values of the condition's entry.
    /// </summary>
    [Condition(SinceStart = true)]
    public long DecorationBuilt(Player player, string? subType, string? parkTemplateId) =>
        Built(player, Counters.Decorations(subType, parkTemplateId));

    /// <summary>
    /// Can't be narrowed to a park, unlike buildings and decorations.
    /// </summary>
    [Condition(SinceStart = true)]
    public long EnclosureBuilt(Player player, string? subType) => Built(player, Counters.Enclosures(subType));

    /// <summary>
    /// Narrowed by the type of the enclosure around it, not by the decoration itself.
    /// </summary>
    [Condition(SinceStart = true)]
    public long EnclosureDecoBuilt(Player player, string? enclosureType) => Built(player, Counters.EnclosureDecos(enclosureType));

    [Condition(SinceStart = true)]
    public long EnclosureObjectBuilt(Player player, string? objectType, string? parkTemplateId) =>
        Built(player, Counters.EnclosureObjects(objectType, parkTemplateId));

    /// <summary>
    /// Without a category it reads the counter for grass, so a condition about other animals has to
    /// name theirs.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalBuilt(Player player, string category = "grass") => Built(player, Counters.Animals(category));

    [Condition(SinceStart = true)]
    public long GroundBuilt(Player player) => Built(player, Counters.Grounds());

    /// <summary>
    /// The object's id serves as the name of what was built, with no type or park to go with it.
    /// </summary>
    [Condition(SinceStart = true)]
    public long ItemBuilt(Player player, string objectId) => Built(player, objectId);

    /// <summary>Whoever has such a building standing has done enough, whatever was counted.</summary>
    [Condition(SinceStart = true)]
    public long? ConstructionFinished(Player player, string objectId) =>
        player.Parks.Any(park => park.Seen<Building>().Any(house => house.TemplateId == objectId && house.CompletionTime is null))
            ? null : Read(player, Counters.Finished(objectId));

    /// <summary>
    /// Extensions have counters of their own and don't go through Built, so extending an enclosure
    /// isn't read as building one.
    /// </summary>
    [Condition(SinceStart = true)]
    public long EnclosureExtended(Player player, string? enclosureTemplateId) =>
        Read(player, Counters.EnclosureExtended(enclosureTemplateId));

    [Condition(SinceStart = true)]
    public long ParkExtended(Player player, string? parkTemplateId) => Read(player, Counters.ParkExtended(parkTemplateId));

    [Condition(SinceStart = true)]
    public long TerrainEdited(Player player, string? terrainTemplateId) => Read(player, Counters.TerrainEdited(terrainTemplateId));

    /// <summary>
    /// Follows upgrades by the type of building. To ask for one particular upgrade there is
    /// UpgradeFinished in ParkConditions, which looks at the buildings themselves.
    /// </summary>
    [Condition(SinceStart = true)]
    public long UpgradeBuildingTypeFinished(Player player, string? subType, string? parkTemplateId) =>
        Read(player, Counters.Upgraded(subType, parkTemplateId));

    /// <summary>
    /// One counter for all upgrades, whatever the building or park.
    /// </summary>
    [Condition(SinceStart = true)]
    public long UpgradesStarted(Player player) => Read(player, StatisticTypes.TYPE_UPGRADES_STARTED);

    /// <summary>
    /// Reads what was collected over time, whereas DecorationPopularityInPark looks at the
    /// decorations that stand now.
    /// </summary>
    [Condition(SinceStart = true)]
    public long PopularityCollected(Player player, string? decorationSubType) =>
        Read(player, Counters.PopularityCollected(decorationSubType));

    // The park's day

    [Condition(SinceStart = true)]
    public long DaysPlayed(Player player) => Read(player, StatisticTypes.TYPE_DAYS_PLAYED);

    [Condition(SinceStart = true)]
    public long WasteCollected(Player player) => Read(player, StatisticTypes.TYPE_WASTE_COLLECTED);

    [Condition(SinceStart = true)]
    public long PlantsWatered(Player player) => Read(player, StatisticTypes.TYPE_PLANTS_WATERED);

    [Condition(SinceStart = true)]
    public long CollectXpPins(Player player) => Read(player, StatisticTypes.TYPE_XP_PINS_COLLECTED);

    [Condition(SinceStart = true)]
    public long MoneyCollectedFromStore(Player player) => Read(player, StatisticTypes.TYPE_MONEY_COLLECTED_FROM_STORE);

    [Condition(SinceStart = true)]
    public long NpcsCollected(Player player) => Read(player, StatisticTypes.TYPE_NPCS_COLLECTED);

    /// <summary>
    /// Counts hirings, so it doesn't fall when a contract runs out. EmployeesInPark asks who is
    /// employed at present.
    /// </summary>
    [Condition(SinceStart = true)]
    public long EmployeesHired(Player player, string? employeeType, string? parkTemplateId) =>
        Read(player, Counters.Hired(employeeType, parkTemplateId));

    /// <summary>
    /// A single counter that can't be narrowed by type of employee or by park.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AllEmployeesDaysHired(Player player) => Read(player, StatisticTypes.TYPE_ALL_EMPLOYEES_DAYS_HIRED);

    // Animals

    [Condition(SinceStart = true)]
    public long FeedAnimal(Player player, string? animalId, string? category, string foodType = "free") =>
        Read(player, Counters.Fed(animalId, category, foodType));

    /// <summary>
    /// Takes a park where FeedAnimal takes a sort of food, which is "free" if none is named.
    /// </summary>
    [Condition(SinceStart = true)]
    public long PetAnimal(Player player, string? animalId, string? category, string? parkTemplateId) =>
        Read(player, Counters.Petted(animalId, category, parkTemplateId));

    /// <summary>
    /// The need may be spread over several counters, and their values are added: 2 in one and 3 in
    /// another give 5. If there are no counters to add, the result is 0.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalNeedFulfilled(Player player, string? animalId, string? specificNeedType) =>
        Counters.NeedFulfilled(animalId, specificNeedType).Sum(counter => Read(player, counter));

    /// <summary>
    /// Without an age it reads the counter for adults, so a condition about younger animals must
    /// say so.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalsFreed(Player player, string animalId, string animalAgeType = "adult") =>
        Read(player, Counters.Freed(animalId, animalAgeType));

    [Condition(SinceStart = true)]
    public long BreedingsStarted(Player player) => Read(player, StatisticTypes.TYPE_BREEDINGS_STARTED);

    /// <summary>
    /// Kept apart from BreedingsStarted, which has its own counter and doesn't tell one animal from
    /// another.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalsBred(Player player, string? animalId) => Read(player, Counters.Bred(animalId));

    /// <summary>
    /// Works from the names of the counters and not from their values, so raising a counter that
    /// already exists doesn't change the result. A null or empty park stands for all the parks the
    /// player has unlocked; otherwise only the named one is considered.
    /// </summary>
    [Condition(SinceStart = true)]
    public int AnimalVarietyBred(Player player, string? parkTemplateId) => Counters.SpeciesBred(
        player.Read<PlayerStatistics>().Counters.Keys,
        string.IsNullOrEmpty(parkTemplateId) ? player.Read<OwnParks>().Unlocked : [parkTemplateId]);

    /// <summary>
    /// In spite of its general name it reads the counter for patients that were bought.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalBought(Player player, string? animalId) => Read(player, Counters.PatientBought(animalId));

    /// <summary>
    /// Follows the counter for full health, so treatment that stops short of that isn't what it
    /// asks about.
    /// </summary>
    [Condition(SinceStart = true)]
    public long AnimalHealed(Player player, string? animalId) =>
        Read(player, Counters.For(StatisticTypes.TYPE_ANIMAL_FULL_HEALTH, animalId));

    /// <summary>
    /// Not the counter that AnimalsFreed reads, which is split by age. The two conditions advance
    /// independently.
    /// </summary>
    [Condition(SinceStart = true)]
    public long RehabAnimalFreed(Player player, string? animalId) =>
        Read(player, Counters.For(StatisticTypes.TYPE_ANIMAL_FREED_REHAB, animalId));

    [Condition(SinceStart = true)]
    public long RehabAnimalTransport(Player player, string? animalId) =>
        Read(player, Counters.For(StatisticTypes.TYPE_ANIMAL_TRANSPORTED_REHAB, animalId));

    // Goods and money

    [Condition(SinceStart = true)]
    public long ItemSold(Player player, string objectId) => Read(player, Counters.Sold(objectId));

    [Condition(SinceStart = true)]
    public long ConvertProduct(Player player, string? productId) => Read(player, Counters.Converted(productId));

    /// <summary>
    /// The same counter as ConvertProduct under a second condition name, so whatever advances one
    /// advances the other. A change to ConvertProduct changes this one too.
    /// </summary>
    [Condition(SinceStart = true)]
    public long ProductCompleted(Player player, string? productId) => ConvertProduct(player, productId);

    [Condition(SinceStart = true)]
    public long DustCollected(Player player) => Read(player, StatisticTypes.TYPE_DUST_COLLECTED);

    /// <summary>
    /// Narrowed by the booster's template, through the same general helper as the rehab conditions.
    /// </summary>
    [Condition(SinceStart = true)]
    public long BoosterOpened(Player player, string? boosterTemplate) =>
        Read(player, Counters.For(StatisticTypes.TYPE_BOOSTER_OPENED, boosterTemplate));

    [Condition(SinceStart = true)]
    public long PiggyBankOpened(Player player) => Read(player, StatisticTypes.TYPE_PIGGYBANK_OPENED);

    // Games and other players

    [Condition(SinceStart = true)]
    public long SeasonPassQuestionsAnswered(Player player) => Read(player, StatisticTypes.TYPE_SEASONPASS_QUESTION_ANSWERED_CORRECTLY);

    [Condition(SinceStart = true)]
    public long FriendHelped(Player player) => Read(player, StatisticTypes.TYPE_FRIENDS_HELPED);

    /// <summary>
    /// Without a type of game it reads the counter for balloons, not a total over all the games.
    /// </summary>
    [Condition(SinceStart = true)]
    public long MinigameFinished(Player player, string gameType = "balloons") => Read(player, Counters.MinigameFinished(gameType));

    [Condition(SinceStart = true)]
    public long PhotosShared(Player player) => Read(player, StatisticTypes.TYPE_PHOTOS_SHARED);

    [Condition(SinceStart = true)]
    public long GuildContestCardsDonated(Player player) => Read(player, StatisticTypes.TYPE_GUILD_CONTEST_CARDS_DONATED);

    /// <summary>
    /// Building has its own family of counter names, so that a thing's id can be counted as built
    /// here and as finished or sold elsewhere without the numbers mixing.
    /// </summary>
    private static long Built(Player player, string what) => Read(player, Counters.Built(what));

    /// <summary>
    /// Every condition that returns a counter's value ends here. The cast cuts off any fraction, so
    /// a goal is measured in whole steps.
    /// </summary>
    private static long Read(Player player, string counter) => (long)player.Read<PlayerStatistics>()[counter];
}
