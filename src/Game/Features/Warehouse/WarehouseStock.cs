using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Warehouse;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>What the player has in stock for his zoo.</summary>
public static class WarehouseStock
{
    /// <summary>For whichever of his parks. Patients wait for the Animal Hospital, and are none of his animals.</summary>
    public static int CountForZoo(this IWarehouseManager warehouse, MongoId productId) => warehouse.GetProductsUnfiltered()
        .Where(stack => productId.Equals(stack.ProductId) && Stacking.BelongsTo(stack.Info as IStoredAnimal, ParkType.Main))
        .Sum(static stack => stack.Count);
}
