using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>The tabs that all windows of the settings share. Each leads to a window of its own.</summary>
public sealed class WindowMenuButtons : ViewModelBehavior
{
    public Tab Infos = null!, Settings = null!, Notifications = null!, Profile = null!, Screen = null!, Credits = null!;

    [Operation]
    public void ShowInfos() => Show<InfoWindow>();

    [Operation]
    public void ShowSettings() => Show<SettingsWindow>();

    [Operation]
    public void ShowNotifications() => Show<NotificationsWindow>();

    [Operation]
    public void ShowProfile() => Show<ProfileWindow>();

    [Operation]
    public void ShowScreen() => Show<ScreenSettingsWindow>();

    [Operation]
    public void ShowCredits() => Show<CreditsWindow>();

    /// <summary>Windows are kept, and the player has left this one by another tab.</summary>
    protected override void Init()
    {
        base.Init();
        var own = Object.FindAbove<BaseWindow>() switch
        {
            SettingsWindow => Settings,
            NotificationsWindow => Notifications,
            ProfileWindow => Profile,
            ScreenSettingsWindow => Screen,
            CreditsWindow => Credits,
            _ => Infos,
        };
        foreach (var tab in (ReadOnlySpan<Tab>)[Infos, Settings, Notifications, Profile, Screen, Credits]) tab.Set(tab == own);
    }

    /// <summary>All look as if they were one window.</summary>
    private void Show<TWindow>() where TWindow : BaseWindow => Bus.Publish(new Navigate(this, typeof(TWindow)) { Animate = false });
}
