using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Halvorn.Core.Chance;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Tests.Server;
using SkiaSharp;

namespace Halvorn.Tests.Play;

/// <summary>
/// The whole game with its server, in a folder of its own and on a clock that only the test moves. Nothing is shown. What derives from
/// <see cref="PlayTest"/> has one.
/// <code>
/// game.Start(player => player.Level(5).Coins(900).Place("deco_bench_wood", 30, 32));
/// game.Click(game.Thing("deco_bench_wood", 30, 32));
/// game.Click("Shop");
/// game.Run(seconds: 20);
/// game.Picture("shop");
/// game.Restart();
/// </code>
/// </summary>
public sealed partial class TestGame : IDisposable
{
    private static readonly DateTimeOffset FirstDay = new(2026, 3, 2, 8, 0, 0, TimeSpan.Zero);

    private static readonly string UsualContent = Path.Combine(AppContext.BaseDirectory, "content", "server");

    /// <summary>The one whose game has the process.</summary>
    private static TestGame? running;

    private readonly bool own;
    private readonly string folder;
    private readonly DrivenTime time = new(FirstDay);
    private readonly List<string> log = [];
    private LocalServer? server;
    private FirstMorning? morning;
    private Host? host;
    private DrivenPlayer? player;
    private BadConnection? detour;
    private Uri? address;
    private string playerId = "", content = UsualContent;

    public TestGame() : this(Directory.CreateTempSubdirectory("fennic").FullName, null) => own = true;

    /// <summary>Goes on with what lies in a folder, on a server that runs elsewhere.</summary>
    public TestGame(string folder, Uri? server)
    {
        (this.folder, address) = (folder, server);
        Log.Received += Note;
    }

    /// <summary>Where pictures are left.</summary>
    public static string Artifacts
    {
        get
        {
            var root = new DirectoryInfo(AppContext.BaseDirectory);
            while (root.GetFiles("Fennic.slnx").Length == 0) root = root.Parent!;
            return Path.Combine(root.FullName, "artifacts");
        }
    }

    /// <summary>Points, drags and types.</summary>
    public DrivenPlayer Player => player ?? throw new InvalidOperationException("The game is not running.");

    public bool IsOpen => host is not null;

    public Host Host => host ?? throw new InvalidOperationException("The game is not running.");

    /// <summary>On which device the game starts next. On another one, it is another player's until somebody logs in.</summary>
    public string Device
    {
        get;
        set => (field, playerId) = (value, "");
    } = "client";

    /// <summary>How large the window is when the game starts next.</summary>
    public (int Width, int Height) Size { get; set; } = (1280, 720);

    /// <summary>How many frames a second the player's machine manages.</summary>
    public int FrameRate { get; set; } = 30;

    /// <summary>Where the game's chances begin at each start.</summary>
    public int Seed { get; set; } = Luck.Seed;

    /// <summary>New players see the story first.</summary>
    public bool Intro { get; set; }

    /// <summary>The player begins far up, with a large zoo and money.</summary>
    public bool HeadStart { get; set; }

    /// <summary>The player begins on his first day, and has to earn shop, warehouse and the rest of the interface.</summary>
    public bool Tutorial { get; set; }

    /// <summary>Visitors go where chance leads them, and their bubbles with them: they come only to tests that ask for them.</summary>
    public bool Visitors { get; set; }

    /// <summary>The camera comes nearer by itself as it does for a new player. Without it, what a test aims at stays where it is.</summary>
    public bool AutoZoom { get; set; }

    /// <summary>Tasks come with popups and rewards: the story runs only for tests that ask for it before the server starts.</summary>
    public bool Story { get; set; }

    /// <summary>The same for daily tasks, which are drawn by chance.</summary>
    public bool DailyTasks { get; set; }

    /// <summary>The same for achievements, many of which a prepared player has reached at once.</summary>
    public bool Achievements { get; set; }

    /// <summary>The same for dialogues, cutscenes, tips and news that come by themselves, and for the advisor with her hints.</summary>
    public bool Guidance { get; set; }

    /// <summary>The same for the events of the year, which change prices and open their windows.</summary>
    public bool Events { get; set; }

    /// <summary>The same for the neighbours, who write and help whenever they like.</summary>
    public bool NeighbourLife { get; set; }

    /// <summary>How far the server's clock is behind that of the player's machine.</summary>
    public TimeSpan ServerIsBehind { get; set; }

    /// <summary>The game starts with the tools for testers.</summary>
    public bool Tester { get; set; }

    /// <summary>It asks them who they are, instead of logging in by itself.</summary>
    public bool AsksWhoPlays { get; set; }

    /// <summary>The code of the player's language.</summary>
    public string Language { get; set; } = "EN";

    /// <summary>What the machine itself speaks. Only the publisher's services go by it.</summary>
    public string DeviceLanguage { get; set; } = "en";

    /// <summary>The country of the machine, by its three letters.</summary>
    public string Region { get; set; } = "DEU";

    /// <summary>The server of the game, which is there from its first start on.</summary>
    public LocalServer Server => server ?? throw new InvalidOperationException("The server is not running.");

    /// <summary>Errors of the game so far. A test that expects some clears them; any other fails with them.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Starts the server if it isn't there, and the game until the player is in his park.</summary>
    /// <param name="prepare">Says where he begins, if not as a new player or where he has left off.</param>
    public void Start(Action<PreparedPlayer>? prepare = null)
    {
        if (own) StartServer();
        Open();
        if (prepare is not null) Prepare(prepare);
        WaitForPlayer();
        EnterPark();
    }

    /// <summary>Leaves the loading screen.</summary>
    public void EnterPark()
    {
        var entered = false;
        using var token = Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered = true);
        Click("SkipButton");
        Until(() => entered, "the player is in the park");
        // The server hears of it, and from then on nothing happens by itself for a while.
        Run(0.2);
    }

    /// <summary>Goes on until the player's record has arrived.</summary>
    public void WaitForPlayer()
    {
        Until(() => Service<IUserManager>().User.SupportId != "", "somebody is logged in", 60);
        playerId = Service<IUserManager>().User.Id.Value!;
        if (!Visitors) Service<IUnlockManager>().LockFeature(UnlockableFeature.Visitors);
        Until(() => Service<IInstanceManager>().Own is { ParkManager.IsInitialized: true }, "the park is there");
        if (Guidance) return;
        ((NewsManager)Service<INewsManager>()).DeInitialize();
        // She would walk into clicks, and her hints lie over the park.
        ((HintsManager)Service<IHintsManager>()).DeInitialize();
        Host.World.Find<HintsRenderer>()?.Enabled = false;
    }

    /// <summary>Clicks on what starts the game afresh, and waits for the player to be back.</summary>
    public void ClickRestart(string words = "Restart")
    {
        var back = false;
        using var token = Service<IMessageBus>().Subscribe<UserDataReceivedMessage>(_ => back = true);
        Click(words);
        Until(() => back, "somebody is logged in again", 60);
        WaitForPlayer();
    }

    /// <summary>An error ends the run in the middle of whatever the player does. He restarts, and is in his park again.</summary>
    /// <param name="first">What he does when he is told.</param>
    public void BreakDown(Action? first = null)
    {
        const string Mishap = "The test has pulled the plug.";
        Log.Error(Mishap);
        Errors.RemoveAll(static error => error.StartsWith(Mishap, StringComparison.Ordinal));
        Until(() => Shows("Restart"), "the player is told");
        first?.Invoke();
        var entered = false;
        using var token = Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered = true);
        ClickRestart();
        Until(() => entered, "the player is in the park");
    }

    /// <summary>Opens the window and runs no frame.</summary>
    public void Open()
    {
        // Nobody disposes of a test whose constructor has failed.
        if (running != this) running?.Close();
        running = this;
        Dice.Load(Seed);
        // Photographs are kept as long as the process runs, and who has them doesn't wait for them.
        IconBook.ForgetAdded();
        host = new Host("Fennic", Size.Width, Size.Height, time, offscreen: true);
        host.World.Clock.Steady = true;
        host.World.System<Display>().PicturesOnly = true;
        host.World.System<Folders>().Data = Path.Combine(folder, Device);
        host.World.System<Folders>().Shared = MadeOnce.Shared;
        host.World.System<Machine>().Region = Region;
        host.World.System<Machine>().Language = CultureInfo.GetCultureInfo(DeviceLanguage);
        host.World.System<Album>().Folder = Path.Combine(folder, "pictures");
        host.World.System<Folders>().Documents = Path.Combine(folder, "documents");
        var preferences = host.World.System<Preferences>();
        if (!preferences.Has(Localization.PLAYER_PREFS_LANGUAGE)) preferences.Set(Localization.PLAYER_PREFS_LANGUAGE, Language);
        morning?.Unpack(host.World);
        player = new DrivenPlayer(host, time) { FrameLength = 1.0 / FrameRate };
        (Bootstrap.PreventIntro, Bootstrap.DisablePause) = (!Intro, false);
        FennicGame.Open(host.World, detour?.Address ?? address!, Tester, AsksWhoPlays);
    }

    public void Run(double seconds = 0) => Player.Wait(seconds);

    public void Until(Func<bool> condition, string what, double seconds = 30)
    {
        if (!Player.WaitUntil(condition, seconds)) Fail($"After {seconds} s it is not true that {what}.");
    }

    /// <summary>Leaves what the player sees, once windows have stopped moving, in the folder "artifacts".</summary>
    public void Picture(string name)
    {
        Run(0.5);
        NoteMissingIcons();
        using var picture = Host.Picture();
        using var encoded = picture.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(Path.Combine(Artifacts, $"{name}.png"), encoded.Span, flush: false);
    }

    public T Service<T>() where T : class => ServiceLocator.GetService<T>();

    /// <summary>Leaves the game as players do, and starts it again.</summary>
    /// <param name="prepare">What becomes of the player meanwhile.</param>
    public void Restart(Action<PreparedPlayer>? prepare = null)
    {
        Quit();
        Start(prepare);
    }

    public void Quit()
    {
        Host.World.System<Lifecycle>().Quit();
        Run();
        Kill();
    }

    /// <summary>The game is gone from one moment to the next.</summary>
    public void Kill()
    {
        foreach (var root in Host.World.Roots.ToArray()) root.Destroy();
        Host.World.ClearAway();
        Host.Dispose();
        (host, player) = (null, null);
    }

    /// <summary>The same player starts another game elsewhere. It doesn't stay.</summary>
    public void LogInElsewhere()
    {
        var other = new TestClient(() => Server.Endpoint, time) { Device = EncodingUtils.GetUniqueDeviceIdentifier() };
        // The game's own thread has to wait for it.
        Task.Run(() => other.Login()).Wait();
        playerId = (string)Task.Run(other.User).Result["_id"]!;
    }

    /// <summary>Time goes by while the player is away.</summary>
    public void Pass(TimeSpan span) => time.Advance(span.TotalSeconds);

    public DateTimeOffset Now => time.GetUtcNow();

    /// <summary>How far the clock of the player's machine is ahead.</summary>
    public TimeSpan ClockAhead
    {
        get => time.Ahead;
        set => time.Ahead = value;
    }

    /// <summary>Where the player's machine is, and the server with it.</summary>
    public string Zone { set => time.Zone = TimeZoneInfo.FindSystemTimeZoneById(value); }

    /// <summary>Travels to one of the player's own parks.</summary>
    public void Go(string park)
    {
        Service<IMessageBus>().Publish(new SwitchToOwnParkMessage(this, parkTemplateId: park));
        Arrive();
    }

    /// <summary>Waits for the end of a journey that has begun.</summary>
    public void Arrive()
    {
        Until(() => !Service<IInstanceManager>().Switching, "the player has arrived");
        var loading = Host.World.Find<LoadingScreen>()!;
        Until(() => !loading.Screen.Active && !loading.CloudAnimator.Object.Active, "the clouds have parted");
    }

    public void Dispose()
    {
        try { CheckAgreement(); }
        finally { Close(); }
        CheckComplaints();
    }

    private void Close()
    {
        if (running == this) running = null;
        if (host is not null)
        {
            morning?.Keep(host.World);
            Kill();
        }
        detour?.Dispose();
        StopServer();
        // What models and sounds that are still being made have to say belongs to this test, not to the next.
        SpinWait.SpinUntil(() => Chores.AreDone, TimeSpan.FromMinutes(2));
        Log.Received -= Note;
        if (own) Sweep();
    }

    /// <summary>Says where the player begins who is about to log in. He has played on this device before, so nobody asks him which game he wants.</summary>
    public void Prepare(Action<PreparedPlayer> prepare)
    {
        if (playerId == "") LogInElsewhere();
        Host.World.System<Preferences>().Set(LoginManager.PLAYER_PREFS_PLAYED_BEFORE, "True");
        OnServer(stored =>
        {
            prepare(new PreparedPlayer(stored, Server.Services));
            return true;
        });
    }

    /// <summary>Other threads may still be making models, and keep them there.</summary>
    private void Sweep()
    {
        for (var patience = 50; ; patience--)
            try
            {
                Directory.Delete(folder, recursive: true);
                return;
            }
            catch (IOException) when (patience > 0) { Thread.Sleep(100); }
    }

    [DoesNotReturn]
    private void Fail(string why) => Assert.Fail($"{why}\n{LastWords}");

    private string LastWords => string.Join('\n', log.TakeLast(20));

    private void Note(LogEntry entry)
    {
        log.Add($"{entry.Type}: {entry.Text}");
        if (entry.IsMissingContent) Complain(entry.Text);
        if (entry.Type is LogType.Error or LogType.Exception) Errors.Add($"{entry.Text}\n{entry.Trace}");
    }
}
