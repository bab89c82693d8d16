/*
 * Offers buttons that empty the warehouse or fill it from the current park. Offer draws each
 * button and puts a question between the press and the deed; the operation runs from the answer
 * "Yes". Selling goes through the warehouse stacks that IsForSale lets pass and hands them to the
 * shop. The four moves share MoveToWarehouse, which takes a kind of entity, the module to look for
 * and, for buildings and grounds, a condition that narrows the choice.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Popups;
using static Halvorn.Fennic.Park.Objects.GameEntityTypeZaz;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Sells all that is in the warehouse, or brings all things of a kind there, as if the player did it one by one.</summary>
public sealed class ParkDebugView : AbstractDebugMode
{
    public override string Name => "Park Management";
    public override string Description => "Convenience functions for managing your park";
    public override int Priority => 1;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        Offer(sketch, "Sell all products in warehouse", "sell all products in your inventory/warehouse", SellAllProductsInWarehouse);
        // The title is given here because the question's heading differs from the button's text;
        // the other buttons leave it out and their name serves as heading.
        Offer(
            sketch, "Move all enclosures to warehouse", "move all enclosures of your current park to your inventory/warehouse",
            MoveAllEnclosuresToWarehouse, title: "Move all enclosure to warehouse");
        Offer(
            sketch, "Move all decorations to warehouse", "move all decorations of your current park to your inventory/warehouse",
            MoveAllDecorationsToWarehouse);
        Offer(
            sketch, "Move all small buildings to warehouse",
            "move all small buildings (stores and waste bins only) of your current park to your inventory/warehouse",
            MoveAllSmallBuildingsToWarehouse);
        Offer(
            sketch, "Move all grounds to warehouse",
            "move all grounds (paths, not terrain) of your current park to your inventory/warehouse", MoveAllGroundsToWarehouse);
    }

    /// <summary>A button that asks before it does anything. The panel makes room for the question.</summary>
    private void Offer(Sketch sketch, string name, string deed, Action operation, string? title = null)
    {
        if (!sketch.Button(name, style: DebugView.BUTTON_STYLE)) return;
        // Nothing has been sold or moved when this returns. The operation is kept in the callback
        // of "Yes", while "No" has no callback at all.
        Bus.Show(new ShowTextMessage(
            this, $"This will {deed}. This action cannot be made undone. Are you really sure?", title ?? name, "",
            [new("Yes", _ => operation()), new("No", null)]));
        ClosePanel();
    }

    private static void SellAllProductsInWarehouse()
    {
        var shop = ServiceLocator.GetService<IShopManager>();
        // ToList finishes the selection before the first sale, so the loop does not walk through a
        // collection that selling may change.
        foreach (var stack in ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProducts().Where(IsForSale).ToList())
        {
            // Without shop data there is nothing to hand to SellItem, so such a stack stays in the
            // warehouse. Otherwise the full count of the stack is sold in one call.
            if (stack.ProductTemplate.GetExtensionData<ProductShopInfo>() is not { } item) continue;
            Log.Info($"Selling: {stack.ProductTemplate.Id}...");
            shop.SellItem(item, stack.Count, stack.Id);
        }
    }

    /// <summary>Without the houses that hold a park, and what has an effect of its own.</summary>
    private static bool IsForSale(IUserProduct stack)
    {
        // All four conditions must hold: something in the stack, at least one category of
        // Construction or Special, no special product info, and no house that holds a park. The
        // factory lookup in HoldsPark comes last, so stacks ruled out earlier never get that far.
        var product = stack.ProductTemplate;
        return stack.Count > 0 && product.Categories.Any(static category => category is ProductCategory.Construction or ProductCategory.Special)
            && product.GetExtensionData<ISpecialProductInfo>() is null && !HoldsPark(product.GetExtensionData<IConstructionPlan>());
    }

    /// <summary>
    /// Goes from the plan to the template and from there to its building type, which is compared
    /// with those of the special parks. A product without a plan, or a template that is no building
    /// or has no type, counts as not holding a park and can still be sold.
    /// </summary>
    private static bool HoldsPark(IConstructionPlan? plan) =>
        plan is not null && ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOBuildingTemplate { BuildingType: { } type }
        && ParkTypeExtensions.SpecialTypes.Any(park => park.GetBuildingType() == type);

    private static void MoveAllEnclosuresToWarehouse() => MoveToWarehouse<ParkObjectDataProvider>(ENCLOSURES, "enclosure");

    private static void MoveAllDecorationsToWarehouse() => MoveToWarehouse<ParkObjectDataProvider>(DECORATIONS, "decoration");

    /// <summary>
    /// The entity kind covers more buildings than the button promises, so the condition lets
    /// through stores and waste bins and leaves the others standing.
    /// </summary>
    private static void MoveAllSmallBuildingsToWarehouse() => MoveToWarehouse<BuildingDataProvider>(
        BUILDINGS, "building", static building => building.BuildingType == BuildingType.STORE || building.BuildingType == BuildingType.WASTE_BIN);

    /// <summary>
    /// Grounds that avoid the context menu stay where they are.
    /// </summary>
    private static void MoveAllGroundsToWarehouse() =>
        MoveToWarehouse<GroundDataProvider>(GROUNDS, "ground", static ground => !ground.AvoidContextMenuWhenHandled);

    /// <summary>
    /// T names both the module to take from each entity and what the condition is asked about.
    /// </summary>
    private static void MoveToWarehouse<T>(GameEntityType kind, string name, Func<T, bool>? moves = null) where T : ParkObjectDataProvider
    {
        var park = ServiceLocator.GetService<IInstanceManager>().Current;
        // In a park that is not the player's own, nothing is removed, and there is no message
        // about it.
        if (!park.IsOwn) return;
        // OfType drops entities without such a module. The list is complete before the first
        // removal, because removing things while going through the park's entities could upset the
        // enumeration.
        foreach (var thing in park.EntityManager.GetEntitiesOfType(kind).Select(static entity => entity.GetModule<T>()).OfType<T>().ToList())
        {
            // Without a condition the result is null, which is not equal to false, so everything
            // is moved. With one, just the things it answers with false are skipped.
            if (moves?.Invoke(thing) == false) continue;
            Log.Info($"Removing {name} {thing.TemplateName} at X={thing.Owner.Spatial.X}, Y={thing.Owner.Spatial.Y}");
            thing.CommitEntityRemoval(duplicateRemoval: false);
        }
    }
}
