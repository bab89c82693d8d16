namespace Halvorn.Fennic.Ui.Settings;

/// <summary>On as long as the player wants to see a kind of popup.</summary>
public sealed class NotificationFilterToggle : BaseSettingToggle
{
    public NotificationFilter Filter { get; set; }

    protected override bool Setting
    {
        get => !Settings.PopupNotificationFilterLevel.HasFlag(Filter);
        set => Settings.PopupNotificationFilterLevel = value
            ? Settings.PopupNotificationFilterLevel & ~Filter : Settings.PopupNotificationFilterLevel | Filter;
    }
}
