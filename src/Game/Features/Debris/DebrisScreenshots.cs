/*
 * Opens the popup for clearing at once with fixed values, so that it can be pictured without any
 * debris in a park. The buttons get null in place of a callback, so no payment hangs on them.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Shows the offer to clear debris at once for its picture.</summary>
internal sealed class DebrisScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// Prices keep the order of the real offer, one and then all: 20 and 45 here. The discount is
    /// switched on directly, as nothing compares prices.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(InstantCleanAllDebrisNotification), () => Show<InstantCleanAllDebrisNotification>(
            new InstantCleanAllDebrisNotificationData
            {
                Title = Loca.Get("popup_instant_clean_debris_confirmation_title"),
                Content = Loca.Get("popup_instant_clean_debris_confirmation_text", "amount", "4"),
                Icon = Icons.INSTANT_REMOVE_DEBRIS, ShowDiscountPercent = true,
                Prices = [new VOPrice(20, Currency.Premium), new VOPrice(45, Currency.Premium)],
            },
            new(Loca.Get("popup_button_instant_clean_debris"), null),
            new(Loca.Get("popup_button_instant_clean_debris_all", "amount", "4"), null))),
    ];
}
