/*
 * Builds the rows for the list of animals from three sources: the enclosures of the park on
 * screen, the stored information on the other parks, and the product templates that neither of
 * them uses up. Take joins them, and the ids from the first two decide what Missing leaves out.
 * ProductOf leads from a template name to a product, SpeciesOf from a product to its animal
 * template. Everything is read from the services during the call, so the result doesn't follow
 * later changes in the park.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Finds out which species the player keeps where, and which he is missing.</summary>
internal static class AnimalCensus
{
    /// <summary>Those of the park on screen, then those of his other parks, then the missing ones.</summary>
    /// <param name="types">The types of enclosure that count here and for missing species.</param>
    public static List<AnimalStatisticData> Take(IReadOnlyList<EnclosureType> types)
    {
        var homes = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<EnclosureDataProvider>()).OfType<EnclosureDataProvider>()
            .Where(home => types.Contains(home.Template.Type)).ToList();
        // Made into a list because it is used twice, for the ids and for the rows.
        var elsewhere = InOtherParks().ToList();
        // Takes the ids from SpeciesIn and not from the rows, since RowsOf may show just one
        // species of an enclosure. The others live there all the same and must not turn up as
        // missing.
        var kept = homes.SelectMany(SpeciesIn).Concat(elsewhere.Select(static row => row.Animal)).Select(static animal => animal.Id);
        return [.. homes.SelectMany(RowsOf), .. elsewhere, .. Missing([.. kept]).Where(row => types.Contains(row.EnclosureType))];
    }

    /// <summary>
    /// An enclosure with three species gives three rows if its template is shared in the current
    /// park, otherwise one row for the first species found.
    /// </summary>
    private static IEnumerable<AnimalStatisticData> RowsOf(EnclosureDataProvider home) =>
        SpeciesIn(home).Take(home.Template.SharedInCurrentPark ? int.MaxValue : 1)
            .Select(animal => new AnimalStatisticData(animal, home.Template.Type, [BaseParkManager.CurrentParkType]) { Enclosure = home });

    /// <summary>
    /// Five animals of one species give one product. An animal whose template name leads to no
    /// product is left out.
    /// </summary>
    private static IEnumerable<IProductTemplate> SpeciesIn(EnclosureDataProvider home) => home.Container
        .GetContainedModules<AnimalDataProvider>().Select(static animal => ProductOf(animal.TemplateName)).OfType<IProductTemplate>()
        .Distinct();

    /// <summary>
    /// The first animal stands for its whole group, so each info has to hold at least one.
    /// </summary>
    private static IEnumerable<AnimalStatisticData> InOtherParks() =>
        from info in ServiceLocator.GetService<ParkService>().VoParkHolder.GetAnimalInfosForAllParksExcept(BaseParkManager.CurrentParkType)
        let animal = ProductOf(info.Animal[0].TemplateId)
        let species = SpeciesOf(animal)
        where species is not null
        select new AnimalStatisticData(animal, species.AllowedEnclosureType, info.ParkTypes)
        {
            // The row gets a copy of the info with the template filled in, because the view reads
            // species, space and mates from it.
            Info = info with { AnimalTemplate = species },
        };

    private static IEnumerable<AnimalStatisticData> Missing(HashSet<MongoId> kept) =>
        from animal in ServiceLocator.GetService<IProductManager>().GetTemplates()
        where !kept.Contains(animal.Id)
        let species = SpeciesOf(animal)
        where species is not null
        select new AnimalStatisticData(animal, species.AllowedEnclosureType, animal.ParkTypes);

    private static IProductTemplate? ProductOf(string species) =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(species)?.ProductTemplate;

    /// <returns>None for all but animals in their usual colours.</returns>
    private static VOAnimalTemplate? SpeciesOf(IProductTemplate? product) =>
        product?.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.Animal, VariantId: null or "" } plan
            ? ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) as VOAnimalTemplate : null;
}
