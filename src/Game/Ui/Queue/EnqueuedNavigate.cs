using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Queue;

/// <summary>Opens a window by itself, in a free moment. It waits for that in the queue.</summary>
public sealed class EnqueuedNavigate(Navigate navigate, IMessageBus bus) : IUIProvider
{
    private readonly INavigator navigator = ServiceLocator.GetService<INavigator>();
    private readonly IUIManager uiManager = ServiceLocator.GetService<IUIManager>();
    private MessageSubscriptionToken? closed;

    /// <summary>What the player clicks in the window answers over it, as over any other.</summary>
    public int Priority => closed is null ? 1 : 0;

    public bool ShowNext(out int index, out Type? uiElementType)
    {
        (index, uiElementType) = (0, typeof(EnqueuedNavigate));
        if (!FreeMoment.IsNow) return false;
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
