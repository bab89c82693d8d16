/*
 * Holds the three offers that pins and menu buttons lead to: clearing at once, starting a layer
 * and accelerating one. Each ends in a request that is handed to the payment manager, from the
 * callback of a popup or, for a start whose question the player has turned off, directly. The
 * requests change the debris, by its time or by AwaitsReply; the code here only asks, pays and
 * plays effects.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Debris;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Debris;

// What the player is asked before he pays. Each answer looks again whether there is still something to pay for.
public partial class DebrisDataProvider
{
    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();

    /// <summary>Offers to clear this one at once, or all that are in the park.</summary>
    public void ShowInstantCleanNotification()
    {
        List<DebrisDataProvider> all =
        [
            .. Owner.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.DEBRIS)
                .Select(static entity => entity.GetModule<DebrisDataProvider>()!),
        ];
        var ofThis = new PriceAmount(Template.PriceInstant, Data.Layer).Total;
        // With a single pile both offers cost the same, and the second button sends the request
        // for one as well. Otherwise ofAll is used for the popup and for the request alike, so
        // that the player pays the price he was shown.
        var ofAll = all.Count == 1 ? ofThis : new VOPrice(
            Clearing.PriceOfAll(all.Select(static debris => (debris.Template.PriceInstant.Amount, debris.Data.Layer))), Currency.Premium);
        // The discount shows only if the joint price is below the sum of price times layers. With
        // 3 layers at 5 and 1 layer at 10 that sum is 25, so a joint price of 24 shows it and one
        // of 25 doesn't.
        bus.Show(new ShowPopupMessage(
            this, typeof(InstantCleanAllDebrisNotification),
            [
                new(Loca.Get("popup_button_instant_clean_debris"), _ => CleanAtOnce(new InstantCleanDebrisRequest(this))),
                new(Loca.Get("popup_button_instant_clean_debris_all", "amount", $"{all.Count}"),
                    _ => CleanAtOnce(all.Count == 1 ? new InstantCleanDebrisRequest(this) : new InstantCleanAllDebrisRequest(all, ofAll))),
            ],
            new InstantCleanAllDebrisNotificationData
            {
                Title = Loca.Get("popup_instant_clean_debris_confirmation_title"),
                Content = Loca.Get("popup_instant_clean_debris_confirmation_text", "amount", $"{all.Count}"),
                Icon = Icons.INSTANT_REMOVE_DEBRIS, Prices = [ofThis, ofAll],
                // Rounded up, a few layers cost as much together as one by one.
                ShowDiscountPercent = ofAll.Amount < all.Sum(static debris => debris.Template.PriceInstant.Amount * debris.Data.Layer),
            }));
    }

    private void CleanAtOnce(BasePaymentRequest request)
    {
        // Effects play at this pile alone, even when all are cleared, and only if the manager
        // returned true.
        if (Payments.ExecuteRequest(request)) PlayEffects();
    }

    private void OfferStart()
    {
        var settings = ServiceLocator.GetService<ISettingsManager>();
        var request = new StartCleanDebrisRequest(this);
        if (settings.Settings.HideDebrisCleanConfirmation)
        {
            // Of two quick clicks, the second has nothing left to do.
            if (IsWaiting) Start();
            return;
        }

        // Layer counts what is left, the one about to be worked on included, so 1 means the last.
        var question = Data.Layer == 1 ? "popup_start_clean_debris_last_layer_text" : "popup_start_clean_debris_confirmation_text";
        request.ShowConfirmationPopup(
            Loca.Get("popup_start_clean_debris_confirmation_title"),
            Loca.Get(question, "minutes", $"{Template.Time}"), popup =>
            {
                if (popup is StandardNotification asked)
                {
                    // Saved before the start, so that the next OfferStart finds it and goes ahead
                    // without a popup.
                    settings.Settings.HideDebrisCleanConfirmation = asked.Toggle.On;
                    settings.SaveSettings(settings.Settings);
                }
                Start();
            }, Icons.DEBRIS, showToggle: true, toggleTitle: Loca.Get("popup_toggle_hide_debris_clean_confirmation_popup"));

        void Start() => Payments.ExecuteRequest(request);
    }

    private void OfferAcceleration()
    {
        // The time may have run out since the pin or button was shown; then there is nothing left
        // to accelerate.
        if (!IsCleaning) return;

        var request = new AccelerateCleanDebrisRequest(this);
        request.ShowConfirmationPopup(
            Loca.Get("popup_accelerate_clean_debris_confirmation_title"), Loca.Get("popup_accelerate_clean_debris_confirmation_text"),
            _ => Payments.ExecuteRequest(request), "");
    }
}
