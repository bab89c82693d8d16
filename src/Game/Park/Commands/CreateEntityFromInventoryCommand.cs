using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Park.Commands;

/// <summary>The player has placed something from the warehouse.</summary>
/// <param name="product">What it was there.</param>
/// <param name="entity">What it is in the park.</param>
/// <param name="userProduct">The stack that it comes from; the first one of the product if none is given.</param>
public class CreateEntityFromInventoryCommand(IProductTemplate product, ParkObjectDataProvider entity, IUserProduct? userProduct = null)
    : CreateEntityCommand(entity)
{
    protected IUserProduct UserProduct { get; } = userProduct ?? Find(product);

    /// <summary>It has never been placed before.</summary>
    protected bool IsNew { get; } = (userProduct ?? Find(product)).XpCount > 0;

    private static string ParkId => $"{ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id}";
    private static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();
    private IConstructionPlan Plan => product.GetExtensionData<IConstructionPlan>()!;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Entity.UpdatePosition();
        if (IsNew)
        {
            ServiceLocator.GetService<IUserLevelProvider>().GrantXp(Plan.PlacementXp, Entity.Owner.Spatial!.Cell.ToWorldPos());
            ServiceLocator.GetService<IStatistics>().Raise([.. Tallies.Built(Entity.TemplateName), .. TalliesOfKind(ParkId)]);
        }
        Warehouse.RemoveProductById(UserProduct.Id, 1, used: true);
    }

    /// <summary>What is counted for a new thing of its kind.</summary>
    protected virtual Tally[] TalliesOfKind(string park) => [];

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("user_product_id", UserProduct.Id);
        if (Plan.VariantId is { } variant) data.Add("variant_id", variant);
    }

    private static IUserProduct Find(IProductTemplate product) => Warehouse.GetProduct(product.Id.ToString(), ignoreInfoMatch: true)
        ?? throw new InvalidOperationException($"The warehouse has no {product.Id}.");
}
