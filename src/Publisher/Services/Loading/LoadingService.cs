using System.Collections;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Marvet.Await;
using Marvet.Services.Core;

namespace Marvet.Services.Loading;

/// <summary>Initialises the publisher's services one after the other, by their priority, and shows how far it is.</summary>
public class LoadingService : Component, IService
{
    private const int Unhindered = 1000;

    private bool splitLoading;

    /// <summary>Emptied before it is raised, so that each pass calls only those who asked for it.</summary>
    public event Action? EventEverythingInitialized;

    /// <summary>A service has failed, and the pass has ended with it. The log holds the error, which restarts the game.</summary>
    public event Action? EventInitializationFailed;

    public event Action<IInitializeableService>? EventServiceInitialized;

    /// <summary>Frames in a second once everything is loaded.</summary>
    public virtual int FpsTarget { get; set; } = 30;

    /// <summary>The pace that it is registered with.</summary>
    public int FpsTargetMobile { get; set; } = 30;

    /// <summary>The pace for a host that knows itself to be a desktop, which sets it as <see cref="FpsTarget"/>.</summary>
    public int FpsTargetStandalone { get; set; } = 60;

    /// <summary>The screen that it is registered with.</summary>
    public ILoadingScreen? DefaultLoadingScreen { get; set; }

    public ILoadingScreen? CurrentLoadingScreen { get; set; }

    public bool EveryThingInitialized { get; private set; }

    /// <summary>Begins a pass. Services that are initialised already are left as they are.</summary>
    /// <param name="splitLoading">This is the first half of a loading that fills one bar; the next pass is the second.</param>
    public void InitializeLocation(bool splitLoading)
    {
        var (progress, max) = (splitLoading, this.splitLoading) switch
        {
            (true, _) => (0, 2),
            (_, true) => (1, 2),
            _ => (0, 1),
        };
        this.splitLoading = splitLoading;
        StartRoutine(Pass(progress, max));
    }

    public void StopLoading() => StopAllRoutines();

    public virtual void ShowLoadingScreen()
    {
        if (CurrentLoadingScreen is not { } screen) return;
        screen.Show();
        if (!splitLoading) screen.Progress = 0;
        SetLoadingScreenTip(forceReload: true);
    }

    public virtual void HideLoadingScreen()
    {
        if (CurrentLoadingScreen is not { } screen) return;
        screen.Message = "";
        screen.Hide();
    }

    public void SetLoadingScreenTip(bool forceReload)
    {
        if (CurrentLoadingScreen is not { } screen || !forceReload && !string.IsNullOrEmpty(screen.LoadingScreenTip)) return;
        if (GetLoadingScreenTip() is { } tip) screen.LoadingScreenTip = tip;
    }

    public virtual void OnRegister()
    {
        FpsTarget = FpsTargetMobile;
        CurrentLoadingScreen = DefaultLoadingScreen ?? CurrentLoadingScreen;
    }

    public virtual void OnAllRegistered()
    {
        if (CurrentLoadingScreen is not { } screen) return;
        screen.Hide();
        screen.LoadingScreenTip = "";
    }

    public virtual void OnUnRegister() { }
    public virtual void OnBeforeSceneChanged() => ShowLoadingScreen();
    public virtual void OnAfterSceneChanged() { }
    public virtual void OnSceneReady() { }

    protected virtual string? GetLoadingScreenTip() => null;

    /// <summary>Services that wait a frame for each step aren't held up by the pace of the game.</summary>
    protected virtual void OnPreInitialization() => World.System<Pace>().FrameRate = Unhindered;

    protected virtual void OnPostInitialization() => World.System<Pace>().FrameRate = FpsTarget;

    protected virtual void OnServiceInitialized(IInitializeableService service) { }

    protected virtual void OnError(Exception exception) { }

    /// <summary>A routine around it, so that a service that fails before its first step fails like any other.</summary>
    private static IEnumerator Initialization(IInitializeableService service)
    {
        yield return service.Initialize();
    }

    private IEnumerator Pass(int progress, int max)
    {
        yield return null;
        OnPreInitialization();
        EveryThingInitialized = false;
        var all = ServiceManager.GetServices<IInitializeableService>().OrderBy(static service => service.Priority).ToList();
        var pending = all.FindAll(static service => !service.IsInitialized);
        Report(pending.Count == 0 ? 1 : 0);

        for (var done = 0; done < pending.Count; done++)
        {
            var service = pending[done];
            using var steps = Initialization(service).Flattened();
            for (var goesOn = true; goesOn;)
            {
                try { goesOn = steps.MoveNext(); }
                catch (Exception error)
                {
                    Fail(service, error);
                    yield break;
                }
                Report((service.Progress + done) / pending.Count, service.InitializeMessage);
                yield return goesOn ? steps.Current : null;
            }
            OnServiceInitialized(service);
            EventServiceInitialized?.Invoke(service);
        }

        foreach (var service in all) service.OnEverythingInitialized();
        EveryThingInitialized = true;
        OnPostInitialization();
        var heard = EventEverythingInitialized;
        EventEverythingInitialized = null;
        heard?.Invoke();

        void Report(float share, string? message = null)
        {
            if (CurrentLoadingScreen is not { } screen) return;
            screen.Progress = (share + progress) / max;
            if (message is not null) screen.Message = message;
        }
    }

    private void Fail(IInitializeableService service, Exception error)
    {
        World.System<Pace>().FrameRate = FpsTarget;
        ServiceLogger.Log(this, $"{service.GetType().Name}: \"{error.Message}{error.StackTrace}\"", ServiceLogger.LogTypes.Error);
        OnError(error);
        EventInitializationFailed?.Invoke();
    }
}
