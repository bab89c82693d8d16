/*
 * Turns placed things, and templates that could be placed, into one common form, the Specimen, so
 * that conditions can compare them alike. The park that is loaded is read from its entities, and
 * the player's other parks from their stored records. Both ways end in the private Of, which fills
 * in park, template, kind and the values that suit the sort of thing.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Describes what the player has placed: by the entities in the park that is loaded, and by the records of his others.</summary>
internal static class Specimens
{
    private static Instance Own => ServiceLocator.GetService<IInstanceManager>().Own;

    /// <summary>The id of the template of his own park that is loaded; empty before the first one.</summary>
    public static string OwnPark => Own.ParkManager.ParkData?.TemplateId.Value ?? "";

    /// <summary>
    /// Leaves out the loaded park, because Everywhere already reads that one from its entities and
    /// would count it twice.
    /// </summary>
    public static IEnumerable<VOPark> OtherParks =>
        ServiceLocator.GetService<ParkService>().VoParkHolder.Parks.Where(static park => park.TemplateId.Value != OwnPark);

    /// <summary>
    /// Of gives null for what doesn't fit, and OfType drops it.
    /// </summary>
    public static IEnumerable<Specimen> Everywhere<TData>() where TData : VOParkObject =>
        Own.EntityManager.GetEntities().Select(Of<TData>).OfType<Specimen>().Concat(Elsewhere<TData>());

    /// <summary>
    /// Picks the groups of records that hold TData. Records whose template can't be found are
    /// skipped, except enclosure decorations, which go through with no kind.
    /// </summary>
    public static IEnumerable<Specimen> Elsewhere<TData>() where TData : VOParkObject =>
        from park in OtherParks
        from data in park.GetAllObjectsPackageWiseNotDistinct().OfType<IEnumerable<TData>>().SelectMany(static things => things)
        let template = PlanOf(data) is { } plan ? ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) : null
        where template is not null || data is VOEnclosureDeco
        select Of($"{park.TemplateId}", data, template);

    /// <returns>None for another sort of thing, and for a ghost that the player has yet to place.</returns>
    public static Specimen? Of<TData>(GameEntity entity) where TData : VOParkObject =>
        entity.GetModule<ParkObjectDataProvider>() is { Data: TData } thing && !entity.IsGhost
            ? Of(OwnPark, thing.Data, thing.Template) : null;

    /// <summary>
    /// The kind means something else for each sort: the enclosure for an animal, the subtype for a
    /// decoration. Other templates, and null, have none.
    /// </summary>
    public static string? KindOf(VOParkObjectTemplate? template) => template switch
    {
        VOAnimalTemplate species => $"{species.AllowedEnclosureType}",
        VOBuildingTemplate building => building.BuildingType?.TypeString,
        VODecorationTemplate decoration => $"{decoration.SubType}",
        VOEnclosureObjectTemplate thing => $"{thing.Type}",
        _ => null,
    };

    /// <summary>One that the player could place here.</summary>
    public static Specimen Of(VOParkObjectTemplate template) => new(
        OwnPark, $"{template.Id}", KindOf(template),
        Rarity: ServiceLocator.GetService<IConstructionManager>().GetPlanForObject($"{template.Id}")?.ProductTemplate.Rarity ?? default);

    /// <summary>
    /// Only animals get a level and a rarity, the latter from the plan of their own variant.
    /// Popularity is for decorations and is 0 for the rest.
    /// </summary>
    private static Specimen Of(string park, VOParkObject data, VOParkObjectTemplate? template) => data is VOAnimal animal
        ? new(park, data.TemplateId, KindOf(template), animal.Level, PlanOf(data, data.VariantId)?.ProductTemplate.Rarity ?? default)
        : new(park, data.TemplateId, KindOf(template), Popularity: (template as VODecorationTemplate)?.Popularity ?? 0);

    private static IConstructionPlan? PlanOf(VOParkObject data, string? variant = null) =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(data.TemplateId, variant);
}
