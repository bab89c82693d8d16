using static Halvorn.Fennic.Rules.Statistics.StatisticTypes;

namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>
/// The names of the counters that conditions choose among. A part that is left out stands for all of its sort; kinds, needs and parks may
/// come in any case.
/// </summary>
public static class Counters
{
    public static string Buildings(string? type, string? park) => Join("building", Given(type) ? $"type_{type}" : null, park);

    public static string Decorations(string? subtype, string? park) => Join("decoration", subtype, park);

    public static string Enclosures(string? type) => Join("enclosure", Given(type) ? $"type_{type}" : null);

    public static string EnclosureDecos(string? enclosureType) => Join("enclosure_deco", enclosureType);

    public static string EnclosureObjects(string? type, string? park) => Join("enclosure_object", type, park);

    public static string Animals(string enclosureType) => Join("animal", enclosureType);

    public static string Grounds() => "ground";

    /// <param name="what">A template, or one of the sorts above.</param>
    public static string Built(string what) => what + TYPE_BUILT;

    public static string Finished(string template) => template + TYPE_FINISHED;

    public static string Upgraded(string? buildingType, string? park) => Join(buildingType, park) + TYPE_UPGRADABLE_TYPE;

    public static string EnclosureExtended(string? template) =>
        Given(template) ? template + TYPE_ENCLOSURE_TYPE_EXTENDED : TYPE_ENCLOSURE_EXTENSIONS_USED;

    public static string ParkExtended(string? park) => Join(TYPE_PARK_EXTENDED, park);

    public static string TerrainEdited(string? terrain) => Given(terrain) ? terrain + TYPE_TERRAIN_TYPE_EDITED : TYPE_TERRAIN_EDITED;

    public static string PopularityCollected(string? subtype) =>
        Given(subtype) ? Join(subtype) + TYPE_DECORATION_SUBTYPE_POPULARITY_COLLECTED : TYPE_ALL_DECORATION_POPULARITY_COLLECTED;

    public static string Hired(string? employeeType, string? park) =>
        Join(Given(employeeType) ? $"employee_{employeeType}{TYPE_EMPLOYEES_HIRED}" : TYPE_ALL_EMPLOYEES_HIRED, park);

    /// <summary>A species goes before a type of enclosure.</summary>
    public static string Fed(string? species, string? enclosureType, string food) =>
        Given(species) ? $"{species}_{Join(food)}{TYPE_FED}"
        : Join(enclosureType, food) + (Given(enclosureType) ? TYPE_FED : TYPE_TOTAL_FED);

    /// <summary>A park goes before a species, and that before a type of enclosure.</summary>
    public static string Petted(string? species, string? enclosureType, string? park) =>
        Given(park) ? Join(park, "animal") + TYPE_PET
        : Given(species) ? species + TYPE_PET
        : Given(enclosureType) ? Join(enclosureType, "animal") + TYPE_PET
        : TYPE_TOTAL_PET;

    /// <returns>Those that are to be added up, as a species has no counter for all its needs.</returns>
    public static string[] NeedFulfilled(string? species, string? need) =>
        Given(need) ? [$"{For(TYPE_SPECIFIC_ANIMAL_NEED_FULFILLED, species)}_{Join(need)}"]
        : Given(species) ? [.. NeedFulfilled(species, "care"), .. NeedFulfilled(species, "food"), .. NeedFulfilled(species, "play")]
        : [TYPE_ANIMAL_NEED_FULFILLED];

    public static string Bred(string? species) => Given(species) ? species + TYPE_ANIMALS_BRED : TYPE_TOTAL_ANIMALS_BRED;

    /// <summary>How many species have had a baby in one of the parks.</summary>
    /// <param name="counters">The names of all that the player has.</param>
    /// <param name="parks">The ids of their templates.</param>
    public static int SpeciesBred(IEnumerable<string> counters, IEnumerable<string> parks) => (
        from park in parks
        let ending = Join(park) + TYPE_ANIMALS_BRED
        from counter in counters
        where counter != TYPE_TOTAL_ANIMALS_BRED && counter.EndsWith(ending, StringComparison.Ordinal)
        select counter[..^ending.Length]).Distinct().Count();

    /// <param name="species">It can't be left out.</param>
    /// <param name="age">"adult" or "baby"; anything else for both.</param>
    public static string Freed(string species, string age) =>
        species + Join(age) switch { "adult" => TYPE_ANIMALS_FREED_ADULT, "baby" => TYPE_ANIMALS_FREED_BABY, _ => TYPE_ANIMALS_FREED };

    public static string PatientBought(string? species) => TYPE_ANIMAL_BOUGHT + (Given(species) ? species : "all");

    public static string Sold(string item) => item + TYPE_PRODUCTS_SOLD;

    public static string Converted(string? product) => Given(product) ? getProductConvertedField(product!) : TYPE_ALL_CONVERTED;

    public static string MinigameFinished(string type) => Join(type) + TYPE_MINIGAME_FINISHED;

    public static string SpecialOfferBought(string period) => TYPE_SPECIAL_OFFER_BOUGHT + period;

    public static string WindowOpened(string window) => TYPE_WINDOW_OPENED_BASE_KEY + window;

    /// <summary>For a counter that is kept in all and for each species or kind of pack.</summary>
    public static string For(string counter, string? id) => Given(id) ? $"{counter}_{id}" : counter;

    private static bool Given(string? part) => !string.IsNullOrEmpty(part);

    private static string Join(params string?[] parts) => string.Join('_', parts.Where(Given)).ToLowerInvariant();
}
