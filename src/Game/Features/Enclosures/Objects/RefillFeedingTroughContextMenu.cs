/*
 * Lets the player pick a food for a trough and charges the trough with it. Opening fills in the
 * prices, sets which buttons can be clicked and publishes a hint. The click handlers all go
 * through Charge, which also closes the menu, and DeInit takes the hint back.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Offers the three sorts of food for a trough, without a bucket to drag.</summary>
public class RefillFeedingTroughContextMenu : ContextMenuBase
{
    public const string HINT_TYPE = "hint_refill_feeding_trough";

    public PriceDisplayConfig NormalPrice = null!, PremiumPrice = null!;

    /// <summary>Holds the three buttons.</summary>
    public SceneObject Foods = null!;

    private FeedingTroughModule Trough => Entity.GetModule<FeedingTroughModule>()!;

    public override void Init()
    {
        base.Init();
        InitPrices();
        // Without animals there is no price, and nothing to buy.
        foreach (var food in Foods.FindAllBelow<Button>()) food.Interactable = Trough.DataProvider.Container is { ContainsAnimals: true };
        ServiceLocator.GetService<IMessageBus>().Publish(new ShowHintMessage(this, new(HINT_TYPE, Loca.Get(HINT_TYPE))));
    }

    public void InitPrices()
    {
        // A trough outside an enclosure leaves both price displays untouched.
        if (Trough.EnclosureEntity is null) return;
        (NormalPrice.Price, PremiumPrice.Price) = (Trough.GetPrice(PriceOptionType.Normal), Trough.GetPrice(PriceOptionType.Premium));
    }

    [Operation]
    public void OnFreeClicked() => Charge(PriceOptionType.Free);

    [Operation]
    public void OnNormalClicked() => Charge(PriceOptionType.Normal);

    [Operation]
    public void OnPremiumClicked() => Charge(PriceOptionType.Premium);

    public void Charge(PriceOptionType food)
    {
        // The price is asked for again at the click, so the trough gets its current price and not
        // the one displayed since Init.
        Trough.Charge(food, Trough.GetPrice(food));
        Close();
    }

    protected override void DeInit()
    {
        base.DeInit();
        // Sender and type have to match those published in Init, as they tell which hint to hide.
        ServiceLocator.GetService<IMessageBus>().Publish(new HideHintMessage(this, HINT_TYPE));
    }
}
