using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Queue;

/// <inheritdoc cref="IUIManager"/>
public sealed class UIManager(IMessageBus messageBus, IInputManager input) : InitializableService(messageBus), IUIManager
{
    private readonly List<IUIProvider> queue = [];
    private readonly List<StackedQueueEntry> stack = [];

    /// <summary>What is on the screen. Only who has a higher priority than all of it may cover it.</summary>
    private readonly List<Shown> screen = [];

    /// <summary>What has left the screen again while it was only just being shown.</summary>
    private readonly List<Type?> fleeting = [];

    /// <summary>A provider is being asked whether it has something to show. It may take the screen, so all others wait for its answer.</summary>
    private bool asking;

    /// <summary>Somebody wanted the screen meanwhile.</summary>
    private bool asksAgain;

    public event EventHandler? OnNextUIShown;

    public bool HasWindow => stack.Count > 0 || ServiceLocator.GetService<INavigator>() is { CurrentNavigate: not null };

    public void UIElementRemoved(Type? uiElementType = null)
    {
        var place = uiElementType is null ? screen.Count - 1 : screen.FindLastIndex(shown => shown.Type == uiElementType);
        if (place >= 0)
        {
            // One that only makes room for another stays on the stack.
            if (screen[place].Stacked is { } entry && entry == stack.LastOrDefault()) stack.RemoveAt(stack.Count - 1);
            screen.RemoveAt(place);
        }
        else if (asking) fleeting.Add(uiElementType);
        ShowNext();
    }

    public void AddToQueue(IUIProvider provider, bool askedFor = false)
    {
        queue.Add(provider);
        if (askedFor)
        {
            stack.Clear();
            CloseStacked();
        }
        ShowNext();
    }

    public void AddToStackQueue(IUIProvider provider, Type uiElementType, Action? openCallback, Action closeCallback, bool startNewStack)
    {
        if (startNewStack) stack.Clear();
        stack.Add(new(provider, uiElementType, openCallback, closeCallback));
        ShowNextInStack();
    }

    public void ShowNext()
    {
        asksAgain = asking;
        if (asking) return;
        if (stack is [.., var top] && queue is [var first, ..] && first.Priority < top.Provider.Priority) ShowNextInStack();
        // A popup may have waited behind a window that it is to cover.
        if (ShowNextInQueue()) ShowNext();
        else ShowNextInStack();
    }

    public void Withdraw(IUIProvider provider)
    {
        queue.RemoveAll(waiting => waiting == provider);
        stack.RemoveAll(entry => entry.Provider == provider);
    }

    protected override void InitializeSelf()
    {
        input.OnInputModeChanged += OnInputModeChanged;
        AddSubscribtionForCleanup(Bus.Subscribe<LoadingScreenHiddenMessage>(_ => ShowNext()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        input.OnInputModeChanged -= OnInputModeChanged;
        queue.Clear();
        stack.Clear();
        screen.Clear();
    }

    private void OnInputModeChanged(object? sender, EventArgs e) => ShowNext();

    private bool ShowNextInQueue()
    {
        // Whoever is asked may bring others into the queue.
        foreach (var provider in queue.ToArray())
        {
            if (screen.Exists(shown => shown.Provider.Priority >= provider.Priority)) continue;
            if (!LetShow(provider, out var index))
            {
                if (asksAgain) return true;
                continue;
            }
            Dequeue(provider, index);
            OnNextUIShown?.Invoke(this, EventArgs.Empty);
            return true;
        }
        return false;
    }

    /// <returns>Whether it has shown something. That may be gone again already, and then holds up nobody.</returns>
    private bool LetShow(IUIProvider provider, out int index)
    {
        asking = true;
        try
        {
            var shows = provider.ShowNext(out index, out var type);
            if (shows && !fleeting.Contains(type)) screen.Add(new(provider, type, null));
            return shows;
        }
        finally
        {
            asking = false;
            fleeting.Clear();
        }
    }

    private void Dequeue(IUIProvider provider, int index)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            if (queue[i] != provider || index-- > 0) continue;
            queue.RemoveAt(i);
            return;
        }
    }

    /// <summary>Shows what is on top of the stack, as soon as everything else of its provider is gone.</summary>
    private void ShowNextInStack()
    {
        if (stack is not [.., var top] || screen.Exists(shown => shown.Stacked == top)) return;
        CloseStacked();
        // Closing one has shown the top already, unless something doesn't want to close.
        if (stack.LastOrDefault() != top || screen.Exists(shown => shown.Provider == top.Provider || shown.Stacked is not null)) return;
        screen.Add(new(top.Provider, top.UiElementType, top));
        top.OpenCallback?.Invoke();
    }

    private void CloseStacked() => screen.Find(static shown => shown.Stacked is not null)?.Stacked!.CloseCallback();

    /// <param name="Stacked">Its entry if it belongs to the stack.</param>
    private sealed record Shown(IUIProvider Provider, Type? Type, StackedQueueEntry? Stacked);
}
