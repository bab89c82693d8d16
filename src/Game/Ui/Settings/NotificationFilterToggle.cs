using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>On as long as the player wants to see a kind of popup.</summary>
public sealed class NotificationFilterToggle : Toggle
{
    public NotificationFilter Filter { get; set; }

    private static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;

    protected override void OnCreate()
    {
        base.OnCreate();
        Changed += () =>
        {
            if (On) Settings.PopupNotificationFilterLevel &= ~Filter;
            else Settings.PopupNotificationFilterLevel |= Filter;
        };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Set(!Settings.PopupNotificationFilterLevel.HasFlag(Filter));
    }
}
