/*
 * Asks for a rating in a popup and, if the player agrees, opens the link to it. The preference
 * under Hide decides whether Show does anything. Rate sets it here, and RatingNotification sets or
 * clears it through its check box.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Integrations.Rating;

/// <inheritdoc cref="IRatingManager"/>
public sealed class RatingManager(IMessageBus bus) : IRatingManager
{
    /// <summary>The preference of a player who isn't asked any more.</summary>
    public const string Hide = "Pelmo_Rating_hide";

    private const string Count = "Pelmo_Rating_count";

    private static Preferences Preferences => World.Current.System<Preferences>();

    public void Show()
    {
        if (Preferences.Whole(Hide) == 1) return;
        // Counts only the times that the popup is asked for, since a hidden one has returned
        // above.
        Preferences.Set(Count, Preferences.Whole(Count) + 1);
        bus.Show(new ShowPopupMessage(
            this, typeof(RatingNotification),
            [
                new(Loca.Get("button_rating"), _ => Rate()),
                new(Loca.Get("alert_button_not_now"), null, NotificationButtonType.Negative),
            ],
            new RatingNotificationData { Title = Loca.Get("label_ratingtitle") }));
    }

    private void Rate()
    {
        // Set before the link is tried, so a player who agreed isn't asked again even if nothing
        // opens.
        Preferences.Set(Hide, 1);
        // A build that isn't in any store has nowhere to lead to.
        if (Loca.Exists("rating_link") && World.Current.System<Browser>().Open(Loca.Get("rating_link"))) return;
        bus.Show(new ShowTextMessage(this, Loca.Get("rating_thanks"), Loca.Get("label_ratingtitle"), "heart"));
    }
}
