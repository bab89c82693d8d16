/*
 * Tests how an AgentModule asks its behaviours for jobs, runs the jobs and lets them go. Urge and
 * Job write each call they get into one shared log, and the tests compare that log with the
 * expected order. Advance moves the module on in frames of one second, so the times in the log are
 * whole numbers. The module sits on a real GameEntity, while Figure stands in for the animated
 * body. xUnit makes a new instance for each test case, so log, entity and agent start fresh.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Tests.Game.Agents;

public sealed class AgentModuleTests
{
    private readonly List<string> log = [];
    private readonly GameEntity entity = new();
    private readonly AgentModule agent = new() { Controller = new Figure() };

    public AgentModuleTests() => entity.AddModule(agent);

    /// <summary>
    /// The first frame asks, and a later one starts the job that was queued. "bored" never appears,
    /// because "hungry" had an idea before its turn came. The 3 in the second round is the three
    /// frames of one second since the first question.
    /// </summary>
    [Fact]
    public void The_first_behaviour_with_an_idea_takes_over_and_is_asked_again_when_its_jobs_are_done()
    {
        agent.AddBehaviour(new Urge("idle", log, null));
        agent.AddBehaviour(new Urge("hungry", log, () => new Job("eat", log, frames: 1)));
        agent.AddBehaviour(new Urge("bored", log, () => new Job("play", log)));
        Advance(4);
        Assert.Equal("idle 1, hungry 1, start eat, update eat, stop eat, release eat, idle 3, hungry 3", Told());
    }

    /// <summary>
    /// "a" is running already when the urgent job comes, so that job is second: it passes the
    /// waiting "b" and "c" but does not cut "a" short.
    /// </summary>
    [Fact]
    public void An_urgent_job_runs_next_and_the_others_keep_their_order()
    {
        foreach (var name in (string[])["a", "b", "c"]) agent.AddBehaviourJob(new Job(name, log));
        Advance(1);
        agent.AddBehaviourJobAtFirstPosition(new Job("urgent", log));
        Advance(4);
        Assert.Equal(["start a", "start urgent", "start b", "start c"], log.Where(line => line.StartsWith("start")));
    }

    /// <summary>
    /// The job is kept while the menu is open, not thrown away: three frames leave the log empty,
    /// and the first frame after closing starts it.
    /// </summary>
    [Fact]
    public void Nothing_new_begins_while_its_menu_is_open()
    {
        agent.OnContextMenuPreOpen();
        agent.AddBehaviourJob(new Job("a", log));
        Advance(3);
        Assert.Empty(log);
        agent.OnContextMenuClosed();
        Advance(1);
        Assert.Equal("start a", Told());
    }

    /// <summary>
    /// In the first three cases the agent lives on, so "b" gets its turn and runs to its end. In
    /// the last two "b" is released without "start" or "stop", because it never began.
    /// </summary>
    [Theory]
    [InlineData("cancelled", "stop a, release a, start b, stop b, release b")]
    [InlineData("in another state", "stop a, release a, start b, stop b, release b")]
    [InlineData("picked up", "stop a, release a, start b, stop b, release b")]
    [InlineData("without its figure", "stop a, release a, release b")]
    [InlineData("disposed", "stop a, release a, release b")]
    public void Every_job_is_released_once(string fate, string expected)
    {
        // Gives the state "other" a behaviour without ideas. It writes to a list of its own, so
        // its questions don't get into the expected text.
        agent.AddBehaviour(new Urge("", [], null), "other");
        // With 99 frames "a" is surely still running when its fate comes, while "b" waits behind
        // it.
        agent.AddBehaviourJob(new Job("a", log, frames: 99));
        agent.AddBehaviourJob(new Job("b", log));
        Advance(1);
        // Drops "start a", so the expected texts begin with what the fate causes.
        log.Clear();
        switch (fate)
        {
            case "cancelled": agent.CancelCurrentJob(); break;
            case "in another state": agent.SetState("other"); break;
            case "picked up": entity.CurrentState = GameEntityState.Placing; break;
            case "without its figure": agent.OnRendererDeInit(); break;
            default: entity.Dispose(); break;
        }
        Advance(3);
        // Disposing at the end, a second time in the case "disposed", would show up as one more
        // "release" if a job were let go twice.
        entity.Dispose();
        Assert.Equal(expected, Told());
    }

    /// <summary>
    /// The wait of 0 seconds ends by disposing the entity from inside the running job. That job and
    /// the waiting "b" must each be released once all the same. "late" comes after the last frame,
    /// so its release shows that a disposed agent lets a new job go at once.
    /// </summary>
    [Fact]
    public void A_job_may_take_its_own_entity_apart()
    {
        agent.AddBehaviourJob(new WaitForSecondsJob(0, entity.Dispose) { OnRelease = () => log.Add("release a") });
        agent.AddBehaviourJob(new Job("b", log));
        Advance(3);
        agent.AddBehaviourJob(new Job("late", log));
        Assert.Equal("release a, release b, release late", Told());
    }

    /// <summary>
    /// GestureJob.Of hands out a released job again if it was started and not forced to end. The
    /// call to Of inside Assert.Same takes the gesture back out, so the second release tests the
    /// same object, now with DoneForced set.
    /// </summary>
    [Fact]
    public void A_gesture_serves_the_next_one_only_if_nobody_cut_it_short()
    {
        var gesture = GestureJob.Of("wave");
        gesture.JobStarted = true;
        gesture.Release();
        Assert.Same(gesture, GestureJob.Of("wave"));
        (gesture.JobStarted, gesture.DoneForced) = (true, true);
        gesture.Release();
        Assert.NotSame(gesture, GestureJob.Of("wave"));
    }

    private string Told() => string.Join(", ", log);

    private void Advance(int frames)
    {
        for (var i = 0; i < frames; i++) agent.Advance(1);
    }

    /// <summary>
    /// Logs the question before it answers, so a behaviour without an idea can be seen too.
    /// </summary>
    private sealed class Urge(string name, List<string> log, Func<IBehaviourJob>? idea) : IAgentBehaviour
    {
        public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
        {
            log.Add($"{name} {timePassed}");
            if (idea is not null) animationJobs.Enqueue(idea());
        }
    }

    /// <summary>
    /// Logs its life from start to release. The parameter frames says how often IsDone answers no
    /// before it answers yes.
    /// </summary>
    private sealed class Job(string name, List<string> log, int frames = 0) : BehaviourJob
    {
        public override void Start(GameEntity entity, IAgentController controller, Frustum? planes) => log.Add($"start {name}");
        /// <summary>
        /// Each question counts down: frames 1 gives no and then yes, frames 0 gives yes at once. A
        /// forced end is answered first and leaves the count alone.
        /// </summary>
        public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || frames-- <= 0;
        public override void Update(GameEntity entity, IAgentController controller, float dtime) => log.Add($"update {name}");
        public override void Stop(GameEntity entity, IAgentController controller) => log.Add($"stop {name}");
        public override void Release() => log.Add($"release {name}");
    }

    /// <summary>
    /// A body that is always ready and ignores orders, so jobs run without models or animations.
    /// </summary>
    private sealed class Figure : IAgentController
    {
        public GameEntity Entity { get; set; } = null!;
        public bool Initialized => true;
        /// <summary>
        /// Throws rather than returning null, so a module that began to read the animation here
        /// would be noticed at the place where it does so.
        /// </summary>
        public AutoAnimationController AAC => throw new NotSupportedException();
        public Animator Animator => throw new NotSupportedException();

        public void PlaySpecialAnimation(string animationName, AnimationCompleteCallback? callback, bool immediately, bool crossFade) { }
        public void SetVisualState(string visualState, AnimationCompleteCallback? callback) { }
        public void AbortCurrentAnimation(float fadeTime) { }
        public void LookAt(Vector3 target) { }
        public void LookAt(Vector3 target, Action? callback) { }
        public void StopTurning() { }
    }
}
