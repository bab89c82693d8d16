using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>
/// A product that the player is about to place, once or several times in a row. A kind of product says how its entity is made and what the
/// server is told.
/// <code>
/// var control = new DecorationConstructionControl(product, buyItem: false, stack);
/// inputManager.StartInputMode(control.CreateConstructionInputMode(cellUnderPointer));
/// </code>
/// </summary>
/// <param name="product">What is placed.</param>
/// <param name="buyItem">More of it may be bought when the warehouse has none left.</param>
/// <param name="userProduct">The stack that it comes from, if there is one.</param>
/// <param name="mayContinuePlacement">When one stands, the next one is offered.</param>
public class EntityConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct, bool mayContinuePlacement)
{
    public IProductTemplate Product => product;

    /// <summary>When it is used up, the next piece comes from another stack of the product, if there is one.</summary>
    public IUserProduct? UserProduct { get; private set; } = userProduct;

    /// <summary>The warehouse had none when the latest mode was made.</summary>
    public bool BuyProduct { get; protected set; }

    /// <summary>One was bought in this series, so the player isn't asked about the price again.</summary>
    public bool hasBought { get; protected set; }

    /// <summary>None unless it has to be bought.</summary>
    public IShopItem? ShopItem => BuyProduct ? product.GetExtensionData<IShopItem>() : null;

    public IBasePrice? Price => ShopItem?.Price;

    /// <summary>Whether there is a next one.</summary>
    public virtual bool ContinuePlacing
    {
        get
        {
            if (!mayContinuePlacement || UserProduct is { Info: not null, Count: 0 }) return false;

            var level = ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
            if (buyItem && Warehouse.GetBuyCount(ProductId) < product.GetExtensionData<IShopItem>()?.GetCurrentBuyLimit(level)) return true;

            return InStock;
        }
    }

    /// <summary>There is one to take without buying it.</summary>
    internal bool InStock => (UserProduct?.Count ?? CountInWarehouse) > 0;

    internal PlacementSeries Series { get; } = new(product);

    protected IConstructionPlan Plan { get; } =
        product.GetExtensionData<IConstructionPlan>() ?? throw new ArgumentException($"Nothing is built from {product.Id}.");

    /// <summary>Of those that may be placed here.</summary>
    protected virtual int CountInWarehouse => Warehouse.GetProductCount(ProductId);

    protected static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    private string ProductId => product.Id.ToString();

    /// <summary>Puts a ghost into the park. The caller starts the mode.</summary>
    /// <param name="cell">Where the ghost begins: with its middle if it hangs on the pointer, else with its anchor.</param>
    /// <param name="checkFreeCellOnStart">It begins beside that cell instead, where there is room.</param>
    /// <param name="shouldZoom">The camera comes as near as suits its size.</param>
    /// <param name="shouldRevert">The camera goes back when this one mode ends, and not only with the series.</param>
    /// <param name="drag">The ghost hangs on the pointer until a button is let go, unless a place has been found for it.</param>
    /// <param name="rotation">In degrees; without it, the ghost looks at the player.</param>
    /// <param name="validatePrice">The player is asked before he pays a price that needs it.</param>
    public CreateEntityInputMode CreateConstructionInputMode(
        Cell cell, bool checkFreeCellOnStart = false, bool shouldZoom = true, bool shouldRevert = false, bool drag = true,
        float? rotation = null, bool validatePrice = true)
    {
        BuyProduct = CountInWarehouse == 0;
        if (!BuyProduct && !InStock) UserProduct = Warehouse.GetProducts().First(stack => stack.ProductId == ProductId && stack.Count > 0);
        if (ShopItem is { } item) ServiceLocator.GetService<IShopManager>().ToggleNew(item, false);
        else if (!BuyProduct && Warehouse.GetProducts().FirstOrDefault(stack => stack.IsNew && stack.ProductId == ProductId) is { } unseen)
            Warehouse.ToggleNew(unseen, false);

        var stepSize = Plan.Category == ConstructionCategory.Ground ? BaseParkManager.CurrentParkType.NavRectSize() : 1;
        return new(
            this, cell, stepSize, checkFreeCellOnStart, shouldZoom, shouldRevert, rotation, drag && !checkFreeCellOnStart, validatePrice);
    }

    public void CommitBought() => hasBought = true;

    /// <summary>Asked before the next one is offered.</summary>
    public virtual bool MayStartInputMode() => true;

    /// <summary>A mode has been made for it, and is about to start.</summary>
    public virtual void OnInputModeCreated() { }

    /// <summary>The ghost, in the player's park and turned to face him.</summary>
    public virtual GameEntity CreateEntity()
    {
        var entity = ServiceLocator.GetService<IFactoryManager>().CreateNewEntityFromPlan(Plan)
            ?? throw new InvalidOperationException($"Nobody builds {product.Id}.");
        if (Plan.VariantId is { } variant) entity.GetModule<ParkObjectDataProvider>()?.Data.VariantId = variant;
        entity.Spatial.Rotation += GetNearestNinetyRotation(ParkInputComponent.Instance.CameraComponent.CameraRotationOffset);
        return entity;
    }

    /// <summary>The ghost stays, and one leaves the warehouse for it.</summary>
    public virtual void Construct(GameEntity entity) =>
        new CreateEntityFromInventoryCommand(product, entity.GetModule<ParkObjectDataProvider>()!, UserProduct).Execute();

    /// <summary>Half way between two quarter turns, it is the smaller one.</summary>
    public static float GetNearestNinetyRotation(float degrees) =>
        Math.Sign(degrees) * (int)MathF.Ceiling((MathF.Abs(degrees) - 45) / 90) * 90;
}
