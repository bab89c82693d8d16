using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>Something on the panel of a need that the player drags to the animals: food, a pill, a plaster.</summary>
public abstract class NeedDragContainer : ViewModelBehavior, IDragObjectDataProvider
{
    private bool confirmationWindowOpen;

    public PriceDisplayConfig PriceDisplay = null!;
    public Text Bonus = null!;
    public Image Picture = null!;

    /// <summary>Stands in place of a price of nothing.</summary>
    public SceneObject ForFree = null!;

    /// <summary>What it looks like, on the panel and on the pointer.</summary>
    public abstract string Icon { get; }

    public abstract DragCursorType DragCursorType { get; }
    public virtual string ConfirmTitle => "popup_need_premium_title";
    public virtual string ConfirmText => "popup_need_premium_text";

    public EnclosureDataProvider? Enclosure { get; set; }
    public AnimalDataProvider? Animal { get; set; }
    public PriceOptionType PriceOption { get; set; }

    public IBasePrice Price => PriceDisplay.Price!;

    /// <summary>That of the panel on which it lies.</summary>
    public CareSession? Session => Object.FindAbove<NeedWidget>()?.Session;

    public Sprite? Sprite => IconUtils.GetIcon(Icon);
    public object? DragSource => this;
    public Transform? DragObjectPosition => Transform;

    /// <summary>Called once for each drag, so an heir tells its panel here that it was taken.</summary>
    public virtual DragDropControle? DragControle() => null;

    /// <summary>What costs diamonds is asked about first, and comes into the player's hand with his yes.</summary>
    public bool MayDrag()
    {
        if (confirmationWindowOpen || Session is not { } session || !Purse.Covers(Price)) return false;
        if (Price.UserConfirmationRequired) Confirm(session);
        return !Price.UserConfirmationRequired;
    }

    public void SetData(
        IBasePrice price, string bonusText, PriceOptionType priceOptionType, EnclosureDataProvider? enclosure, AnimalDataProvider? animal)
    {
        (PriceDisplay.Price, Bonus.Content) = (price, bonusText);
        (PriceOption, Enclosure, Animal) = (priceOptionType, enclosure, animal);
        (PriceDisplay.Object.ActiveSelf, ForFree.ActiveSelf) = (price.Amount > 0, price.Amount == 0);
        Picture.ShowIcon(Icon);
    }

    /// <summary>A hand shows that it is to be dragged.</summary>
    [Operation]
    public void OnClick() => EffectsHelper.ShowTutorialDragHand(WorldGUIUtils.Element2UIPosition(Picture));

    private void Confirm(CareSession session)
    {
        confirmationWindowOpen = true;
        Bus.Show(new ShowTextMessageYesNo(
            this, Loca.Count(ConfirmText, Price.Amount), Loca.Get(ConfirmTitle), "icon_currency_premium", _ => Take(),
            checkForSufficientBalance: true, closeDelegate: _ => confirmationWindowOpen = false));

        void Take()
        {
            var drags = Services.GetService<DragDropManager>();
            if (!session.IsOver && !drags.IsDragging) drags.DoDragDrop(this, Sprite, DragControle(), DragCursorType);
        }
    }
}
