/*
 * Puts a sale pin on the trader's figure and opens the offer window when the figure or the pin is
 * clicked. Both ways end in EntityClicked, which publishes the navigation.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>Shows what the trader has when the player clicks on him or on his sign.</summary>
public sealed class TraderModule(IMessageBus bus) : IGameEntityModule, IEntityClickedModule, IPinActionHandler
{
    private readonly PinConfig sign = new("offer", PinBaseType.PersonalizedOfferPin) { IconName = "icon_sale_pin", RemoveOnClick = false };

    public GameEntity Owner
    {
        get;
        set
        {
            field = value;
            // The pin is shown just when the owner is set, so the entity needs its PinModule by
            // then; without one, no pin appears.
            value?.GetModule<PinModule>()?.ShowPin(sign);
        }
    } = null!;

    public bool EntityClicked(bool ownPark)
    {
        bus.Publish(new Navigate(this, typeof(PersonalizedOffersWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance));
        return true;
    }

    public void CommitPinAction(PinConfig clicked)
    {
        // Clicks on other pins are ignored.
        if (clicked == sign) EntityClicked(ownPark: true);
    }
}
