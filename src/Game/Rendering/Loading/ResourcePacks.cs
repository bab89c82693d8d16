using Halvorn.Core.Resources;

namespace Halvorn.Fennic.Rendering.Loading;

/// <summary>Has resource packs loaded that somebody waits for. One that fails is asked for again, each time after a longer wait.</summary>
/// <param name="giveUp">With it there is one try only, and it hears of the pack that has failed.</param>
internal sealed class ResourcePacks(IResourceManager resources, Action<string>? giveUp = null)
{
    private const double FirstPause = 1, LongestPause = 60;

    private readonly Dictionary<string, Load> loads = [];
    private readonly List<string> done = [], failed = [];

    public void Ask(string pack)
    {
        if (loads.TryGetValue(pack, out var load)) load.Late = true;
        else loads.Add(pack, new Load());
    }

    /// <summary>Called once a frame.</summary>
    /// <param name="now">Seconds since any fixed moment.</param>
    public void Update(double now)
    {
        if (loads.Count == 0) return;
        foreach (var (pack, load) in loads)
        {
            if (load.Running) Follow(pack, load, now);
            else if (now >= load.Due) Start(pack, load);
        }
        foreach (var pack in done) loads.Remove(pack);
        done.Clear();
        // Who hears of it may ask again.
        foreach (var pack in failed) giveUp!(pack);
        failed.Clear();
    }

    public void Clear() => loads.Clear();

    private void Start(string pack, Load load)
    {
        (load.Running, load.Late) = (true, false);
        resources.LoadResource(pack);
    }

    private void Follow(string pack, Load load, double now)
    {
        switch (resources.GetResourceDefinition(pack)?.State)
        {
            case ResourceState.Failed or null when giveUp is not null:
                done.Add(pack);
                failed.Add(pack);
                break;
            case ResourceState.Failed:
                (load.Running, load.Due) = (false, now + load.Pause);
                load.Pause = Math.Min(load.Pause * 2, LongestPause);
                break;
            // What was asked for while the pack was being emptied may have been missed.
            case ResourceState.LoadedUnloaded when load.Late:
                Start(pack, load);
                break;
            case ResourceState.Loaded or ResourceState.LoadedUnloaded:
                done.Add(pack);
                break;
        }
    }

    private sealed class Load
    {
        public bool Running { get; set; }

        /// <summary>Something was asked of it after it had begun.</summary>
        public bool Late { get; set; }

        public double Due { get; set; }
        public double Pause { get; set; } = FirstPause;
    }
}
