/*
 * Shows one object that the objects page lists for the enclosure, in one of three states: placed,
 * still to be got, or locked by the player's level. Setting Data redraws the card, and a click
 * asks the enclosure window either to place the object or to open the shop.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>The card of an object that belongs into an enclosure: ticked off, or with a button that gets it.</summary>
public sealed class EnclosureObjectCollectionViewModel : ViewModelBehavior
{
    public ProductViewModel Product = null!;
    public SceneObject Card = null!, CollectedInfo = null!;
    public Button NotCollectedButton = null!;
    public LevelLockComponent LevelLock = null!;

    public ProductToolTipTrigger ToolTipTrigger => Card.Find<ProductToolTipTrigger>()!;

    /// <summary>None leaves its place empty.</summary>
    public EnclosureObjectCollectionData? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void OnClick()
    {
        if (Data is null) return;

        // MayPlace covers unlocking and the presence of animals but not the level, which only
        // decides whether the button is visible.
        if (Data.MayPlace) Object.Call(nameof(EnclosureWindow.Place), $"{Data.Product.Id}");
        else Object.Call(nameof(EnclosureWindow.GoToShopEnclosure));
    }

    private void Refresh()
    {
        Card.ActiveSelf = Data is not null;
        Product.Template = ToolTipTrigger.Product = Data?.Product;
        if (Data is null) return;

        // At level 4 an object for level 6 is locked; at level 6 it no longer is. One that is
        // placed shows neither button nor lock, whatever the level.
        var locked = Data.UserLevel < Data.Product.MinLevel;
        CollectedInfo.ActiveSelf = Data.Placed;
        NotCollectedButton.Object.ActiveSelf = !Data.Placed && !locked;
        LevelLock.Object.ActiveSelf = !Data.Placed && locked;
        LevelLock.Refresh(Data.Product.MinLevel, locked ? LevelLockState.Locked : LevelLockState.Unlocked);
        ToolTipTrigger.NeededUpgrade = Data.NeededUpgrade;
    }
}
