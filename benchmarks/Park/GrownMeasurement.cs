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
    public static void Run(double hours)
    {
        var folder = RunningGame.Prepare(GrownPark.Plan);
        try
        {
            // Another process makes the account and fills the caches, so that this one starts as cold as a player's.
            var program = Environment.ProcessPath!;
            var self = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : Array.Empty<string>();
            using (var first = Process.Start(program, [.. self, "grown", "from", folder])) first.WaitForExit();
            Play(folder, hours);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>The first start ever, and one to see all that has come since.</summary>
    public static void Begin(string folder)
    {
        Visit(folder, static game => GrownPark.Populate(game.Server));
        Visit(folder, static game => game.Wait(1));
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

    /// <summary>Tells how long a player waits for his park, and what for.</summary>
    public static void Start(string folder)
    {
        var timeline = new StartTimeline();
        using var game = new RunningGame(folder, timeline: timeline);
        game.Await<CompleteParkHandledMessage>();
        Console.WriteLine($"  {Environment.WorkingSet / 1e6:F0} MB");
        if (Environment.GetEnvironmentVariable("HOLD") is not null) { game.Wait(10); Endurance.Weigh("then"); Console.WriteLine("ready"); Thread.Sleep(60000); }
    }

    private static void Play(string folder, double hours)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = new RunningGame(folder);
        game.Await<CompleteParkHandledMessage>();
        Console.WriteLine(
            $"start: the park is there after {Stopwatch.GetElapsedTime(start).TotalSeconds:F1} s, "
            + $"with {Environment.CpuUsage.TotalTime.TotalSeconds:F1} s on all cores");
        using (var drawn = new FrameMeter(game, drawn: true))
        {
            // The loading screen lies over the first frames.
            drawn.Run(frames: 30);
            Console.WriteLine("drawn by the driver of this machine:");
            Print("the player enters", drawn.Run(At(game.Host.World.Find<LoadingScreen>()!.StartGame)));
            Sight.LookAt(Sight.Homes, 45);
            Print("at rest", drawn.Run());
            Print("in flight", drawn.Run(Sight.Fly));
            foreach (var (name, deed) in Deeds(game)) Print(name, drawn.Run(At(deed), frames: 45));
        }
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
        yield return ("a day's work of the staff", () =>
        {
            game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
            EpochTime.UpdateNow();
            new UpdateParkSimulationCommand(ServiceLocator.GetService<ParkSimulator>().GetCurrentParkState()).Execute();
        });
    }

    private static void Print(string what, Efforts efforts) => Console.WriteLine($"  {what}: {efforts}");
}
