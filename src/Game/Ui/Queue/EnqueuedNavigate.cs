using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Queue;

/// <summary>Opens a window once no other one is open. It waits in the queue, and holds back popups until its window closes.</summary>
public sealed class EnqueuedNavigate(Navigate navigate, IMessageBus bus) : IUIProvider
{
    private readonly INavigator navigator = ServiceLocator.GetService<INavigator>();
    private readonly IUIManager uiManager = ServiceLocator.GetService<IUIManager>();
    private MessageSubscriptionToken? closed;

    public int Priority => 1;

    public bool ShowNext(out int index, out Type? uiElementType)
    {
        (index, uiElementType) = (0, typeof(EnqueuedNavigate));
        if (uiManager.HasWindow || PopupManager.Instance is { HoldsBack: true }) return false;
        navigate.HasTurn = true;
        bus.Publish(navigate);
        if (navigator.CurrentNavigate == navigate)
        {
            closed = bus.Subscribe<WindowClosedMessage>(OnWindowClosed);
            return true;
        }
        // It can't be opened, and never will be.
        uiManager.Withdraw(this);
        return false;
    }

    private void OnWindowClosed(WindowClosedMessage message)
    {
        if (message.WindowType != navigate.ScreenType) return;
        closed!.Dispose();
        uiManager.UIElementRemoved(typeof(EnqueuedNavigate));
    }
}
