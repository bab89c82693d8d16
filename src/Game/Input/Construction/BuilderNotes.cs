using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Tells a player who is elsewhere that the builders are done.</summary>
internal static class BuilderNotes
{
    public static void AnnounceEndOfWork(this ParkObjectDataProvider thing, string template, PushNotificationType type, EpochTime due)
    {
        if (ServiceLocator.GetService<IPushNotificationsManager>() is not { } notes || !notes.MaySendNotifications()) return;
        if (notes.GetTemplatesById(template) is not [var words, ..]) return;

        var name = ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(thing.TemplateName)?.ProductTemplate.Translation;
        notes.SendNotification(
            new(Loca.Get(words.TitleKey), Loca.Get(words.TextKey, "buildingName", name ?? ""), due.DateTime, type, thing.Data.Id)
            { LargeIconName = words.Icon });
    }
}
