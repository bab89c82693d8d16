/*
 * Handles the placing of a building: Construct runs the command that creates it, and IsBin tells
 * the base class whether placing may continue.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Places a building. Only bins are placed one after another.</summary>
public sealed class BuildingConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: IsBin(product))
{
    public override void Construct(GameEntity entity) =>
        new CreateBuildingCommand(Product, entity.GetModule<BuildingDataProvider>()!, UserProduct).Execute();

    /// <summary>
    /// A product without a construction plan, or whose plan belongs to something other than a
    /// building, is no bin, so placing ends after one.
    /// </summary>
    private static bool IsBin(IProductTemplate product) => product.GetExtensionData<IConstructionPlan>() is { } plan
        && ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOBuildingTemplate building
        && building.BuildingType == BuildingType.WASTE_BIN;
}
