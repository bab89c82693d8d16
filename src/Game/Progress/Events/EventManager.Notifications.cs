/*
 * Plans one push notification per suitable event template when EventManager receives a
 * SendPushNotificationMessage. NoteOf picks the kind of note, the notifications manager supplies
 * its words, and the template's start date becomes the time of sending.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Progress.Events.Boosters;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Progress.Events.Cashbacks;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Progress.Events.Hunts;

namespace Halvorn.Fennic.Progress.Events;

/// <content>Tells a player who is away that an event begins.</content>
public partial class EventManager
{
    private void PlanNotifications()
    {
        if (!HasEvents || ServiceLocator.GetService<IPushNotificationsManager>() is not { } notes) return;
        foreach (var template in Templates)
        {
            // Passed over are templates without a start date, kinds for which NoteOf has no note,
            // and notes without words. Of several wordings the first is taken.
            if (template.StartDate is not { } start || NoteOf(template) is not { } note
                || notes.GetTemplatesById(note) is not [var words, ..]) continue;
            var hunt = template as DecoEvent;
            // Only a DecoEvent fills the currency's name into the text and brings its own icon.
            var text = Loca.Get(words.TextKey, hunt is null ? [] : ["eventCurrency", hunt.GetCurrencyTranslation()]);
            notes.SendNotification(new(Loca.Get(words.TitleKey), text, start.DateTime, PushNotificationType.Event, template.Id)
            {
                LargeIconName = hunt?.CurrencyIcon ?? words.Icon,
            });
        }
    }

    private static string? NoteOf(IEventTemplate template) => template switch
    {
        DecoEvent => "push_notification_deco_event",
        CashbackEvent => "push_notification_cashback_event",
        AddBreedingChanceEvent => "push_notification_breeding_event",
        DiscountEvent => "push_notification_discount_event",
        BoosterEvent => "push_notification_booster_event",
        _ => null,
    };
}
