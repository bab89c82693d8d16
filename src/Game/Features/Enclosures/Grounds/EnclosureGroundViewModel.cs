/*
 * Fills one cell of the floor list and turns clicks on it into calls to the selection window. The
 * window's list sets the floor and its shop template first and the player's stock last, because
 * only setting the stock redraws the cell. Stock and price together decide which picture is shown
 * and whether a click leads to a floor that can be confirmed or to the way to the shop.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>One floor in the list, with how many of it the player has. One that he lacks is pale.</summary>
public sealed class EnclosureGroundViewModel : ViewModelBehavior, IDragObjectDataProvider
{
    private Routine? hand;

    public Card Card = null!;
    public ProductImage ProductImageActive = null!, ProductImageInactive = null!;
    public Text Name = null!;
    public Badge Count = null!;
    public SceneObject NewIcon = null!;

    public UserProductToolTipTrigger ToolTipTrigger => Card.Object.Find<UserProductToolTipTrigger>()!;

    public ProductToolTipTrigger ProductToolTipTrigger => Card.Object.Find<ProductToolTipTrigger>()!;

    public VOEnclosureGroundTemplate? GroundTemplate { get; set; }

    /// <summary>None hides it.</summary>
    public IProductTemplate? ProductTemplate { get; set => ProductToolTipTrigger.Product = field = value; }

    /// <summary>None if the player has never had any. It is set last, for then all is shown.</summary>
    public IUserProduct? Data
    {
        get;
        set
        {
            ToolTipTrigger.Product = field = value;
            Refresh();
        }
    }

    /// <summary>Now and then a hand shows how it is dragged.</summary>
    public bool ShowTutorialHand { get; set; }

    public Sprite? Sprite => Data is null ? null : ProductUtils.GetProductImageSprite(Data.ProductTemplate);

    public object? DragSource => Data;

    public Transform DragObjectPosition => Transform;

    public DragCursorType DragCursorType => DragCursorType.Default;

    /// <summary>
    /// Without stock the comparison is null == false, which is false, so a floor that the player
    /// has never had can't be dragged.
    /// </summary>
    public bool MayDrag() => Data?.ProductTemplate.HasExtensionData<ISpecialProductInfo>() == false;

    public DragDropControle DragControle() => new();

    /// <summary>The usual floor costs nothing, so it can always be laid again.</summary>
    private bool IsFree => ProductTemplate?.GetExtensionData<ProductShopInfo>()?.Price is { Amount: 0 };

    /// <summary>
    /// With no stock at a price of 0 this is true; with a count of 0 at a price of 5 it is false.
    /// </summary>
    private bool IsOwned => Data?.Count > 0 || IsFree;

    [Operation]
    public void OnClick()
    {
        if (ProductTemplate is null || GroundTemplate is null) return;

        // The operation is called by its name with the floor as its argument, so both operations
        // must keep taking a VOEnclosureGroundTemplate.
        Object.Call(
            IsOwned ? nameof(EnclosureGroundSelectionWindow.ShowPreview) : nameof(EnclosureGroundSelectionWindow.ShowPreviewNotBought),
            GroundTemplate);
    }

    protected override void DeInit()
    {
        base.DeInit();
        StopRoutine(hand);
    }

    private void Refresh()
    {
        // Each new stock comes through here, so the running hand is stopped before another may
        // start; else two would move over one card.
        StopRoutine(hand);
        Object.ActiveSelf = ProductTemplate is not null;
        if (ProductTemplate is null) return;

        (Name.Content, Count.Label, NewIcon.ActiveSelf) = 
            (ProductTemplate.Translation, IsFree ? Loca.Get("enclosure_selection_free") : $"{Data?.Count ?? 0}x", Data?.IsNew == true);
        (ToolTipTrigger.Enabled, ProductToolTipTrigger.Enabled) = (Data is not null, Data is null);
        (ProductImageActive.Object.ActiveSelf, ProductImageInactive.Object.ActiveSelf) = (IsOwned, !IsOwned);
        (IsOwned ? ProductImageActive : ProductImageInactive).Product = ProductTemplate;
        if (ShowTutorialHand && Data is not null && Object.Active)
            hand = StartRoutine(EffectsHelper.RepeatTutorialDragHand(Card));
    }
}
