using System.Runtime;

namespace Halvorn.Engine.Memory;

/// <summary>
/// Collects what nobody uses any more beside the frames. Left to itself, the runtime halts them for that every few minutes, and also to close
/// the gaps between what is still used.
/// </summary>
internal sealed class Collector : IDisposable
{
    /// <summary>The runtime's thread for it ends when it has rested for twenty seconds. Without that, frames may have to wait.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(15);

    private readonly Timer timer = new(
        static _ => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false), null, Pause, Pause);

    public Collector() => GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;

    public void Dispose() => timer.Dispose();
}
