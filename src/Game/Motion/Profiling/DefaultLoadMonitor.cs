/*
 * Works out for each tag which share of a period it was in use. StartUse and StopUse move a count
 * in the tag's UsageToken, and each move books the time since the last one as used or unused.
 * Watch closes a period with a reading and opens the next, so a record stays at zero until a
 * period has been closed.
 */
namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>Counts the uses of each tag, and adds up the time in which at least one was open.</summary>
public sealed class DefaultLoadMonitor(TimeProvider? time = null) : ILoadMonitor
{
    public const long AVG_SAMPLE_COUNT = Readings.AVG_SAMPLE_COUNT;

    private readonly TimeProvider time = time ?? TimeProvider.System;
    private readonly OrderedDictionary<string, UsageToken> tokens = [];

    public IEnumerable<LoadRecord> Records => tokens.Select(pair => pair.Value.Record(pair.Key));

    public void StartUse(string tag) => Token(tag).Count++;
    public void StopUse(string tag) => Token(tag).Count--;

    public void Watch(string tag)
    {
        var token = Token(tag);
        // The first Watch has no period to close.
        if (token.Active) token.Stop();
        token.Start();
    }

    public void Unwatch(string tag) => Token(tag).Stop();
    public void ResetAll() => tokens.Clear();

    private UsageToken Token(string tag) => tokens.TryGetValue(tag, out var token) ? token : tokens[tag] = new(time);

    private sealed class UsageToken(TimeProvider time)
    {
        private Readings readings;
        private long lastTicks = time.GetTimestamp(), usedTicks, unusedTicks;

        public bool Active { get; private set; }

        public int Count
        {
            get;
            set
            {
                var now = time.GetTimestamp();
                // Here field is still the old count, the one that held during the elapsed time. In
                // a period of 10 ticks with a use from 2 to 5, used becomes 3 and unused 2 + 5 =
                // 7, a share of 0.3.
                if (field > 0) usedTicks += now - lastTicks;
                else unusedTicks += now - lastTicks;
                (lastTicks, field) = (now, Math.Max(0, value));
            }
        }

        public void Start()
        {
            (Active, usedTicks, unusedTicks, lastTicks) = (true, 0, 0, time.GetTimestamp());
            readings.Frames++;
        }

        /// <summary>A use counts once it has ended: the time since the last change is taken as unused.</summary>
        public void Stop()
        {
            unusedTicks += time.GetTimestamp() - lastTicks;
            readings.Add((double)usedTicks / Math.Max(1, usedTicks + unusedTicks));
        }

        public LoadRecord Record(string tag) => new(tag, readings.Last, readings.Peak, readings.Average);
    }
}
