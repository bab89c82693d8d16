using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>
/// Shows popups as <see cref="ShowPopupMessage"/>s ask for them: the most urgent first, each when the queue says that it is its turn. What
/// can't wait, like an error, is shown at once over all others.
/// </summary>
public sealed class PopupManager : Component, IUIProvider
{
    private readonly List<ShowPopupMessage> queue = [];

    /// <summary>The one in front last.</summary>
    private readonly List<Popup> open = [];

    /// <summary>Those that waited when the player set out to visit somebody. They are about his own park.</summary>
    private readonly HashSet<ShowPopupMessage> leftAtHome = [];

    private ViewPool<ViewModelBehavior> views = null!;
    private IMessageBus bus = null!;
    private IUIManager uiManager = null!;

    /// <summary>What is in the way of popups at present. It lets through those that have one of these flags.</summary>
    private PopupFlag mask;

    public static PopupManager? Instance { get; private set; }

    /// <summary>The popups lie on this canvas, and the player's balances on that.</summary>
    public CanvasRoot PopupCanvas = null!, BalanceCanvas = null!;

    public ModalOverlay ModalOverlay = null!;

    /// <summary>More popups wait.</summary>
    public bool HasNext => queue.Count > 0;

    /// <summary>The player has asked for one that waits for its turn.</summary>
    public bool IsAwaited => queue.Exists(static message => !message.ComesByItself);

    /// <summary>The loading screen is in the way.</summary>
    public bool IsLoading => mask.HasFlag(PopupFlag.LoadingScreen);

    /// <summary>The player visits somebody.</summary>
    public bool IsVisiting { get; private set; }

    /// <summary>Only what is urgent comes; all else waits, windows too, as it must during a cutscene.</summary>
    public bool HoldsBack
    {
        get;
        set
        {
            field = value;
            if (!value) uiManager.ShowNext();
        }
    }

    public int Priority => queue.Exists(static message => message.IsUrgent) ? 100 : 1;

    /// <summary>The popup in front.</summary>
    public INotification? GetActiveNotification() => open.LastOrDefault()?.Notification;

    /// <summary>Closes the popup in front, as if the player had done it. What he asks for by the plates above it would wait for that.</summary>
    public void MakeWay()
    {
        if (GetActiveNotification() is { } front && front.GetData() is { MayUseCloseButton: true }) front.Close();
    }

    /// <summary>Finds the first one of a class that still waits, for those who would rather add to it than show another.</summary>
    public bool TryGetEnqueuedNotificationByType<T>(out ShowPopupMessage? message)
    {
        message = queue.Find(static message => message.PopupType == typeof(T));
        return message is not null;
    }

    /// <summary>Those of a class that still wait have nothing left to show.</summary>
    public void Withdraw<T>() => queue.RemoveAll(static message => message.PopupType == typeof(T));

    public bool ShowNext(out int index, out Type? uiElementType)
    {
        foreach (var next in queue.OrderByDescending(static message => message.Data.Priority).ToArray())
        {
            if (!MayPass(next) || (open.Count > 0 || HoldsBack) && !next.IsUrgent) continue;
            (index, uiElementType) = (queue.IndexOf(next), next.PopupType);
            queue.RemoveAt(index);
            if (Show(next, queued: true)) return true;
        }
        (index, uiElementType) = (0, null);
        return false;
    }

    /// <summary>Takes the popup in front from the screen. Nobody is told that it was closed.</summary>
    /// <param name="clearQueue">All others go too, and those that wait.</param>
    public void CloseCurrentPopup(bool clearQueue) => Close(clearQueue, null);

    /// <summary>Whatever happens to a popup, here it ends.</summary>
    internal void Remove(INotification notification)
    {
        if (open.Find(popup => popup.Notification == notification) is not { } closed) return;
        open.Remove(closed);
        notification.ClearButtons();
        if (views.Views.Contains(closed.View)) closed.View.Object.ActiveSelf = false;
        else closed.View.Object.Destroy();
        ShowSurroundings();
        bus.Publish(new PopupClosedMessage(this, closed.View.GetType()));
        if (closed.Queued) uiManager.UIElementRemoved(closed.View.GetType());
        else uiManager.ShowNext();
    }

    protected override void OnCreate()
    {
        Instance = this;
        views = new(PopupCanvas.Object, "popups");
        bus = ServiceLocator.GetService<IMessageBus>();
        uiManager = ServiceLocator.GetService<IUIManager>();
        bus.Subscribe<ShowPopupMessage>(Receive);
        bus.Subscribe<CloseCurrentPopupMessage>(message => Close(message.ClearQueue, message.PopupType));
        bus.Subscribe<ShowLoadingScreenMessage>(_ => SetMask(PopupFlag.LoadingScreen, true));
        bus.Subscribe<LoadingScreenHiddenMessage>(_ => SetMask(PopupFlag.LoadingScreen, false));
        bus.Subscribe<SetPopupManagerFlagMessage>(message => SetMask(message.Flag, message.EnableFlag));
        bus.Subscribe<ParkSwitchedMessage>(message => Travel(home: message.IsOwn));
        bus.Subscribe<DeInitializeApplicationMessage>(_ => Forget());
        var input = ServiceLocator.GetService<IInputManager>();
        input.OnInputModeChanged += (_, _) => SetMask(PopupFlag.NotDefaultInputMode, !input.IsDefaultInputMode());
    }

    protected override void OnDestroy() => Instance = null;

    private void SetMask(PopupFlag flag, bool inTheWay)
    {
        mask = inTheWay ? mask | flag : mask & ~flag;
        uiManager.ShowNext();
    }

    /// <summary>The loading screen is still up, so nothing is shown yet.</summary>
    private void Travel(bool home)
    {
        IsVisiting = !home;
        if (home) leftAtHome.Clear();
        else leftAtHome.UnionWith(queue);
    }

    private void Receive(ShowPopupMessage message)
    {
        var settled = open.FindAll(popup => message.Data.TakesPlaceOf(popup.Message.Data));
        queue.RemoveAll(waiting => message.Data.TakesPlaceOf(waiting.Data) || IsAskedFor(waiting));
        if (queue.Exists(IsLike) || open.Except(settled).Any(popup => popup.Notification.IsOpen && IsLike(popup.Message)))
            uiManager.ShowNext();
        else if (message.Data.DefaultPopupsFlags.HasFlag(PopupFlag.StackPopup))
        {
            uiManager.AddToStackQueue(this, message.PopupType, () => ShowStacked(message), () => Close(message), startNewStack: false);
        }
        else if (message.IsUrgent && MayPass(message)) Show(message, queued: false);
        else
        {
            // The player is to see first what has brought it. Those that follow don't put it off.
            if (message.ComesByItself && !queue.Exists(static waiting => waiting.ComesByItself)) FreeMoment.Instance?.BeginAnew();
            queue.Add(message);
            uiManager.AddToQueue(this, askedFor: !message.ComesByItself);
            if (message.Data.Priority > PopupPriority.PRIORITY_LOW && !message.ComesByItself
                && open is [.., { Message.Data.Priority: <= PopupPriority.PRIORITY_LOW } front])
                Remove(front.Notification);
        }
        // Only now, so that nothing else comes up between the two.
        foreach (var popup in settled) Remove(popup.Notification);

        bool IsLike(ShowPopupMessage other) => other.PopupType == message.PopupType && other.Data.Equals(message.Data);

        // The player needn't wait any more for what he has come for himself.
        bool IsAskedFor(ShowPopupMessage waiting) => IsLike(waiting) && waiting.ComesByItself && !message.ComesByItself;
    }

    private bool MayPass(ShowPopupMessage message)
    {
        var flags = message.Data.DefaultPopupsFlags;
        return (mask == PopupFlag.Default || (flags & mask) != 0)
            && (!message.ComesByItself || FreeMoment.IsNow)
            && (!leftAtHome.Contains(message) || flags.HasFlag(PopupFlag.ForeignPark));
    }

    private void ShowStacked(ShowPopupMessage message)
    {
        if (!Show(message, queued: true)) uiManager.UIElementRemoved(message.PopupType);
    }

    /// <param name="message">What to show.</param>
    /// <param name="queued">The queue knows of it, and is told when it closes.</param>
    /// <returns>False if there is no such popup, or it can't show this.</returns>
    private bool Show(ShowPopupMessage message, bool queued)
    {
        if (!views.Knows(message.PopupType))
        {
            Log.Missing($"No prefab found for notification {message.PopupType.Name}");
            return false;
        }
        try
        {
            views.Show(message.PopupType, view =>
            {
                var notification = (INotification)view;
                notification.Manager = this;
                notification.SetData(message.Data);
                notification.AddButtons(message.Buttons);
                open.Add(new(message, view, queued));
            });
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
        ShowSurroundings();
        GetActiveNotification()?.TakeKeys();
        return true;
    }

    private void Close(ShowPopupMessage message)
    {
        if (open.Find(popup => popup.Message == message) is { } shown) Remove(shown.Notification);
    }

    private void Close(bool clearQueue, Type? type)
    {
        var closed = open.FindAll(popup => type is null || popup.View.GetType() == type);
        if (clearQueue)
        {
            queue.Clear();
            uiManager.Withdraw(this);
        }
        else if (closed.Count > 1) closed.RemoveRange(0, closed.Count - 1);
        foreach (var popup in closed) Remove(popup.Notification);
    }

    /// <summary>The next run begins without those of this one, and maybe in another language. What is open tells of its end.</summary>
    private void Forget()
    {
        queue.Clear();
        Travel(home: true);
        foreach (var view in views.Views.Where(static view => !view.Object.ActiveSelf).ToArray()) views.Remove(view);
        views = new(PopupCanvas.Object, "popups");
    }

    /// <summary>Brings the open popups to the front, with the veil behind the last one that wants it.</summary>
    private void ShowSurroundings()
    {
        var veiled = open.FindLast(static popup => popup.Message.Data.WindowMode.HasFlag(WindowMode.ShowOverlay));
        ModalOverlay.Shown = veiled is not null;
        foreach (var popup in open)
        {
            if (popup == veiled) ModalOverlay.Object.Index = int.MaxValue;
            popup.View.Object.Index = int.MaxValue;
        }
        if (open is [.., var front] && front.Message.Data.WindowMode.HasFlag(WindowMode.ShowBalance))
            BalanceCanvas.Order = PopupCanvas.Order + 1;
    }

    private sealed record Popup(ShowPopupMessage Message, ViewModelBehavior View, bool Queued)
    {
        public INotification Notification => (INotification)View;
    }
}
