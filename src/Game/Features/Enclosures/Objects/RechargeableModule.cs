/*
 * Turns a click on the need pin into a paid recharge. The click builds one request from the
 * template's price and this module, then either pays at once or opens a popup whose callback pays
 * with that same request. Subclasses supply the texts, the effect and the pin, for which
 * CreateRechargePin does the common part.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The base of toys and baths, which a click on their pin makes ready again for a fixed price.</summary>
public abstract class RechargeableModule(
    EnclosureObjectDataProvider dataProvider, IMessageBus bus, NeedType need, NeedType patientNeed, PinModule pins)
    : EnclosureObjectChargeModule(dataProvider, bus, need, patientNeed, pins)
{
    /// <summary>The keys of what the player is asked.</summary>
    protected abstract (string Title, string Text) Question { get; }

    /// <summary>What he hears and sees when he has paid.</summary>
    protected abstract (string Sound, string Particles) Effect { get; }

    private static ISettingsManager Settings => ServiceLocator.GetService<ISettingsManager>();

    /// <summary>
    /// Without a ChargePrice the pin shows 0. The cast to uint relies on an amount that isn't
    /// negative.
    /// </summary>
    protected PinConfig CreateRechargePin(string type, string icon) => new(type, PinBaseType.RechargePin)
    {
        IconName = icon, Depth = 0,
        Data = new PinRechargeData { Price = (uint)(DataProvider.Template.ChargePrice?.Amount ?? 0), Currency = Currency.Default },
    };

    protected override void OnNeedPinClicked()
    {
        var request = new ChargeEnclosureObjectRequest(DataProvider.Template.ChargePrice, this);
        if (Settings.Settings.HideRechargeConfirmation) Pay(request);
        else
            request.ShowConfirmationPopup(
                Loca.Get(Question.Title), Loca.Get(Question.Text), popup => OnConfirmed(popup as StandardNotification, request),
                Icons.CURRENCY_DEFAULT, showToggle: true, toggleTitle: Loca.Get("popup_toggle_hide_recharge_confirmation_popup"));
    }

    private void OnConfirmed(StandardNotification? popup, ChargeEnclosureObjectRequest request)
    {
        // A popup of another type arrives as null after the cast in OnNeedPinClicked. It fails
        // this pattern, so the setting stays as it is and the payment goes ahead.
        if (popup is { Toggle.On: true })
        {
            // Saved before paying, so the choice is kept even if the payment then fails.
            Settings.Settings.HideRechargeConfirmation = true;
            Settings.SaveSettings(Settings.Settings);
        }
        Pay(request);
    }

    private void Pay(ChargeEnclosureObjectRequest request)
    {
        // Sound and particles wait for a true result; on false the method ends without either.
        if (!ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request)) return;
        Sounds.PlaySound(Effect.Sound);
        ShowEffect(Effect.Particles);
    }
}
