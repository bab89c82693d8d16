using System.Diagnostics;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Benchmarks.Park;

/// <summary>What has been reached when on the way from the start of the process to the park, and what it took until then.</summary>
internal sealed class StartTimeline
{
    private readonly DateTime start = Process.GetCurrentProcess().StartTime;

    public StartTimeline() => Mark("the program runs");

    /// <summary>Follows the game from its opening on.</summary>
    public void Follow()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        On<GameVersionValidatedMessage>("the server has answered");
        On<ManifestAllLoadedMessage>("all resources are known");
        On<AllInitializedMessage>("the services are ready");
        On<UserLoggedInMessage>("logged in");
        On<UserDataReceivedMessage>("the player is known");
        On<ParkReceivedMessage>("the park has come");
        On<ParkObjectsSpawnedMessage>("all stands in it");
        On<CompleteParkHandledMessage>("it is ready");

        // Who travels later reaches some of it again.
        void On<T>(string what) where T : class, IMessage
        {
            MessageSubscriptionToken? first = null;
            first = bus.Subscribe<T>(_ =>
            {
                first!.Dispose();
                Mark(what);
            });
        }
    }

    public void Mark(string what) => Console.WriteLine(
        $"  {(DateTime.Now - start).TotalMilliseconds,6:F0} ms, with {Effort.ProcessorTime(),5:F0} of work on the main thread, "
        + $"{Environment.CpuUsage.TotalTime.TotalMilliseconds,5:F0} on all, and {GC.GetTotalPauseDuration().TotalMilliseconds,4:F0} "
        + $"lost to collections: {what}");
}
