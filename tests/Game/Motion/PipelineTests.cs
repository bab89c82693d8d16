/*
 * Runs the simulation from cutting frames into steps, through collisions and shock waves, up to a
 * whole crowd steered by path trackers. The collision tests call the integrator directly on balls
 * placed by hand, so their results can be worked out on paper. The crowd test drives the full
 * pipeline instead, with its own steering stage between drag and contact forces. That stage
 * refreshes the grid costs, then the trackers, then the velocities, in this order.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Simulation;

namespace Halvorn.Tests.Game.Motion;

public sealed class PipelineTests
{
    private readonly Pen pen = new(10, 10);

    /// <summary>
    /// A frame of 0.6 gives two steps of 0.25 and leaves 0.1. With 0.05 left over, a frame of 0.1
    /// makes one short step of 0.15 rather than none. A frame of 5 is capped at 1, hence four
    /// steps. In the last case three steps of 1/30 come out slightly above 0.1 in floats, so the
    /// third has to wait.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 1, new[] { 0.6f }, new[] { 0.25f, 0.25f }, 0.1f)]
    [InlineData(0.25f, 1, new[] { 0.3f, 0.1f }, new[] { 0.25f, 0.15f }, 0)]
    [InlineData(0.25f, 1, new[] { 5f }, new[] { 0.25f, 0.25f, 0.25f, 0.25f }, 0)]
    [InlineData(1f / 30, 0.1f, new[] { 0.5f }, new[] { 1f / 30, 1f / 30 }, 1f / 30)]
    public void Frames_are_cut_into_steps(float step, float cap, float[] frames, float[] expected, float left)
    {
        List<float> steps = [];
        var pipeline = new SimulationPipeline { TimeStep = step, TimeLagHardcap = cap, Stages = [(_, dt) => steps.Add(dt)] };
        foreach (var frame in frames) pipeline.Advance(pen.Scene, frame);
        Assert.Equal(expected, steps, (a, b) => MathF.Abs(a - b) < 1e-6f);
        Near.Equal(left, pipeline.UnprocessedTime);
    }

    [Fact]
    public void A_knock_is_passed_on_within_one_step()
    {
        Body last = Ball(4, 0), middle = Ball(2, 0), first = Ball(0, 4);
        Integrate();
        // The first ball travels 1 in 0.25 s and stops at contact, the middle one does the same,
        // and the last has 0.5 s left at speed 4, which takes it from 4 to 6.
        Assert.All([(first, 1), (middle, 3), (last, 6)], ball => Near.Equal(new(ball.Item2, 0), ball.Item1.Center));
        Near.Equal(new(4, 0), last.Velocity);
    }

    [Fact]
    public void A_collision_that_an_earlier_one_has_averted_does_not_happen()
    {
        // The runner would reach the target after 0.75 s, but glances off another after 0.25 s.
        Body runner = Ball(0, 4), target = Ball(4, 0), brake = Ball(1 + MathF.Sqrt(0.5f), 0);
        brake.Center += new Vector2D(0, MathF.Sqrt(0.5f));
        Integrate();
        // The contact normal lies at 45 degrees. The part of (4, 0) along it is (2, 2), which
        // passes to the brake and leaves (2, -2).
        Near.Equal(new(2, -2), runner.Velocity);
        Assert.Equal(Vector2D.Zero, target.Velocity);
    }

    [Theory]
    [InlineData(0.2f, 0)]
    [InlineData(0.5f, 5000)]
    [InlineData(1.1f, 0)]
    public void A_shock_wave_pushes_behind_its_front(float distance, float force)
    {
        var wave = new RadialShockWave(new StaticPosition(new(1, 0)), 20000, range: 2, duration: 2);
        Mover pushed = new(Ball(1 + distance, 0)), spared = new(Ball(1 + distance, 0));
        var completed = 0;
        wave.Completed += _ => completed++;
        wave.Ignore(spared);

        wave.Update(1);
        // Both movers stand at the same spot, so a difference in force can only come from Ignore.
        foreach (var mover in (Mover[])[pushed, spared])
        {
            wave.Evaluate(mover);
            wave.Apply(mover);
        }

        Near.Equal(new(force, 0), pushed.Body.Force);
        Assert.Equal(Vector2D.Zero, spared.Body.Force);

        // These updates run well past the duration of 2, and Completed must still be raised just
        // once.
        for (var i = 0; i < 3; i++) wave.Update(1);
        Assert.Equal((true, 1), (wave.IsDone, completed));
    }

    [Fact]
    public void A_crowd_that_runs_about_stays_inside_its_fence_and_leaves_no_garbage()
    {
        var box = new Rectangle2D(4.3f, 4.3f, 1.4f, 1.4f);
        foreach (var side in new RectBarricadeProvider(pen.NavGrid.Region, BarricadeDescriptions.Fence).Barricades) pen.With(side);
        pen.With(new RectBarricadeProvider(box, BarricadeDescriptions.Barricade));
        for (var i = 0; i < 6; i++) pen.Scene.Add(new Body(new(0.4f, 0.6f, 100 + 200 * i), new(1.5f + 1.4f * i, 2), 0));

        var (random, strays, arrivals) = (new Random(1), 0, 0);
        var goal = new PositionTrackTarget(5, 8);
        // The trackers share one goal object, so moving it redirects the whole crowd.
        var paths = pen.Scene.Bodies.ConvertAll(body => new PathTracker(body, goal, float.MaxValue));
        List<Tracker> trackers = [.. paths, new InteriorTrailsTracker(goal, TrailsTracker.Behaviour.Always)];
        var pipeline = new SimulationPipeline
        {
            TimeStep = 1f / 30,
            Stages = [SimOps.Prepare, SimOps.ApplyDrag, Steer, SimOps.ApplyContactForces, SimOps.IntegrateContinious],
        };

        // The first run lets lists and buffers grow, so that the second measures only what a
        // settled simulation allocates.
        Run(goals: 20);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        Run(goals: 10);

        // A list may still grow to its longest.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 1000);
        Assert.Equal(0, strays);
        Assert.InRange(arrivals, 27, 30);

        void Run(int goals)
        {
            for (; goals > 0; goals--)
            {
                // The goal alternates between y = 8 and y = 2, which makes the crowd pass the box
                // in the middle each time.
                goal.Position = new(1.5f + 7 * random.NextSingle(), goals % 2 == 0 ? 8 : 2);
                for (var frame = 0; frame < 200; frame++) pipeline.Advance(pen.Scene, 1f / 30);
                if (pen.Scene.AnyBodyAt(goal.Position, 0.5f)) arrivals++;
            }
        }

        void Steer(ISimulationTarget scene, float dt)
        {
            pen.MakeWaysDearAroundBodies();
            foreach (var tracker in trackers)
            {
                // Bodies move in each step, so a path found under the previous costs has to be
                // traced again.
                tracker.Invalidate();
                tracker.Update(pen, dt);
            }

            foreach (var tracker in paths)
            {
                var body = (Body)tracker.Source;
                if (!pen.NavGrid.Region.Contains(body.Center) || box.Contains(body.Center)) strays++;
                // Without a path the body keeps its velocity. Otherwise it heads for a point 1
                // ahead at a speed of at most 2, and slows down within the last unit.
                if (tracker.Path.Nodes.Count > 0)
                    body.Velocity = (tracker.Path.SnapToPath(body.Center, 1).AheadPosition - body.Center).Clamped(1) * 2;
            }
        }
    }

    /// <summary>A billiard ball of radius ½, whose shell reaches all others.</summary>
    private Body Ball(float x, float speed)
    {
        var ball = new Body(new(0.5f, 5, 1) { Restitution = 1, Friction = 0 }, new(x, 0), 0) { Velocity = new(speed, 0) };
        pen.Scene.Add(ball);
        return ball;
    }

    private void Integrate()
    {
        // The integrator is called without the pipeline's earlier stages, so the contacts have to
        // be gathered here first.
        pen.Scene.UpdateContacts();
        SimOps.IntegrateContinious(pen.Scene, 1);
    }

    private sealed record Mover(Body Body) : IMovingObject
    {
        public BodyDesc Description => Body.Description;
        public Vector2D Position => Body.Center;

        public void ApplyExternalForce(Vector2D posWorld, Vector2D force) => Body.ApplyExternalForce(posWorld, force);
    }
}
