/*
 * Checks when timeline items begin, run and end, and in which order. Add hangs a Note below the
 * timeline's object, and Run plays frames of chosen lengths on a hand-driven clock. The notes and
 * the Finished event write into one shared log, which the tests compare line by line.
 */
using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timelines;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine;

public sealed class TimelineTests
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly World world;
    private readonly Timeline timeline;
    private readonly List<string> log = [];

    public TimelineTests()
    {
        world = new World(new Clock(time));
        timeline = world.Create("scene").Add<Timeline>();
        timeline.Finished += () => log.Add("finished");
    }

    [Fact]
    public void Items_happen_in_their_order_however_long_a_frame_takes()
    {
        Add("song", 0, 1);
        Add("dance", 0.5f, 0.25f);
        Add("bow", 1, 0);
        timeline.Play();
        Run(0.25);
        Assert.Equal(["song begins", "song 0.25"], log);
        log.Clear();
        // The frames end at 0.55, 0.85 and 1.15. What falls within a frame still happens in order:
        // the dance ends at 0.75, before the song is run at 0.85, and its passed time stops at its
        // duration of 0.25. The bow has no length and so begins, runs and ends in one frame.
        Run(0.3, 0.3, 0.3);
        Assert.Equal(
            [
                "dance begins", "song 0.55", "dance 0.05",
                "dance 0.25", "dance ends", "song 0.85",
                "song 1", "song ends", "bow begins", "bow 0", "bow ends", "finished",
            ],
            log);
    }

    [Fact]
    public void An_item_can_hold_up_the_scene_and_a_scene_that_breaks_off_ends_what_runs()
    {
        // Pausing from within OnBegin stops the time at the item's own start, 0.2, although the
        // frame reaches 0.3. After Play the next 0.1 leads to 0.3, where the answer has run for
        // 0.05.
        Add("question", 0.2f, 0).Begun = timeline.Pause;
        Add("answer", 0.25f, 5);
        timeline.Play();
        Run(0.3, 0.3);
        Assert.Equal(["question begins"], log);
        Assert.Equal(0.2f, timeline.Time);

        log.Clear();
        timeline.Play();
        Run(0.1);
        // Destroying the timeline ends the running answer early, but does not log \"finished\".
        timeline.Object.Destroy();
        Run(0.1);
        Assert.Equal(["question 0", "question ends", "answer begins", "answer 0.05", "answer ends"], log);
    }

    [Fact]
    public void An_actor_from_outside_travels_through_a_scene_that_a_file_describes()
    {
        var scene = Template.Parse("scene", """
            <Object>
              <Timeline/>
              <Object>
                <ActorGroup/>
                <Travel at="0" duration="0.2" way="0 0 4, 4 0 4" easing="linear"/>
              </Object>
            </Object>
            """).Create(world.Create("park"));
        // The way is counted from the scene's place, so its last point (4, 0, 4) lies at (14, 0,
        // 14) in the world. Two frames of 0.1 fill the duration exactly.
        scene.Transform.Position = new Vector3(10, 0, 10);
        var actor = world.Create("actor");
        actor.Transform.Position = new Vector3(10, 0, 10);
        scene.FindBelow<ActorGroup>()!.Actor = actor;
        scene.FindBelow<Timeline>()!.Play();
        Run(0.1, 0.1);
        Assert.Equal(new Vector3(14, 0, 14), actor.Transform.Position);
        Assert.True(actor.Transform.Forward.X > 0.5f, "It looks where it goes");
    }

    private Note Add(string name, float at, float duration) =>
        timeline.Object.Create(name).Add(new Note { At = at, Duration = duration, Log = log });

    private void Run(params double[] frames)
    {
        foreach (var seconds in frames)
        {
            time.Advance(seconds);
            world.Clock.Advance();
            world.RunStarts();
            world.RunUpdates();
            world.ClearAway();
        }
    }

    private sealed class Note : TimelineItem
    {
        public required List<string> Log { get; init; }
        public Action? Begun { get; set; }

        protected override void OnBegin()
        {
            Log.Add($"{Object.Name} begins");
            Begun?.Invoke();
        }

        /// <summary>
        /// Two decimals hide the rounding of floats, and the invariant culture keeps the decimal
        /// point the same on every machine.
        /// </summary>
        protected override void OnRun(float passed) => Log.Add(FormattableString.Invariant($"{Object.Name} {passed:0.##}"));

        protected override void OnEnd() => Log.Add($"{Object.Name} ends");
    }
}
