/*
 * Counts what stands in the player's own park by template, in some cases grouped by kind or level
 * as well. Standing walks the entities of Own, so the numbers are those of his park even while he
 * visits somebody. The public methods pick a data class and a grouping, and the Count overloads
 * turn the result into dictionaries.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Kinds;

// How many of each template stand in the player's own park, counted anew each time.
public sealed partial class AllParksManager
{
    /// <summary>By species, then by level.</summary>
    public Dictionary<string, Dictionary<int, int>> GetAnimals() => Standing<AnimalDataProvider>()
        .GroupBy(static animal => animal.TemplateName)
        .ToDictionary(static species => species.Key, static species => species.CountBy(static animal => animal.Data.Level).ToDictionary());

    public Dictionary<DecorationSubType, Dictionary<string, int>> GetDecoProgress() =>
        Count(Standing<DecorationDataProvider>(), static deco => deco.Template.SubType);

    public Dictionary<EnclosureType, Dictionary<string, int>> GetEnclosureDecoProgress() =>
        Count(Standing<EnclosureDecoDataProvider>(), static deco => deco.Template.AllowedEnclosureType);

    public Dictionary<EnclosureObjectType, Dictionary<string, int>> GetEnclosureObjectProgress() =>
        Count(Standing<EnclosureObjectDataProvider>(), static thing => thing.Template.Type);

    /// <summary>Only those that are finished.</summary>
    public Dictionary<string, int> GetBuildings() => Count(Standing<BuildingDataProvider>().Where(static one => !one.UnderConstruction));

    /// <summary>
    /// OfType drops nulls as well as the data providers of other kinds, so one walk serves each
    /// data class.
    /// </summary>
    private static IEnumerable<T> Standing<T>() where T : ParkObjectDataProvider =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<ParkObjectDataProvider>()).OfType<T>();

    /// <summary>
    /// A template of which none stands has no entry, rather than a zero.
    /// </summary>
    private static Dictionary<string, int> Count(IEnumerable<ParkObjectDataProvider> things) =>
        things.CountBy(static thing => thing.TemplateName).ToDictionary();

    /// <summary>
    /// The Count with one argument serves each group: two "oak" and one "elm" of kind A give A with
    /// oak 2 and elm 1.
    /// </summary>
    private static Dictionary<TKind, Dictionary<string, int>> Count<T, TKind>(IEnumerable<T> things, Func<T, TKind> kindOf)
        where T : ParkObjectDataProvider where TKind : notnull => things.GroupBy(kindOf).ToDictionary(static kind => kind.Key, Count);
}
