/*
 * Drives the profiler and the load monitor with a hand-moved clock, so that durations are exact
 * and no test has to wait.
 */
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Motion.Profiling;

namespace Halvorn.Tests.Game.Motion;

public sealed class ProfilerTests
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);

    [Fact]
    public void A_profile_shows_the_latest_pass_as_a_tree()
    {
        var profiler = new DefaultProfiler(time);
        Assert.Equal(-1, profiler.Pop());
        Pass("A", "Old", 5);
        Pass("B", "Once", 30);
        for (var i = 0; i < 150; i++) Pass("B", "Steady", 10);

        var records = profiler.Records.ToList();
        // A and its child are gone because the latest pass did not enter them. Once stays listed
        // under B, but is no longer fresh.
        Assert.Equal(
            [("ROOT/B", 0, true), ("ROOT/B/Once", 1, false), ("ROOT/B/Steady", 1, true)], records.Select(r => (r.Tag, r.Depth, r.Fresh)));
        // B once took 30, so its peak must have sunk back to about 10 over the 150 later passes.
        Assert.Equal(10, records[0].Peak, tolerance: 0.11);
        Assert.InRange(records[2].Average, 10.001, 10.1);
        Assert.Equal("001 234", DefaultProfiler.MicrosecsToString(1234));

        void Pass(string outer, string inner, int microseconds)
        {
            profiler.Push(outer);
            profiler.Push(inner);
            time.Advance(microseconds / 1e6);
            profiler.Pop();
            profiler.Pop();
        }
    }

    [Fact]
    public void A_load_is_the_share_of_a_period_with_any_use()
    {
        var monitor = new DefaultLoadMonitor(time);
        // One second follows each step. The disk is watched for 5 s and in use from the first
        // start to the last stop, 3 s, which gives 0.6; the overlapping second use is not counted
        // twice.
        Action<string>[] steps = [monitor.Watch, monitor.StartUse, monitor.StartUse, monitor.StopUse, monitor.StopUse, monitor.Unwatch];
        foreach (var step in steps)
        {
            step("disk");
            time.Advance(1);
        }

        Assert.Equal([new("disk", 0.6, 0.6, 0.6)], monitor.Records);
    }
}
