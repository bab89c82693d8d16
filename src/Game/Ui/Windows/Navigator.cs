using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>
/// Opens and closes windows as <see cref="Navigate"/> messages ask for it, one at a time and each when the queue says that it is its turn.
/// Those that were open last are kept for the next time.
/// </summary>
public sealed class Navigator : Component, INavigator, IUIProvider
{
    private const int MAX_WINDOWS_IN_CACHE = 4;

    private ViewPool<BaseWindow> windows = null!;
    private IMessageBus bus = null!;
    private IMusicManager musicManager = null!;
    private IUIManager uiManager = null!;
    private Navigate? shown, waiting;
    private string? lastSong;

    /// <summary>The windows lie on this canvas, and the player's balances on that.</summary>
    public CanvasRoot WindowCanvas = null!, BalanceCanvas = null!;

    public ModalOverlay ModalOverlay = null!;

    /// <summary>Holds the advisor's bubble.</summary>
    public SceneObject AdvisorContainer = null!;

    public Navigate? CurrentNavigate => shown ?? waiting;

    /// <summary>Ordinary popups have 1.</summary>
    public int Priority => shown?.WindowInstance is { PreventPopups: true } ? 2 : 0;

    public bool ShowNext(out int index, out Type? uiElementType)
    {
        (index, uiElementType) = (0, waiting?.ScreenType);
        if (waiting is not { } next || shown is not null || PopupManager.Instance is { HoldsBack: true }) return false;
        // The windows of the park that the player leaves are being thrown away.
        if (ServiceLocator.GetService<IInstanceManager>() is { Switching: true }) return false;
        waiting = null;
        // It may have made room for another one while it opened.
        return Show(next) && shown == next;
    }

    protected override void OnCreate()
    {
        windows = new(WindowCanvas.Object, "windows");
        ServiceLocator.RegisterSingleton<INavigator, Navigator>(singleton: this);
        bus = ServiceLocator.GetService<IMessageBus>();
        musicManager = ServiceLocator.GetService<IMusicManager>();
        uiManager = ServiceLocator.GetService<IUIManager>();
        bus.Subscribe<Navigate>(OnNavigate);
        bus.Subscribe<CloseCurrentWindowMessage>(_ => CloseAnyway());
        bus.Subscribe<HideAllWindowsMessage>(_ => HideAll());
        // Some windows keep what the player has done in them when they close.
        bus.Subscribe<OnBeforeUnloadMessage>(_ => HideAll());
        bus.Subscribe<PopupClosedMessage>(_ => ShowSurroundings());
        bus.Subscribe<ParkSwitchStartedMessage>(_ =>
        {
            HideAll();
            // Some lead to another one when they close. That was for the park that he leaves.
            HideAll();
            EmptyCache();
        });
        bus.Subscribe<DeInitializeApplicationMessage>(_ =>
        {
            (shown, waiting) = (null, null);
            EmptyCache();
            ShowSurroundings();
        });
    }

    private void OnNavigate(Navigate navigate)
    {
        if (navigate.Action == NavigateAction.Close) Close(navigate.ScreenType);
        else if (navigate.HasTurn) Show(navigate);
        else if (navigate.Mode.HasFlag(WindowMode.StackWindow) || navigate.Mode.HasFlag(WindowMode.NewStackWindow))
        {
            uiManager.AddToStackQueue(
                this, navigate.ScreenType, () => ShowStacked(navigate), () => Close(navigate.ScreenType),
                navigate.Mode.HasFlag(WindowMode.NewStackWindow));
        }
        else Enqueue(navigate);
    }

    /// <summary>The latest wish counts: it takes the place of one that still waits, and the window on the screen makes room.</summary>
    private void Enqueue(Navigate navigate)
    {
        uiManager.Withdraw(this);
        waiting = navigate;
        uiManager.AddToQueue(this, askedFor: true);
        if (waiting == navigate && shown is { } before) Close(before.ScreenType);
    }

    private void ShowStacked(Navigate navigate)
    {
        if (!Show(navigate)) uiManager.UIElementRemoved(navigate.ScreenType);
    }

    /// <returns>False if there is no such window, or it can't do what it is asked for.</returns>
    private bool Show(Navigate navigate)
    {
        if (!windows.Knows(navigate.ScreenType))
        {
            Log.Missing($"Could not find prefab for window '{navigate.ScreenType.Name}'");
            return false;
        }
        try
        {
            windows.Show(navigate.ScreenType, window =>
            {
                (window as IWindowActionProvider)?.SetWindowAction(navigate.WindowAction);
                window.Animate = navigate.Animate;
                (shown, navigate.WindowInstance) = (navigate, window);
            });
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
        ShowSurroundings();
        lastSong = navigate.Music is { } music ? musicManager.SetSoundLoop(music) : null;
        return true;
    }

    /// <summary>A window that doesn't want to close stays, and whatever waits goes on waiting.</summary>
    private void Close(Type type)
    {
        if (waiting?.ScreenType == type && shown?.ScreenType != type) waiting = null;
        if (shown?.ScreenType != type) return;
        if (shown.WindowInstance!.MayClose) Hide();
        else shown.WindowInstance.Stay();
    }

    private void CloseAnyway()
    {
        if (shown is null) return;
        shown.WindowInstance!.MayClose = true;
        Hide();
    }

    private void HideAll()
    {
        waiting = null;
        uiManager.Withdraw(this);
        if (shown is not null) Hide();
    }

    private void Hide()
    {
        var closed = shown!;
        shown = null;
        closed.WindowInstance!.Object.ActiveSelf = false;
        MakeRoom();
        ShowSurroundings();
        if (lastSong is not null) musicManager.SetSoundLoop(lastSong);
        lastSong = null;
        bus.Publish(new WindowClosedMessage(this, closed.ScreenType));
        uiManager.UIElementRemoved(closed.ScreenType);
    }

    /// <summary>Of several windows, the oldest one goes, unless it is about to open or to be found again as it is.</summary>
    private void MakeRoom()
    {
        var others = windows.Views.Where(static window => !window.IsKept).ToList();
        if (others.Count < MAX_WINDOWS_IN_CACHE) return;
        var oldest = others.Take(MAX_WINDOWS_IN_CACHE - 1)
            .FirstOrDefault(window => !window.Object.ActiveSelf && window.GetType() != waiting?.ScreenType);
        if (oldest is not null) windows.Remove(oldest);
    }

    private void EmptyCache()
    {
        foreach (var window in windows.Views.ToArray()) windows.Remove(window);
    }

    private void ShowSurroundings()
    {
        var mode = shown?.Mode ?? WindowMode.ShowAdvisor;
        ModalOverlay.Shown = mode.HasFlag(WindowMode.ShowOverlay);
        BalanceCanvas.Order = WindowCanvas.Order + (mode.HasFlag(WindowMode.ShowBalance) ? 1 : -1);
        AdvisorContainer.ActiveSelf = mode.HasFlag(WindowMode.ShowAdvisor);
    }
}
