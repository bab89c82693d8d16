/*
 * Opens the rating prompt if the notification is ShopRate; with another value Execute does
 * nothing.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Integrations.Rating;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Asks the player for a favour.</summary>
public class ShowSpecificNotificationAction : VOAction
{
    public DefinedNotification NotificationToShow { get; set; }

    /// <summary>
    /// Only ShopRate needs the rating manager, so other values count as supported without a look at
    /// it.
    /// </summary>
    public override bool IsSupported =>
        NotificationToShow != DefinedNotification.ShopRate || ServiceLocator.GetService<IRatingManager>() is not null;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        if (NotificationToShow == DefinedNotification.ShopRate) ServiceLocator.GetService<IRatingManager>().Show();
    }
}
