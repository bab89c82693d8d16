using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>
/// With "-uiTest" and a folder on the command line, leaves a picture of every window and popup there and ends the program: with 0, or
/// with -1 after an error.
/// </summary>
public sealed class PlayerCommandLineParams : InitializableService, IConfigurable
{
    public const string UiTest = "-uiTest";

    public const int Width = 1600, Height = 1200;

    private const int Failed = -1;

    /// <summary>Most of the run waits for windows that open.</summary>
    public const double Haste = 10;

    private readonly World world = World.Current;
    private readonly ICoroutineStarter routines;
    private readonly MessageSubscriptionToken showLoadingScreenToken, hideLoadingScreenToken;
    private LoginData? account;
    private bool failed;

    public PlayerCommandLineParams(IMessageBus messageBus, ICoroutineStarter routines) : base(messageBus)
    {
        this.routines = routines;
        showLoadingScreenToken = messageBus.Subscribe<ShowLoadingScreenMessage>(OnShowLoadingScreen);
        hideLoadingScreenToken = messageBus.Subscribe<HideLoadingScreenMessage>(OnHideLoadingScreen);
    }

    private Lifecycle Lifecycle => world.System<Lifecycle>();

    public static int GetIndexOf(string key, string[] arguments) => Array.IndexOf(arguments, key) is >= 0 and var index
        ? index
        : throw new ArgumentException($"the command line argument '{key}' was not found");

    public bool HasValue(string key) => Lifecycle.Arguments.Contains(key);

    /// <summary>The argument that follows another one.</summary>
    public string GetValue(string argument) => Lifecycle.Arguments.ElementAtOrDefault(GetIndexOf(argument, Lifecycle.Arguments) + 1)
        ?? throw new ArgumentException($"the command line argument '{argument}' has no value");

    /// <summary>Unless the settings name an account, the test plays as the player of this device.</summary>
    void IConfigurable.Configure(IConfig config) => account = config.GetValue("uitest/name") is { Length: > 0 } name
        ? new LoginData { Name = name, Password = config.GetValue("uitest/password") ?? "" }
        : null;

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }

    private void OnShowLoadingScreen(ShowLoadingScreenMessage message)
    {
        if (message.Sender is not Bootstrap || !HasValue(UiTest)) return;
        showLoadingScreenToken.Dispose();
        // Nobody is there to click the story away, to keep the window in front, or to tell his age.
        (Bootstrap.PreventIntro, Bootstrap.DisablePause, world.System<Machine>().Region) = (true, true, "");
        var display = world.System<Display>();
        display.FullScreen = false;
        display.Resize(Width, Height);
        if (account is not null) ServiceLocator.GetService<ILoginManager>().Login(account, manually: false);
    }

    private void OnHideLoadingScreen(HideLoadingScreenMessage message)
    {
        if (message.Sender is not IInstanceManager || !HasValue(UiTest)) return;
        hideLoadingScreenToken.Dispose();
        routines.StartCoroutine(Test());
    }

    private IEnumerator Test()
    {
        Log.Received += Watch;
        Lifecycle.Quitting += () => Log.Received -= Watch;
        world.Clock.Scale = Haste;
        var display = world.System<Display>();
        display.PutPointerAside();
        display.PicturesOnly = true;
        yield return Wait.Seconds(2);
        Bus.Publish(new HideLoadingScreenMessage(this, forceSkipPlayButton: true));
        yield return Wait.Seconds(5);
        Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
        var folder = GetValue(UiTest);
        foreach (var run in (ScreenshotRun[])[new WindowScreenshots(folder), new NotificationScreenshots(folder)])
        {
            run.Mainroutine = routines.StartCoroutine(run.ScreenShotTestStart());
            yield return Wait.Until(() => run.Mainroutine is null);
        }
        Lifecycle.Quit(failed ? Failed : 0);
    }

    private void Watch(LogEntry entry)
    {
        if (entry.Type is not (LogType.Error or LogType.Exception)) return;
        failed = true;
        routines.StartCoroutine(GiveUp());
    }

    /// <summary>The game's own time may stand still after an error.</summary>
    private IEnumerator GiveUp()
    {
        yield return Wait.RealSeconds(1);
        Lifecycle.Quit(Failed);
    }
}
