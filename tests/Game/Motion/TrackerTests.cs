/*
 * Follows paths and trails from a tracker's update to what a walker reads from them. A tracker
 * floods the pen's grid, stores its own result and leaves the grid clean, so several can take
 * turns on one grid. Path tests compare node lists, while trail tests sample direction vectors at
 * chosen places. Walls go into the pen before the update that should respect them.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Path = Halvorn.Fennic.Motion.Navigation.Path;

namespace Halvorn.Tests.Game.Motion;

public sealed class TrackerTests
{
    private readonly Pen pen = new(10, 10);

    /// <summary>
    /// The path is 8 long and the walker stands 3 beside it. From x = 1, looking 5 ahead uses 3 up
    /// to the corner and 2 beyond it, which gives (4, 2) on leg 1. Looking 8 ahead exceeds the
    /// remaining 7, so it ends at the last node and the index is 0.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 3, 0, 0)]
    [InlineData(1, 5, 4, 2, 1)]
    [InlineData(1, 8, 4, 4, 0)]
    [InlineData(3, 0, 3, 0, 0)]
    public void A_walker_looks_ahead_along_the_path(float x, float distance, float aheadX, float aheadY, int index)
    {
        var path = new Path { Nodes = { new(0, 0), new(4, 0), new(4, 4) } };
        Assert.Equal(new(new(x, 0), new(aheadX, aheadY), 3, 8 - x, index), path.SnapToPath(new(x, -3), distance));
    }

    /// <summary>
    /// The cell centres next to either end are kept and those between are dropped: from 5.5 the
    /// nodes at 3.5 and 2.5 vanish. The exact target 0.7 replaces the centre of its cell.
    /// </summary>
    [Theory]
    [InlineData(0.5f, new[] { 0.7f })]
    [InlineData(1.5f, new[] { 1.5f, 0.7f })]
    [InlineData(2.5f, new[] { 2.5f, 1.5f, 0.7f })]
    [InlineData(5.5f, new[] { 5.5f, 4.5f, 1.5f, 0.7f })]
    public void A_straight_path_keeps_only_its_ends(float from, float[] nodes)
    {
        Assert.Equal(nodes.Select(x => new Vector2D(x, 3.5f)), PathOf(new(from, 3.5f), new(0.7f, 3.5f)));
        Assert.True(pen.IsClean);
    }

    [Fact]
    public void A_path_goes_round_a_wall_and_is_empty_when_the_gap_closes()
    {
        var wall = new LineSegment2D(5, 0, 5, 7);
        pen.WithWall(wall);
        var nodes = PathOf(new(1.5f, 1.5f), new(8.5f, 1.5f));
        Assert.Equal(new(8.5f, 1.5f), nodes[^1]);
        // Consecutive nodes are paired into legs, since nodes on the right sides of the wall do
        // not prove that the line between them is clear.
        Assert.All(nodes.Zip(nodes.Skip(1)), leg => Assert.False(wall.IsIntersecting(new(leg.First, leg.Second))));

        pen.WithWall(new(5, 7, 5, 10));
        Assert.Empty(PathOf(new(1.5f, 1.5f), new(8.5f, 1.5f)));
    }

    [Fact]
    public void Trails_lead_to_the_target_and_follow_it()
    {
        var target = new PositionTrackTarget(2.2f, 2.2f);
        var tracker = new PerimeterTrailsTracker(target, TrailsTracker.Behaviour.Always) { UniformLength = true };
        var floods = 0;
        tracker.Updated += _ => floods++;
        Vector2D[] places = [new(2.5f, 2.5f), new(7.5f, 2.5f), new(4.5f, 4.5f)];

        tracker.Update(pen, 1);
        // With the target at rest this second update must not flood again, which the count of 2 at
        // the end confirms.
        tracker.Update(pen, 1);
        Assert.Equal([Vector2D.Zero, Vector2D.Left, new(-1, -1)], places.Select(tracker.Trails!.Sample));

        target.Position = places[1];
        tracker.CostThreshold = 4;
        tracker.Update(pen, 1);
        // The first place is now 5 cells from the target, beyond the threshold of 4, and has no
        // direction. The last is 3 away and points right.
        Assert.Equal([Vector2D.Zero, Vector2D.Zero, Vector2D.Right], places[..2].Append(new(4.5f, 2.5f)).Select(tracker.Trails!.Sample));
        Assert.Equal(2, floods);
    }

    [Fact]
    public void Interior_trails_go_on_into_the_area()
    {
        var tracker = new InteriorTrailsTracker(new AreaTrackTarget(5, 0, 5, 10), TrailsTracker.Behaviour.Always) { InteriorDepth = 0.4f };
        tracker.Update(pen, 1);
        // The list index is the x of the sample. Outside the area the vectors shrink by 0.2 per
        // cell towards its edge, and inside they grow to full length within two cells.
        Assert.All(
            [0.8f, 0.6f, 0.4f, 0.2f, 0, 0, 0.5f, 1, 1, 1],
            (length, x) => Near.Equal(new(length, 0), tracker.Trails!.Sample(new(x, 4))));
        Assert.True(pen.IsClean);
    }

    [Theory]
    [InlineData(TrailsTracker.Behaviour.Always, 0, true, false)]
    [InlineData(TrailsTracker.Behaviour.Always, 2, true, true)]
    [InlineData(TrailsTracker.Behaviour.Lazy, 0, false, false)]
    [InlineData(TrailsTracker.Behaviour.Oneshot, 0, false, true)]
    public void A_tracker_works_and_stops_by_its_behaviour(TrailsTracker.Behaviour behaviour, float liveTime, bool unasked, bool stops)
    {
        var tracker = new PerimeterTrailsTracker(new PositionTrackTarget(2, 2), behaviour) { LiveTime = liveTime };
        var stopped = false;
        tracker.OnStopped += _ => stopped = true;

        tracker.Update(pen, 0.5f);
        // Reading Trails is also the request a lazy or one-shot tracker waits for, so the next
        // update has to deliver them.
        Assert.Equal(unasked, tracker.Trails is not null);
        tracker.Update(pen, 0.5f);
        Assert.NotNull(tracker.Trails);
        tracker.Update(pen, 1);
        Assert.False(stopped);
        // The updates now add up to 2.1, just past a live time of 2. A live time of 0 sets no
        // limit.
        tracker.Update(pen, 0.1f);
        Assert.Equal((stops, stops), (stopped, tracker.IsDone));
    }

    private List<Vector2D> PathOf(Vector2D from, Vector2D to)
    {
        var tracker = new PathTracker(new StaticPosition(from), new PositionTrackTarget(to), float.MaxValue);
        tracker.Update(pen, 1);
        return tracker.Path.Nodes;
    }
}
