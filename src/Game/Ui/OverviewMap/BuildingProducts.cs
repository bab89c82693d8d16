/*
 * Goes from a building's template name through its construction plan to the product template.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Finds what the player knows a building by.</summary>
internal static class BuildingProducts
{
    /// <summary>
    /// Throws a NullReferenceException if the building has no BuildingDataProvider or no plan is
    /// found.
    /// </summary>
    public static IProductTemplate ProductOfBuilding(this GameEntity building) => ServiceLocator.GetService<IConstructionManager>()
        .GetPlanForObject(building.GetModule<BuildingDataProvider>()!.TemplateName)!.ProductTemplate;
}
