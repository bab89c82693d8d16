/*
 * Answers conditions from what stands in the player's parks now, not from what was counted over
 * time. Most questions about things run the same way: All walks the parks, Describe turns each
 * thing into a Specimen with its kind, level, rarity or popularity from the tables, and a Sought
 * picks the matching ones and counts them. Questions about staff, visitors, extensions and
 * upgrades read the parks or buildings directly. ConditionChecks turns each answer into a number,
 * so true becomes 1 and false 0.
 */
using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Upgrades;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Grounds;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Popularity;
using Halvorn.Fennic.Server.Features.Upgrades;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Counts for the conditions that ask what there is in the player's parks.</summary>
internal sealed class ParkConditions(
    AnimalKind animals, DecorationKind decorations, BuildingKind buildings, EnclosureObjectKind enclosureObjects, Catalogue catalogue,
    VisitorCapacity visitors) : IFeature
{
    /// <summary>
    /// Looks for one species by its id, while AnimalsInPark looks by category and rarity.
    /// </summary>
    [Condition]
    public int AnimalInPark(Player player, string? parkTemplateId, string? objectId, int level = 0) =>
        new Sought(parkTemplateId, objectId, Level: level).Count(All<Animal>(player));

    /// <summary>
    /// The category is compared with the enclosure type of the species, which is what Describe puts
    /// into Kind for an animal.
    /// </summary>
    [Condition]
    public int AnimalsInPark(
        Player player, string? parkTemplateId, string? category, ProductRarity? rarity, EnumOperator? rarityOperator) =>
        new Sought(parkTemplateId, Kind: category, Rarity: rarity, Operator: rarityOperator).Count(All<Animal>(player));

    /// <summary>
    /// Asks for different ones, where AnimalInPark counts each animal.
    /// </summary>
    [Condition]
    public int AnimalVarietyInPark(Player player, string? parkTemplateId, string? category, int level = 0) =>
        new Sought(parkTemplateId, Kind: category, Level: level).Variety(All<Animal>(player));

    [Condition]
    public int DecorationVarietyInPark(Player player, string? parkTemplateId, string? subType) =>
        new Sought(parkTemplateId, Kind: subType).Variety(All<Decoration>(player));

    /// <summary>
    /// Uses the popularity in the decoration's table row, so a change to the table changes the
    /// answer for decorations that already stand.
    /// </summary>
    [Condition]
    public int DecorationPopularityInPark(Player player, string? decorationSubType) =>
        new Sought(Kind: decorationSubType).Popularity(All<Decoration>(player));

    /// <summary>
    /// Offers no type to narrow by, since Describe leaves the Kind of these decorations unset.
    /// </summary>
    [Condition]
    public int EnclosureDecoVarietyInPark(Player player, string? parkTemplateId) =>
        new Sought(parkTemplateId).Variety(All<EnclosureDeco>(player));

    [Condition]
    public int EnclosureObjectVarietyInPark(Player player, string? parkTemplateId, string? enclosureObjectType) =>
        new Sought(parkTemplateId, Kind: enclosureObjectType).Variety(All<EnclosureObject>(player));

    /// <summary>
    /// Takes the paths of all the player's parks together, though the name speaks of one.
    /// </summary>
    [Condition]
    public int GroundVarietyInPark(Player player) => new Sought().Variety(All<Ground>(player));

    /// <summary>
    /// Only the park the player is in counts here. "store" is compared with the building type in
    /// the table.
    /// </summary>
    [Condition]
    public int StoreVarietyInPark(Player player) => new Sought(player.Park.State.TemplateId, Kind: "store").Variety(All<Building>(player));

    /// <summary>
    /// The id alone doesn't tell what sort of thing it is, so all seven sorts are searched. A new
    /// sort of park object has to be added to this list to be found.
    /// </summary>
    [Condition]
    public int ItemInPark(Player player, string? parkTemplateId, string objectId) => new Sought(parkTemplateId, objectId).Count(
    [
        .. All<Animal>(player), .. All<Building>(player), .. All<Decoration>(player), .. All<Enclosure>(player),
        .. All<EnclosureObject>(player), .. All<EnclosureDeco>(player), .. All<Ground>(player),
    ]);

    /// <summary>
    /// Counts people and not teams: teams of 3 and 2 give 5. A team whose contract ends exactly now
    /// still counts, one whose contract ended before doesn't.
    /// </summary>
    [Condition]
    public int EmployeesInPark(Player player, string? parkTemplateId) => Parks(player, parkTemplateId)
        .SelectMany(park => park.State.EmployeeTeams).Where(team => team.ContractTime >= player.Now).Sum(team => team.Employees.Count);

    /// <summary>Who is there just now only the game knows, but no more come than this.</summary>
    [Condition(AtMost = true)]
    public int VisitorsInPark(Player player, string? parkTemplateId) => Parks(player, parkTemplateId).Sum(visitors.Of);

    /// <summary>
    /// Despite its name, the parameter is compared with the park's template id.
    /// </summary>
    [Condition]
    public bool BeInPark(Player player, string parkId) => player.Park.State.TemplateId == parkId;

    [Condition]
    public int ParkExtensionsAvailable(Player player) => player.Park.State.AvailableExtensions.Count;

    /// <summary>
    /// AtMost makes ConditionChecks hold the negated condition without comparing, because the game
    /// may not have got as far as the server.
    /// </summary>
    [Condition(AtMost = true)]
    public bool UnlockExtension(Player player, string extensionId) =>
        player.Parks.Any(park => park.State.UnlockedExtensions.Contains(extensionId));

    /// <summary>
    /// The first park of that type gives 1 for itself and 1 for each further terrain, so two
    /// entries give 3 and a missing list gives 1. Without such a park it is 0.
    /// </summary>
    [Condition(AtMost = true)]
    public int TerrainInPark(Player player, ParkType parktype = ParkType.Main) =>
        player.Parks.FirstOrDefault(park => park.State.Type == parktype) is { } found ? 1 + (found.State.Terrain?.Count ?? 0) : 0;

    /// <summary>
    /// Counts buildings, not upgrades: one building that has finished this upgrade adds 1, however
    /// often the upgrade is listed.
    /// </summary>
    [Condition(AtMost = true)]
    public int UpgradeFinished(Player player, string upgradeId) => player.Parks.SelectMany(park => park.Seen<Building>())
        .Count(building => building.Upgrades.Exists(upgrade => upgrade.Finished && upgrade.UpgradeId == upgradeId));

    /// <summary>
    /// For each building in the current park, finds the next stage, given the present one and
    /// whether an upgrade is running, and asks if the player's level opens it. A building that the
    /// tables don't know is left out.
    /// </summary>
    [Condition]
    public int UpgradesAvailable(Player player) => player.Park.Seen<Building>().Count(building =>
        buildings.Find(building.TemplateId) is BuildingRow { Stages: var stages } && Stages.IsOpen(
            Stages.Next(stages, building.UpgradeStage, UpgradeTemplate.Running(building, stages) is not null),
            player.Read<Experience>().Level));

    /// <summary>
    /// Lets Sought decide on the park, so that staff and visitors are filtered by the same rule as
    /// things.
    /// </summary>
    private static IEnumerable<Park> Parks(Player player, string? template) =>
        player.Parks.Where(park => new Sought(template).Covers(park.State.TemplateId));

    /// <summary>
    /// Describe gives null for an animal, building, decoration or enclosure object without a table
    /// row, and OfType drops it, so such a thing counts nowhere. Enclosures, their decorations and
    /// paths need no row and are kept. An animal whose product isn't in the catalogue still counts,
    /// with the default rarity.
    /// </summary>
    private IEnumerable<Specimen> All<T>(Player player) where T : ParkObject =>
        player.Parks.SelectMany(park => park.Seen<T>().Select(thing => Describe(thing, new(park.State.TemplateId, thing.TemplateId))))
            .OfType<Specimen>();

    /// <returns>None if it takes a template to describe it, and the tables have that no longer.</returns>
    private Specimen? Describe(ParkObject thing, Specimen plain) => thing switch
    {
        Animal animal => animals.Find(thing.TemplateId) is SpeciesRow species ? plain with
        {
            Kind = species.EnclosureType, Level = animal.Level,
            Rarity = catalogue.Find(Catalogue.IdOf(species.Id, animal.VariantId))?.Rarity ?? default,
        } : null,
        Decoration => decorations.Find(thing.TemplateId) is DecorationRow row
            ? plain with { Kind = row.Subtype, Popularity = row.Popularity } : null,
        Building => buildings.Find(thing.TemplateId) is BuildingRow row ? plain with { Kind = row.BuildingType } : null,
        EnclosureObject => enclosureObjects.Find(thing.TemplateId) is EnclosureObjectRow row ? plain with { Kind = row.Type } : null,
        _ => plain,
    };
}
