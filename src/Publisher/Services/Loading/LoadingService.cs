using System.Collections;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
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
    public int FpsTarget { get; set; } = 30;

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

    public void ShowLoadingScreen()
    {
        if (CurrentLoadingScreen is not { } screen) return;
        screen.Show();
        if (!splitLoading) screen.Progress = 0;
        SetLoadingScreenTip(forceReload: true);
    }

    public void HideLoadingScreen()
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

    void IService.OnAllRegistered()
    {
        if (CurrentLoadingScreen is not { } screen) return;
        screen.Hide();
        screen.LoadingScreenTip = "";
    }

    protected virtual string? GetLoadingScreenTip() => null;

    private IEnumerator Pass(int progress, int max)
    {
        yield return null;
        // Services that wait a frame for each step aren't held up by the pace of the game.
        World.System<Pace>().FrameRate = Unhindered;
        EveryThingInitialized = false;
        var all = ServiceManager.GetServices<IInitializeableService>().OrderBy(static service => service.Priority).ToList();
        var pending = all.FindAll(static service => !service.IsInitialized);
        Report(pending.Count == 0 ? 1 : 0);

        for (var done = 0; done < pending.Count; done++)
        {
            var service = pending[done];
            var steps = service.Initialize();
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
            EventServiceInitialized?.Invoke(service);
        }

        foreach (var service in all) service.OnEverythingInitialized();
        EveryThingInitialized = true;
        World.System<Pace>().FrameRate = FpsTarget;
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
        EventInitializationFailed?.Invoke();
    }
}
