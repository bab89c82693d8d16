/*
 * Checks the life of scene objects: the order of component hooks, transforms, copies and routines.
 * Each test builds objects in a new World and moves it on with Frame, which plays the part of the
 * engine's loop on a hand-driven clock. Recorder components and routines write words into the
 * shared list of calls, and the tests compare that list with the expected order. Resuming at the
 * end of a frame is not part of Frame, so the routine test calls it itself.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine;

public sealed class SceneTests
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly World world;
    private readonly List<string> calls = [];

    public SceneTests() => world = new World(new Clock(time));

    /// <summary>
    /// Nothing is recorded while the object is inactive, not even the creation. Destroy makes
    /// Exists false at once and disables the component, while \"destroy\" is recorded only by the
    /// ClearAway at the end of the next frame.
    /// </summary>
    [Fact]
    public void A_component_is_created_when_first_active_and_lives_through_its_hooks_in_order()
    {
        var thing = world.Create("thing");
        thing.ActiveSelf = false;
        var recorder = thing.Add(new Recorder(calls));
        Assert.Empty(calls);

        thing.ActiveSelf = true;
        Frame();
        thing.ActiveSelf = false;
        Frame();
        thing.ActiveSelf = true;
        thing.Destroy();
        Assert.False(thing.Exists());
        Assert.False(recorder.Exists());
        Frame();

        Assert.Equal("create enable start update late disable enable disable destroy", string.Join(' ', calls));
        Assert.Empty(world.Roots);
    }

    [Fact]
    public void A_failing_hook_ends_alone()
    {
        var entries = new List<LogEntry>();
        Log.BeginOnThisThread();
        // The event is static, so a handler left in place would outlive the test. The removal
        // below works because two delegates made from the same method and the same list are equal.
        Log.Received += entries.Add;
        // The failing component is created first, so the recorded update of the good one shows
        // that the exception does not stop the rest of the frame.
        world.Create("bad").Add<Failing>();
        world.Create("good").Add(new Recorder(calls));
        Frame();
        Log.Received -= entries.Add;

        Assert.Contains("update", calls);
        Assert.Contains(entries, entry => entry.Type == LogType.Exception && entry.Text.Contains("on purpose"));
    }

    /// <summary>
    /// Angles are in degrees and must come back in the range they were given: 320 read as -40 would
    /// be the same turn, but 360 away in this comparison.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 200, 0)]
    [InlineData(320, 45, 10)]
    [InlineData(90, 70, 0)]
    public void Angles_are_read_as_they_were_set(float x, float y, float z)
    {
        var thing = world.Create("thing");
        thing.Transform.LocalAngles = new Vector3(x, y, z);
        Assert.Equal(0, Vector3.Distance(new Vector3(x, y, z), thing.Transform.Angles), 0.02f);
    }

    [Fact]
    public void A_thing_is_led_around_a_point()
    {
        var thing = world.Create("thing").Transform;
        thing.Position = new Vector3(2, 1, 0);
        // Seen from the centre the thing stands at (1, 1, 0). A quarter turn about y takes x to
        // -z, which gives (0, 1, -1) and, with the centre added, (1, 1, -1). The thing itself
        // turns along, hence the yaw of 90.
        thing.TurnAround(new Vector3(1, 0, 0), Vector3.UnitY, 90);
        Assert.Equal(0, Vector3.Distance(new Vector3(1, 1, -1), thing.Position), 1e-5f);
        Assert.Equal(90, thing.Yaw, 1e-3f);
    }

    [Fact]
    public void A_copy_has_all_parts_and_points_to_its_own()
    {
        var original = world.Create("lion");
        original.Transform.Position = new Vector3(1, 2, 3);
        original.Layer = 3;
        var head = original.Create("head").Add<BoxCollider>();
        head.Object.ActiveSelf = false;
        // Target lies inside the copied tree and must lead to the copy's own head, while Elsewhere
        // lies outside it and must still lead to the same sun.
        original.Add(new Pointing { Target = head, Elsewhere = world.Create("sun") });

        var copy = original.Copy(world.Create("cage"));
        Assert.Equal(("cage/lion", new Vector3(1, 2, 3), 3), (copy.ToString(), copy.Transform.Position, copy.Layer));
        Assert.Same(copy.Child("head")!.Components[0], copy.Find<Pointing>()!.Target);
        Assert.Same(original.Find<Pointing>()!.Elsewhere, copy.Find<Pointing>()!.Elsewhere);
        Assert.Equal((true, false), (copy.Active, copy.Child("head")!.Active));
    }

    /// <summary>
    /// At a yaw of 90 local z points along world x and local x along world -z, so (1, 0, 2) lands
    /// at (10 + 2, 0, 10 - 1). Leaving the parent keeps the place in the world, so the same numbers
    /// then become the local position.
    /// </summary>
    [Fact]
    public void A_turn_takes_x_and_z_as_cells_turn_and_children_follow()
    {
        var parent = world.Create("parent");
        parent.Transform.Position = new Vector3(10, 0, 10);
        parent.Transform.Yaw = 90;
        var child = parent.Create("child");
        child.Transform.LocalPosition = new Vector3(1, 0, 2);

        AssertNear(new Vector3(12, 0, 9), child.Transform.Position);
        Assert.Equal(90, parent.Transform.Yaw, 3);

        child.MoveTo(null);
        AssertNear(new Vector3(12, 0, 9), child.Transform.LocalPosition);
        child.Transform.LookAt(new Vector3(12, 0, 0));
        AssertNear(new Vector3(0, 0, -1), child.Transform.Forward);
    }

    [Fact]
    public void Routines_wait_for_what_they_yield_and_end_with_their_host()
    {
        // The host records into a list of its own, so its hooks do not mix with the words of the
        // routines.
        var host = world.Create("host").Add(new Recorder([]));
        var nested = host.StartRoutine(Nested());
        host.StartRoutine(Steps());
        Assert.Equal(["begin"], calls);
        Frame();
        Assert.Equal(["begin", "frame"], calls);
        world.Routines.ResumeEndOfFrame();
        Assert.Equal(["begin", "frame", "drawn"], calls);
        // The wait of 0.95 begins at 0.1 and is due at 1.05. Nine frames lead to 1.0, just short
        // of it, and the next one passes it. The nested routine has long ended by then, so waiting
        // for it holds up nothing for long.
        for (var i = 0; i < 9; i++) Frame();
        Assert.Equal("drawn", calls[^1]);
        for (var i = 0; i < 3; i++) Frame();
        Assert.Equal(["begin", "frame", "drawn", "second", "other"], calls);

        var endless = host.StartRoutine(Endless());
        host.Enabled = false;
        Assert.True(endless.Done);

        IEnumerator Steps()
        {
            calls.Add("begin");
            yield return null;
            calls.Add("frame");
            yield return Wait.EndOfFrame;
            calls.Add("drawn");
            yield return Wait.Seconds(0.95);
            calls.Add("second");
            yield return nested;
            calls.Add("other");
        }

        IEnumerator Nested()
        {
            yield return Inner();

            static IEnumerator Inner() { yield return Wait.Seconds(0.5); }
        }

        static IEnumerator Endless() { while (true) yield return null; }
    }

    /// <summary>
    /// Ending a routine that is suspended inside its try block runs the finally block, which throws
    /// here. Both routines must still be left, and before the host's OnDisable. A destroyed host
    /// hands back a routine that is already done.
    /// </summary>
    [Fact]
    public void Routines_that_fail_on_leaving_leave_all_the_same_and_none_outlives_a_destroyed_host()
    {
        var host = world.Create("host").Add(new Recorder(calls));
        host.StartRoutine(Untidy());
        host.StartRoutine(Untidy());
        host.Destroy();
        Assert.Equal("create enable left left disable", string.Join(' ', calls));
        Assert.True(host.StartRoutine(Untidy()).Done);

        IEnumerator Untidy()
        {
            try { while (true) yield return null; }
            finally
            {
                calls.Add("left");
                throw new InvalidOperationException("on purpose");
            }
        }
    }

    /// <summary>
    /// The order matters to the expected lists: starts come before updates, routines resume between
    /// updates and late updates, and destroyed objects are cleared away last. One frame lasts 0.1
    /// seconds.
    /// </summary>
    private void Frame()
    {
        time.Advance(0.1);
        world.Clock.Advance();
        world.RunFixedSteps();
        world.RunStarts();
        world.RunUpdates();
        world.Routines.Resume();
        world.RunLateUpdates();
        world.ClearAway();
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, was {actual}");

    private sealed class Recorder(List<string> calls) : Component
    {
        protected override void OnCreate() => calls.Add("create");
        protected override void OnEnable() => calls.Add("enable");
        protected override void OnStart() => calls.Add("start");
        protected override void OnUpdate(float seconds) => calls.Add("update");
        protected override void OnLateUpdate(float seconds) => calls.Add("late");
        protected override void OnDisable() => calls.Add("disable");
        protected override void OnDestroy() => calls.Add("destroy");
    }

    private sealed class Failing : Component
    {
        protected override void OnUpdate(float seconds) => throw new InvalidOperationException("on purpose");
    }

    private sealed class Pointing : Component
    {
        public Collider? Target { get; set; }
        public SceneObject? Elsewhere { get; set; }
    }
}
