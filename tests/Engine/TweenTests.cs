/*
 * Checks tweens, sequences and the mathematics below them: easings, tracks, curves and damping.
 * Run passes seconds straight to Tweens.Advance and then moves the world's clock on, which serves
 * only to count frames. Callbacks write into the shared log, whose order and values the tests
 * compare. The first Advance shows a change at its beginning, so n frames cover n - 1 steps of
 * time.
 */
using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;

namespace Halvorn.Tests.Engine;

public sealed class TweenTests
{
    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly Tweens tweens;
    private readonly SceneObject thing;
    private readonly List<string> log = [];

    public TweenTests()
    {
        tweens = world.System<Tweens>();
        thing = world.Create("thing");
    }

    /// <summary>
    /// The halves follow from the formulas: OutCubic gives 1 - 0.5³ = 0.875 and OutExpo 1 - 2⁻⁵ =
    /// 0.96875. OutBack and OutElastic are beyond the goal at this point, so values above 1 are
    /// right.
    /// </summary>
    [Theory]
    [InlineData(Easing.Linear, 0.5)]
    [InlineData(Easing.OutSine, 0.7071)]
    [InlineData(Easing.OutQuad, 0.75)]
    [InlineData(Easing.OutCubic, 0.875)]
    [InlineData(Easing.InQuart, 0.0625)]
    [InlineData(Easing.OutExpo, 0.96875)]
    [InlineData(Easing.OutCirc, 0.8660)]
    [InlineData(Easing.OutBack, 1.0877)]
    [InlineData(Easing.OutElastic, 1.015625)]
    [InlineData(Easing.InOutElastic, 0.5)]
    [InlineData(Easing.OutBounce, 0.765625)]
    [InlineData(Easing.InBounce, 0.234375)]
    public void An_easing_is_half_way_where_it_should_be(Easing easing, double half) => Assert.Equal(half, easing.At(0.5), 4);

    [Fact]
    public void All_easings_begin_at_the_beginning_and_arrive()
    {
        foreach (var easing in Enum.GetValues<Easing>())
        {
            Assert.Equal(0, easing.At(0), 6);
            // Punch and Shake are movements that come back to where they began, so they end at 0.
            Assert.Equal(easing is Easing.Punch or Easing.Shake ? 0 : 1, easing.At(1), 6);
        }
    }

    [Fact]
    public void A_change_waits_runs_to_its_end_and_calls_back()
    {
        tweens.Start(thing, 10, 20, 1, value => log.Add($"{value}")).After(0.5).OnStart(() => log.Add("start")).OnDone(() => log.Add("done"));
        Run(0.25f, 8);
        Assert.Equal(["start", "10", "12.5", "15", "17.5", "20", "done"], log);
        Assert.False(thing.Tweening());
    }

    [Fact]
    public void A_change_repeats_from_the_beginning_or_back_and_forth()
    {
        // Where one round meets the next, the beginning of the new round is shown instead of the
        // end of the old one, so 1 appears only after the last round. Back and forth, the turning
        // points 1 and 0 are each shown once.
        tweens.Start(thing, 0, 1, 1, value => log.Add($"{value}")).Repeat(2);
        Run(0.5f, 6);
        Assert.Equal(["0", "0.5", "0", "0.5", "1"], log);
        log.Clear();
        tweens.Start(thing, 0, 1, 1, value => log.Add($"{value}")).Repeat(backAndForth: true);
        Run(0.5f, 7);
        Assert.Equal(["0", "0.5", "1", "0.5", "0", "0.5", "1"], log);
    }

    [Fact]
    public void A_change_without_length_shows_its_end_at_once_and_calls_back_in_the_next_frame()
    {
        tweens.Start(thing, 0, 5, 0, value => log.Add($"{value}")).OnDone(() => log.Add("done"));
        Run(0.1f, 1);
        Assert.Equal(["5"], log);
        Run(0.1f, 1);
        Assert.Equal("done", log[^1]);
    }

    [Fact]
    public void Changes_end_with_their_owner_or_when_it_is_asked()
    {
        var other = world.Create("other");
        tweens.Start(thing, 1, _ => log.Add("thing")).OnDone(() => log.Add("thing done"));
        // The callback throws if it is ever run, and neither this tween nor the sequence that
        // holds a tween of the same owner may report that it is done.
        tweens.Start(other, 1, _ => throw new InvalidOperationException("gone")).OnDone(() => log.Add("other done"));
        new Sequence(tweens).Append(tweens.Start(other, 1, static _ => { })).OnDone(() => log.Add("all done"));
        other.Destroy();
        // Cancelling calls OnDone without showing another value, so \"thing\" itself is not
        // logged.
        thing.CancelTweens(callDone: true);
        Run(0.5f, 4);
        Assert.Equal(["thing done"], log);
    }

    [Fact]
    public void Delayed_changes_of_one_thing_begin_where_the_one_before_has_left_it()
    {
        thing.TweenLocalPosition(new Vector3(4, 0, 0), 1);
        thing.TweenLocalPosition(new Vector3(4, 2, 0), 1).After(1);
        thing.TweenTurn(Vector3.UnitY, 450, 2);
        // Seven frames lead to 1.5 seconds, half way through the second change. It has to read its
        // beginning when its delay is over: from the place at the time of the call, x would be 2
        // here instead of 4. The turn ends at 450 degrees, which reads as a yaw of 90.
        Run(0.25f, 7);
        Assert.Equal(new Vector3(4, 1, 0), thing.Transform.Position);
        Run(0.25f, 2);
        Assert.Equal(90, thing.Transform.Yaw, 3);
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_order_side_by_side_and_nested()
    {
        var inner = new Sequence(tweens).Append(Part("c", 0.25f)).OnDone(() => log.Add("inner"));
        // Part a sets the length of the first step, 0.5, since b runs beside it. The pause then
        // leads to 1, where the inner sequence begins, so c is done at 1.25. Insert places d at 0
        // without moving the others.
        new Sequence(tweens).Append(Part("a", 0.5f)).Join(Part("b", 0.25f)).Pause(0.5).Append(inner).Insert(0, Part("d", 1)).OnDone(() => log.Add("all"));
        Run(0.25f, 7);
        Assert.Equal(["b 0.25", "a 0.5", "d 1", "c 1.25", "inner", "all"], log);

        Tween Part(string name, float seconds) => tweens.Start(thing, seconds, _ => { }).OnDone(() => log.Add($"{name} {world.Clock.Frame * 0.25f}"));
    }

    [Fact]
    public void Running_changes_leave_no_garbage()
    {
        for (var i = 0; i < 100; i++) thing.TweenScale(new Vector3(2), 1000).Ease(Easing.OutBounce);
        // These frames let the tweens begin before the measuring starts. With a length of 1000
        // seconds none of them ends during it.
        Run(0.1f, 3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) tweens.Advance(0.1f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void A_line_is_walked_at_an_even_pace()
    {
        var bent = new Track();
        // Each four points make one Bézier curve, here a straight piece 8 long and one 2 long.
        // Half the way is therefore 5 along x; half the curves would be the corner at x = 8.
        bent.SetCurves(new(0, 0, 0), new(0, 0, 0), new(8, 0, 0), new(8, 0, 0), new(8, 0, 0), new(8, 1, 0), new(8, 1, 0), new(8, 2, 0));
        Assert.Equal(10, bent.Length, 3);
        Assert.Equal(5, bent.At(0.5f).X, 2);
        Assert.Equal(new Vector3(8, 2, 0), bent.At(1));
        Assert.Equal(1, Track.Through(new(0, 0, 0), new(3, 1, 0), new(6, 0, 0)).At(0.5f).Y, 5);
    }

    [Fact]
    public void A_curve_goes_through_its_keys_and_stays_before_and_after()
    {
        var curve = Curve.Straight((1, 0), (2, 10), (4, 0));
        Assert.Equal([0, 0, 5, 10, 5, 0], new[] { 0, 1, 1.5f, 2, 3, 9 }.Select(curve.At));
        Assert.Equal(0.5f, new Curve(new CurveKey(0, 0), new CurveKey(1, 1)).At(0.5f));
    }

    [Fact]
    public void Damping_reaches_a_goal_without_passing_it_whatever_the_frame_rate()
    {
        foreach (var frame in new[] { 0.01f, 0.1f })
        {
            var (value, velocity) = (0f, 0f);
            // The bound just below 0.5 gives exactly 50 or 5 steps, whatever the rounding of the
            // sum. The expected value is that of critical damping: with x = 2 * 0.5 / 0.3, 10 * (1
            // - (1 + x) * e^-x) is about 8.454.
            for (var time = 0f; time < 0.495f; time += frame) value = Damping.Follow(value, 10, ref velocity, 0.3f, frame);
            Assert.Equal(8.454f, value, 3);
        }
    }

    private void Run(float seconds, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            // The tweens go first, so a callback reads the number of the frame that is still under
            // way.
            tweens.Advance(seconds);
            world.Clock.Advance();
        }
    }
}
