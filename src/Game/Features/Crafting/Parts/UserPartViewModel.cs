/*
 * Shows one stack of parts in a slot: setting Part redraws the slot, and so does the message about
 * new warehouse items, since the count is read from Part on each refresh and not kept here. Part
 * decides what is drawn and what a click passes on, Data only what is dragged. The two are set
 * separately, so a slot can show a part that can't be dragged.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>A stack of parts in the frame of its rarity, with how many it takes. A click calls "PartSelected" above it.</summary>
public class UserPartViewModel : ViewModelBehavior, IDragObjectDataProvider
{
    public SceneObject OccupiedState = null!, EmptyState = null!, NewIcon = null!;
    public ProductImage ProductImage = null!;
    public RarityBorder Border = null!;
    public ProgressBar CollectionProgress = null!;

    public IUserProduct? Part
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>What is dragged, in a window that lets the player drag it.</summary>
    public IUserProduct? Data { get; set; }

    public virtual Sprite? Sprite => Data is null ? null : ProductUtils.GetProductImageSprite(Data.ProductTemplate);
    public virtual object? DragSource => Data;
    public virtual Transform? DragObjectPosition => Transform;
    public virtual DragDropControle? DragControle() => new();
    public virtual DragCursorType DragCursorType => DragCursorType.Default;
    /// <summary>
    /// With no Data the left side is null, and null == false is false, so an empty slot can't be
    /// dragged; nor can a product that carries special info.
    /// </summary>
    public virtual bool MayDrag() => Data?.ProductTemplate.HasExtensionData<ISpecialProductInfo>() == false;

    [Operation]
    public void OnClick()
    {
        if (Part is not null) Object.Call("PartSelected", Part);
    }

    public void Refresh()
    {
        (OccupiedState.ActiveSelf, EmptyState.ActiveSelf) = (Part is not null, Part is null);
        // An empty slot ends here: picture, border and bar keep the values of the last part until
        // another is set.
        if (Part is not { ProductTemplate: var product }) return;

        (ProductImage.Product, Border.Rarity, NewIcon.ActiveSelf) = (product, product.Rarity, Part.IsNew);
        CollectionProgress.Style = RarityProgressBarDefinition.Of(product.Rarity).Foreground;
        CollectionProgress.UpdateCurrentAndMaxAmount(Part.Count, Part.Parts.Required);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<NewWarehouseItemsMessage>(_ => Refresh());
    }
}
