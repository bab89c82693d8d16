using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Crafting.Consumables;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>One stack in the warehouse's list. It is dragged into the park to be placed, and clicked to be sold or used.</summary>
public sealed class WarehouseProductViewModel : ViewModelBehavior, IDragObjectDataProvider
{
    private Routine? hand;
    private (IUserProduct? Stack, double Time) clicked;

    public ProductImage ProductImage = null!;
    public Text Name = null!;
    public Badge Count = null!;
    public SceneObject NewIcon = null!;

    public List<BaseUserProductView> UserProductViews { get; } = [];

    /// <summary>Now and then a hand shows how it is dragged.</summary>
    public bool ShowTutorialHand { get; set; }

    /// <summary>None hides it.</summary>
    public IUserProduct? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public Sprite? Sprite => Data is null ? null : ProductUtils.GetProductImageSprite(Data.ProductTemplate);
    public object? DragSource => Data;
    public Transform DragObjectPosition => Transform;
    public DragCursorType DragCursorType => DragCursorType.Default;

    /// <summary>What is used instead of placed says so.</summary>
    public bool MayDrag()
    {
        if (Data?.ProductTemplate is not { } product) return false;
        if (!product.HasExtensionData<ISpecialProductInfo>() && !product.HasExtensionData<IConsumable>()) return true;
        DragWarehouseInputMode.Explain(Bus, this, "drag_product_click");
        return false;
    }

    /// <summary>What the shop has stopped offering, as the decoration of a past event, can be placed all the same.</summary>
    public DragDropControle DragControle() => Data is not null
        && Services.GetService<ProductShopInfoHandler>().GetConstructionControle(Data.ProductTemplate, buyItem: false, Data) is { } control
        ? new DragWarehouseControl(control) : new DragDropControle();

    [Operation]
    public void OnClick()
    {
        if (Data?.ProductTemplate is not { } product) return;
        // The first half of a double click may have used up what lay here. The second isn't meant for what has moved up.
        if (Data != clicked.Stack && World.Clock.Time - clicked.Time < Gesture.Quick) return;
        clicked = (Data, World.Clock.Time);
        if (ParkWithin(product) is { } park)
        {
            park.ProductNotSellable(out var title, out var text);
            ShowPopup(text!, title, WarehouseWindow.Advisor);
        }
        else if (product.GetExtensionData<ISpecialProductInfo>() is { } special) special.HandleEffect();
        else if (product.GetExtensionData<IConsumable>() is { } consumable) Consume(consumable, Data);
        else Object.Call(nameof(WarehouseWindow.SellProduct), this);
    }

    /// <summary>What it brings flies to its balance.</summary>
    private void Consume(IConsumable consumable, IUserProduct stack)
    {
        if (!consumable.MayConsume(out var reason))
        {
            ShowPopup(reason, stack.ProductTemplate.Translation);
            return;
        }
        var place = WorldGUIUtils.Element2UIPosition(Object.Find<Element>()!);
        Services.GetService<IConsumablesManager>().Consume(stack);
        foreach (var effect in consumable.Effects.OfType<IVisualizableAction>()) effect.PlayExecuteEffect(place);
    }

    public void ShowDragHand() => EffectsHelper.ShowTutorialDragHand(WorldGUIUtils.Element2UIPosition(Object.Find<Element>()!));

    protected override void Init()
    {
        base.Init();
        RestartHand();
    }

    private void Refresh()
    {
        Object.ActiveSelf = Data is not null;
        RestartHand();
        Object.Find<UserProductToolTipTrigger>()!.Product = Data;
        if (Data is null) return;
        ProductImage.Product = Data.ProductTemplate;
        (Name.Content, Count.Label, NewIcon.ActiveSelf) =
            (Data.ProductTemplate.Translation, $"{StringUtils.FormatNumber(Data.Count)}x", Data.IsNew);
        foreach (var view in UserProductViews) view.Product = Data;
    }

    private void RestartHand()
    {
        StopRoutine(hand);
        if (ShowTutorialHand && Data is not null && Object.Active)
            hand = StartRoutine(EffectsHelper.RepeatTutorialDragHand(Object.Find<Element>()!));
    }

    /// <summary>The special park that is inside of this building.</summary>
    private ParkType? ParkWithin(IProductTemplate product) => product.GetExtensionData<IConstructionPlan>() is { } plan
        && Services.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOBuildingTemplate building
        && Array.FindAll(ParkTypeExtensions.SpecialTypes, park => park.GetBuildingType() == building.BuildingType) is [var within]
            ? within : null;
}
