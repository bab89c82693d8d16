/*
 * Checks a service that works out how far each time cycle has come since its start and hands
 * values to the cycle, either every few seconds or on request. Day is a cycle that records what it
 * receives, and the stage's driven clock makes the expected numbers exact. Nothing is delivered
 * before DeSerialized is set, because saved start times may still replace the given ones.
 */
using Halvorn.Engine.Rendering;
using Marvet.Services.Core;
using Marvet.Services.TimeCycles;

namespace Halvorn.Tests.Publisher.Services;

public sealed class TimeCycleTests
{
    /// <summary>
    /// Field initializers run in the order written, so the stage stands before the service is
    /// registered. Keep it first.
    /// </summary>
    private readonly Stage stage = new();
    private readonly TimeCycleService service = ServiceManager.Register<TimeCycleService>();
    private readonly Day day = new();

    /// <summary>
    /// The peak lies at 0.5, and only the fraction of the progress counts: 2.75 is 0.75 of a round,
    /// on the way down, and gives 0.5 again.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.25f, 0.5f, 0.5f)]
    [InlineData(0.5f, 1, 1)]
    [InlineData(2.75f, 0.5f, 0.5f)]
    public void Curves_go_up_and_down_in_each_round(float progress, float line, float sine)
    {
        Assert.Equal(line, CycleCurve.LinearPingPong.Calculate(progress), 1e-5);
        Assert.Equal(sine, CycleCurve.SinePingPong.Calculate(progress), 1e-5);
    }

    [Fact]
    public void A_cycle_goes_on_where_the_savegame_left_it()
    {
        var (now, later) = (stage.World.Clock.UtcNow, new Day());
        service.EnqueueCycle(day, "day", now);
        service.EnqueueCycle(later, "later", now.AddHours(-12), useSavedData: false);
        Assert.Empty(day.Values);

        service.Deserialize($$"""{"day":"{{now.AddHours(-30):O}}","later":"{{now.AddHours(-30):O}}"}""");
        service.DeSerialized = true;
        // The saved start of day is 30 hours back: 30 / 24 = 1.25, which leaves 0.25. The other
        // cycle refuses saved data and keeps its 12 hours, so 0.5.
        Assert.Equal((0.25f, 0.5f), (day.Progress, later.Progress));

        var again = new TimeCycleService();
        // No cycle is enqueued here, so saved entries must outlast a load and a save even when
        // nobody has claimed them.
        again.Deserialize(service.Serialize());
        Assert.Equal(service.Serialize(), again.Serialize());
        // The start is written moved on by whole rounds, from 30 to 6 hours ago, which leaves the
        // progress the same.
        Assert.Contains($"\"day\":\"{now.AddHours(-6):yyyy-MM-dd'T'HH:mm:ss}Z\"", service.Serialize());
    }

    [Fact]
    public void Refreshes_come_every_ten_seconds_and_may_be_skipped()
    {
        service.DeSerialized = true;
        var rare = new Day { SkippingRefreshCycles = 2 };
        service.EnqueueCycle(day, "day");
        service.EnqueueCycle(day, "other");
        service.EnqueueCycle(rare, "rare");
        service.Serialized = true;
        for (var i = 0; i < 4 * 10; i++) stage.Frame(1);
        // One value comes on enqueuing and four in 40 seconds, which makes 5. Enqueuing the same
        // object under another name adds none.
        Assert.Equal((5, 3), (day.Values.Count, rare.Values.Count));
        // Refreshing alone does not mark the service as unsaved; stopping a cycle further down
        // does.
        Assert.True(service.Serialized);

        service.SecondsBetweenCycleRefreshs = 0;
        Assert.False(service.IsAutoRefreshing);
        service.ManuallyRefresh();
        service.StopCycle(day);
        service.ManuallyRefresh();
        Assert.Equal(6, day.Values.Count);
        Assert.False(service.Serialized);
        Assert.DoesNotContain("day", service.Serialize());
    }

    [Fact]
    public void A_cycle_may_stop_a_later_one()
    {
        service.DeSerialized = true;
        var later = new Day();
        service.EnqueueCycle(day, "day");
        service.EnqueueCycle(later, "later");
        // The callback runs in the middle of a round, so the round must bear the removal and pass
        // over the removed cycle. Its single value dates from enqueuing.
        day.Refreshed = () => service.StopCycle(later);
        service.ManuallyRefresh();
        Assert.Single(later.Values);
    }

    [Fact]
    public void The_sun_is_highest_at_noon_and_as_before_when_its_cycle_is_gone()
    {
        service.DeSerialized = true;
        var sun = stage.World.Create("sun").Add(new RealtimeDayNightCycle { IntensityAddition = 0.5f, EndRotation = new(90, 0, 0) });
        // One frame lets the component start before the time is changed.
        stage.Frame();
        var now = stage.World.Clock.UtcNow;
        var hour = TimeZoneInfo.ConvertTimeFromUtc(now, stage.World.Clock.Source.LocalTimeZone).TimeOfDay;
        // Takes off the local time of day and adds twelve hours, which is local noon in whatever
        // zone the clock has.
        service.CurrentTime = () => now - hour + TimeSpan.FromHours(12);
        service.ManuallyRefresh();
        var scene = stage.World.System<RenderStage>();
        Assert.Equal(1, scene.Light.ToSun.Y, 1e-3);
        Assert.Equal(Light.Day.Sun.X * 1.5f, scene.Light.Sun.X, 1e-3);

        sun.Destroy();
        stage.Frame();
        Assert.Same(Light.Day, scene.Light);
    }

    private sealed class Day : ITimeCycle
    {
        public List<float> Values { get; } = [];
        public float CycleHours { get; set; } = 24;
        public float Progress { get; set; }
        public CycleCurve Curve { get; set; } = CycleCurve.LinearPingPong;
        public uint? SkippingRefreshCycles { get; set; }
        public Action? Refreshed { get; set; }

        public void OnRefresh(float value)
        {
            Values.Add(value);
            // Called after recording, so that a test can step in during a refresh.
            Refreshed?.Invoke();
        }
    }
}
