using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Plays in a park that has grown for months, and prints what a player would notice: how long the start takes, how fast frames come,
/// which of them makes him wait, what memory is needed, and whether it grows. A frame of 30 a second has 33 ms. Players have a build that
/// is compiled ahead: so is what "dotnet publish benchmarks --use-current-runtime -p:PublishReadyToRun=true" makes.
/// </summary>
internal static class GrownMeasurement
{
    /// <param name="hours">How long the park lives on; without any, nobody travels either.</param>
    public static void Run(string hours) => InPark(folder =>
    {
        Console.WriteLine("THE FIRST TIME, with what only windows show still to be made");
        Launch("play", folder, "0");
        Console.WriteLine("FROM THEN ON");
        Launch("play", folder, hours);
    });

    /// <summary>Tells how long a player waits for his park, and what for.</summary>
    public static void Start() => InPark(static folder =>
    {
        for (var time = 0; time < 5; time++) Launch("enter", folder);
    });

    /// <summary>The first start ever, and one to enter the park with all that has come since.</summary>
    public static void Fill(string folder)
    {
        Visit(folder, static game => GrownPark.Populate(game.Server));
        Visit(folder, static game =>
        {
            using var drawn = new FrameMeter(game, drawn: true);
            GoIn(game, drawn);
        });
    }

    public static void Enter(string folder) => Open(folder).Dispose();

    public static void Play(string folder, double hours)
    {
        using var game = Open(folder);
        using (var drawn = new FrameMeter(game, drawn: true))
        {
            GoIn(game, drawn);
            Console.WriteLine("drawn by the driver of this machine:");
            Print("the player enters", drawn.Run());
            Print("the camera jumps", drawn.Run(At(static () => Sight.LookAt(Sight.Homes, 45)), frames: 60));
            Print("at rest", drawn.Run());
            Print("in flight", drawn.Run(Sight.Fly));
            foreach (var (name, deed) in Deeds(game)) Print(name, drawn.Run(At(deed), frames: 45));
        }
        Endurance.Weigh("memory after that");
        using (var own = new FrameMeter(game))
        {
            Console.WriteLine("own work, without a driver:");
            Sight.LookAt(Sight.Homes, 45);
            own.Run();
            Print("at rest", own.Run());
            Print("in flight", own.Run(Sight.Fly));
            foreach (var (name, deed) in Deeds(game)) Print(name, own.Run(At(deed), frames: 45));
        }
        var things = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities().Count();
        Console.WriteLine($"{things:n0} things, animals and people, {game.Host.World.FindAll<Pin>().Count()} pins in sight");
        Console.WriteLine("memory of game and server:");
        var endurance = new Endurance(game);
        endurance.Live(hours);
        if (hours > 0) endurance.Travel(GrownPark.Elsewhere);
    }

    /// <summary>Each start is that of a new process, as cold as a player's. Another one has made the account and filled the caches.</summary>
    private static void InPark(Action<string> measure)
    {
        var folder = RunningGame.Prepare(GrownPark.Plan);
        try
        {
            Launch("fill", folder);
            measure(folder);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    private static void Launch(params IEnumerable<string> what)
    {
        var program = Environment.ProcessPath!;
        var self = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : Array.Empty<string>();
        // As ./play has it.
        var start = new ProcessStartInfo(program, [.. self, "grown", .. what])
        {
            Environment = { ["DOTNET_EnableWriteXorExecute"] = "0", ["MALLOC_ARENA_MAX"] = "1" },
        };
        using var process = Process.Start(start)!;
        process.WaitForExit();
    }

    private static void Visit(string folder, Action<RunningGame> deed)
    {
        using var game = new RunningGame(folder);
        game.Await<CompleteParkHandledMessage>();
        deed(game);
        // The caches take a moment to be filled.
        SpinWait.SpinUntil(static () => Chores.AreDone);
        game.Wait(1);
    }

    /// <summary>Behind the loading screen, the driver learns what it has to draw.</summary>
    private static void GoIn(RunningGame game, FrameMeter drawn)
    {
        var loading = game.Host.World.Find<LoadingScreen>()!;
        drawn.Run(frames: 30);
        loading.StartGame();
        while (loading.Screen.ActiveSelf) drawn.Frame();
    }

    private static RunningGame Open(string folder)
    {
        Console.WriteLine("start:");
        var game = new RunningGame(folder, timeline: new());
        game.Await<CompleteParkHandledMessage>();
        return game;
    }

    /// <summary>Something that the player does in the first frame.</summary>
    private static Action<int> At(Action deed) => frame =>
    {
        if (frame == 0) deed();
    };

    /// <summary>What has made players wait before, the first time after the start and once more.</summary>
    private static IEnumerable<(string Name, Action Deed)> Deeds(RunningGame game)
    {
        var (bus, shop) = (ServiceLocator.GetService<IMessageBus>(), ServiceLocator.GetService<IShopManager>());
        yield return ("the shop opens", () => shop.OpenShop());
        yield return ("its animals", () => shop.OpenShop(new([ShopCategory.Animal])));
        yield return ("its flowers", () => shop.OpenShop(new([ShopCategory.Flower])));
        yield return ("the shop closes", () => game.Host.World.Find<ShopWindow>()!.OnCloseClicked());
        yield return ("the map opens", () => bus.Publish(new Navigate(bus, typeof(OverviewMapWindow))));
        yield return ("the map closes", () => game.Host.World.Find<OverviewMapWindow>()!.OnCloseClicked());
        yield return ("the season pass opens", () => bus.Publish(new Navigate(bus, typeof(SeasonPassWindow))));
        yield return ("the season pass closes", () => game.Host.World.Find<SeasonPassWindow>()!.OnCloseClicked());
        yield return ("a day's work of the staff", () =>
        {
            game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
            EpochTime.UpdateNow();
            new UpdateParkSimulationCommand(ServiceLocator.GetService<ParkSimulator>().GetCurrentParkState()).Execute();
        });
    }

    private static void Print(string what, Efforts efforts) => Console.WriteLine($"  {what}: {efforts}");
}
