/*
 * Announces a push notification for the time when work on a park object is due to end, naming the
 * object by its product's translation.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Tells a player who is elsewhere that the builders are done.</summary>
internal static class BuilderNotes
{
    /// <summary>
    /// Without a notifications manager nothing happens; without a plan the name is empty.
    /// </summary>
    public static void AnnounceEndOfWork(this ParkObjectDataProvider thing, string template, PushNotificationType type, EpochTime due) =>
        ServiceLocator.GetService<IPushNotificationsManager>()?.Announce(
            template, type, thing.Data.Id, due, "buildingName",
            ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(thing.TemplateName)?.ProductTemplate.Translation ?? "");
}
