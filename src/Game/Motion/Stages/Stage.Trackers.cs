using Halvorn.Fennic.Motion.Navigation.Tracking;

namespace Halvorn.Fennic.Motion.Stages;

/// <content>Those who look for ways on it.</content>
public sealed partial class Stage
{
    private readonly OrderedDictionary<string, Tracker> trackers = [];
    private readonly Dictionary<string, int> anonymousTrackerCount = [];

    /// <summary>By their names.</summary>
    public IReadOnlyDictionary<string, Tracker> Trackers => trackers;

    /// <summary>One of the same name is stopped, so that nobody goes on following it.</summary>
    public void AddTracker(string name, Tracker tracker)
    {
        if (GetTracker(name) is { IsDone: false } old && old != tracker) old.Stop();
        // A stage that doesn't run would gather them.
        DropDoneTrackers();
        trackers[name] = tracker;
    }

    /// <summary>It is named after its type, with a number that no other gets. One that comes back keeps its name.</summary>
    public void AddTracker(Tracker tracker)
    {
        var type = tracker.GetType().Name;
        tracker.GivenName ??= $"{type}#{anonymousTrackerCount[type] = anonymousTrackerCount.GetValueOrDefault(type) + 1}";
        AddTracker(tracker.GivenName, tracker);
    }

    public Tracker? GetTracker(string name) => trackers.GetValueOrDefault(name);

    public T? GetTrackerOfType<T>() where T : Tracker
    {
        foreach (var (_, tracker) in trackers)
            if (tracker is T found) return found;
        return null;
    }

    public IEnumerable<T> GetTrackersOfType<T>() where T : Tracker => trackers.Values.OfType<T>();

    public void UpdateTracker(bool navGridChanged, float dt)
    {
        for (var i = 0; i < trackers.Count; i++)
        {
            var tracker = trackers.GetAt(i).Value;
            if (navGridChanged) tracker.Invalidate();
            if (!tracker.IsDone) tracker.Update(this, dt);
        }
        DropDoneTrackers();
    }

    private void DropDoneTrackers()
    {
        for (var i = trackers.Count - 1; i >= 0; i--)
            if (trackers.GetAt(i).Value.IsDone) trackers.RemoveAt(i);
    }
}
