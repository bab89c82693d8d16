using System.Collections;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Marvet.Services.Core;
using Marvet.Services.Savegame;
using Newtonsoft.Json;

namespace Marvet.Services.TimeCycles;

/// <summary>Runs cycles in real time and remembers when each has started, so that they go on while the game is closed.</summary>
public class TimeCycleService : Component, IService, IGameSerializer
{
    private readonly OrderedDictionary<string, ITimeCycle> cycles = [];
    private readonly Dictionary<string, uint> remainingSkips = [];
    private Dictionary<string, DateTime> startTimes = [];
    private List<Action>? waitingStarts = [];
    private Routine? refreshing;

    public virtual Func<DateTime> CurrentTime { get => field ??= () => World.Clock.UtcNow; set; }

    /// <summary>In real seconds; 0 or less halts the refreshes.</summary>
    public float SecondsBetweenCycleRefreshs
    {
        get;
        set
        {
            field = value;
            CancelAutoRefreshing();
            StartAutoRefreshing();
        }
    } = 10;

    public bool IsAutoRefreshing => refreshing is { Done: false };

    public bool Serialized { get; set; }

    /// <summary>Set once the start times are known: then everything begins that was waiting for them.</summary>
    public bool DeSerialized
    {
        get;
        set
        {
            if (value && waitingStarts is { } starts)
            {
                waitingStarts = null;
                foreach (var start in starts) start();
                StartAutoRefreshing();
            }
            field = value;
        }
    }

    /// <summary>Begins a cycle as soon as the savegame is there.</summary>
    /// <param name="startTime">Now, if it isn't said.</param>
    /// <param name="useSavedData">A start time from an earlier run holds over the given one.</param>
    public void EnqueueCycle(ITimeCycle cycle, string identifier, DateTime? startTime = null, bool useSavedData = true)
    {
        if (waitingStarts is { } starts) starts.Add(() => Start(cycle, identifier, startTime, useSavedData));
        else Start(cycle, identifier, startTime, useSavedData);
    }

    public void StopCycle(ITimeCycle cycle)
    {
        if (cycles.FirstOrDefault(entry => entry.Value == cycle).Key is { } identifier) StopCycle(identifier);
        else ServiceLogger.Log(this, "Cycle was already removed", ServiceLogger.LogTypes.Warning);
    }

    /// <summary>Its start time is forgotten too.</summary>
    public void StopCycle(string identifier)
    {
        if (!cycles.Remove(identifier))
        {
            ServiceLogger.Log(this, $"Cycle '{identifier}' was already removed", ServiceLogger.LogTypes.Warning);
            return;
        }
        startTimes.Remove(identifier);
        remainingSkips.Remove(identifier);
        Serialized = false;
    }

    public void ManuallyRefresh() => RefreshCycles();

    public void StartAutoRefreshing()
    {
        if (!IsAutoRefreshing) refreshing = StartRoutine(Refresh());
    }

    public void CancelAutoRefreshing() => refreshing?.Stop();

    public string Serialize() => JsonConvert.SerializeObject(startTimes);

    public void Deserialize(string json) => startTimes = JsonConvert.DeserializeObject<Dictionary<string, DateTime>>(json) ?? [];

    /// <summary>What waits for the savegame begins no more.</summary>
    public virtual void OnUnRegister() => waitingStarts?.Clear();

    protected virtual void RefreshCycles()
    {
        if (!DeSerialized) return;
        // A copy, since a cycle may stop itself or another when it is refreshed.
        foreach (var (identifier, cycle) in cycles.ToArray())
        {
            if (!cycles.TryGetValue(identifier, out var running) || running != cycle) continue;
            if (cycle.SkippingRefreshCycles is { } skips && remainingSkips.TryGetValue(identifier, out var remaining))
            {
                remainingSkips[identifier] = remaining > 0 ? remaining - 1 : skips;
                if (remaining > 0) continue;
            }
            Update(identifier, cycle);
        }
    }

    private void Start(ITimeCycle cycle, string identifier, DateTime? startTime, bool useSavedData)
    {
        if (cycles.ContainsKey(identifier) || cycles.ContainsValue(cycle))
        {
            ServiceLogger.Log(this, $"Cycle '{identifier}'was already added", ServiceLogger.LogTypes.Warning);
            return;
        }
        if (!useSavedData || !startTimes.ContainsKey(identifier)) SetStart(identifier, startTime ?? CurrentTime());
        cycles.Add(identifier, cycle);
        if (cycle.SkippingRefreshCycles is not null) remainingSkips[identifier] = 0;
        Update(identifier, cycle);
    }

    private void Update(string identifier, ITimeCycle cycle)
    {
        var (now, length) = (CurrentTime(), TimeSpan.FromHours(cycle.CycleHours));
        if (now > startTimes[identifier] + length) SetStart(identifier, startTimes[identifier] + length);
        cycle.Progress = (float)((now - startTimes[identifier]) / length);
        cycle.OnRefresh(cycle.Curve.Calculate(cycle.Progress));
    }

    private void SetStart(string identifier, DateTime time)
    {
        startTimes[identifier] = time;
        Serialized = false;
    }

    private IEnumerator Refresh()
    {
        while (SecondsBetweenCycleRefreshs > 0)
        {
            RefreshCycles();
            yield return Wait.RealSeconds(SecondsBetweenCycleRefreshs);
        }
    }
}
