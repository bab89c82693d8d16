using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input;

/// <summary>The keys that close windows go on to close a bar, close the menus, and then leave the game if the player means it.</summary>
public sealed class ReturnButtonAppCloser : Component
{
    protected override void OnUpdate(float seconds)
    {
        var input = World.System<InputState>();
        if (!input.Pressed(Key.Escape) && !input.Pressed(Key.Back)) return;

        var modes = ServiceLocator.GetService<IInputManager>();
        var window = ServiceLocator.GetService<INavigator>().CurrentNavigate?.WindowInstance;
        if (window is null && World.FindAll<NeedWidget>().FirstOrDefault(static panel => panel.Session is not null) is { } care)
        {
            care.OnCancel();
            return;
        }
        if (!modes.IsDefaultInputMode())
        {
            if (modes.GetCurrentInputMode() is not ICommittableInputMode) return;

            // Shop and warehouse can be opened meanwhile, and lie in front of what is being placed.
            if (window is IPlacementOrigin) window.OnCancel();
            else modes.StopInputMode(InputModeStop.Cancel);
            return;
        }
        // A bar without a frame leaves the keys to the park, so they come here.
        if (window is not null)
        {
            window.OnCancel();
            return;
        }
        var bus = ServiceLocator.GetService<IMessageBus>();
        if (ParkInputComponent.Instance.ContextMenuOpen)
        {
            bus.Publish(new HideContextMenuMessage(this));
            return;
        }
        if (MenuButtons.Instance is { Unfolded: true } menu)
        {
            menu.ToggleButtons(false);
            return;
        }
        bus.Show(new ShowTextMessageYesNo(
            this, Loca.Get("notification_close_app_content"), Loca.Get("notification_close_app_title"), "icon_close", _ => Quit()));
    }

    /// <summary>What has not been sent yet is sent on the way out.</summary>
    private void Quit()
    {
        ServiceLocator.GetService<IMessageBus>().Publish(new ReturnButtonAppClosedMessage(this));
        World.System<Lifecycle>().Quit();
    }
}
