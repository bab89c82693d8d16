/*
 * Tests stages both alone and as part of enclosure entities. A stage owns the scene, the grid and
 * the named trackers, and advances them only while active. The enclosure tests build an entity
 * from cells, let its module derive the fences, and then look at the barricades in the scene.
 * Those barricades use world coordinates, which is why the helper's origin of (10, 20) shows up in
 * the expected values.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Game.Motion;

public sealed class StageTests
{
    private const float Frame = 1f / 30;

    [Fact]
    public void Each_part_that_is_fenced_off_gets_a_flag_of_its_own()
    {
        var stage = new Stage(new(0, 0, 12, 6));
        Assert.All(stage.NavGrid.RawData, node => Assert.Equal(-1, node.ReachedBySeeds));

        stage.CreateFence(new(6, 0, 6, 6));
        Vector2D[] seeds = [new(1.5f, 1.5f), new(3.5f, 4.5f), new(9.5f, 2.5f)];
        // Assigning the seeds flags the grid, so the fence has to stand before. The first two
        // seeds share the left part and thus flag 1, and the third opens flag 2.
        stage.NavSeeds = seeds;
        Assert.Equal([1, 1, 2], seeds.Select(seed => (int)stage.NavGrid.Sample(seed).ReachedBySeeds));
    }

    [Fact]
    public void A_way_is_traced_only_while_the_stage_is_active_and_anew_when_something_is_put_in_it()
    {
        var stage = new Stage(new(0, 0, 12, 9)) { NavSeeds = [new(1.5f, 4.5f)] };
        var way = WayAcross();
        stage.AddTracker(way);
        stage.Update(Frame);
        Assert.Empty(way.Path.Nodes);

        stage.Active = true;
        stage.Update(Frame);
        Assert.All(way.Path.Nodes, node => Assert.Equal(4.5f, node.Y));

        // The box covers y from 3.3 to 5.7 across the straight way. Nobody invalidates the tracker
        // here; the stage has to notice the change itself.
        stage.CreateBarricadesAround(new(5.3f, 3.3f, 1.4f, 2.4f));
        stage.Update(Frame);
        Assert.Contains(way.Path.Nodes, node => node.Y is < 3 or > 6);
    }

    [Fact]
    public void Trackers_are_named_once_and_leave_when_they_are_done_or_replaced()
    {
        var stage = new Stage(new(0, 0, 12, 9));
        var (first, second, third, called) = (WayAcross(), WayAcross(), WayAcross(), WayAcross());
        stage.AddTracker(first);
        stage.AddTracker(second);
        first.Stop();
        stage.AddTracker(third);
        // Numbers are not reused: the stopped first tracker leaves a gap, and the third still
        // becomes number 3.
        Assert.Equal([null, second, third], Enumerable.Range(1, 3).Select(number => stage.GetTracker($"PathTracker#{number}")));

        stage.AddTracker("call", called);
        stage.AddTracker("call", WayAcross());
        Assert.True(called.IsDone);
    }

    /// <summary>
    /// The second shape has a notch, which adds two fences but no length. The last is a ring whose
    /// hole adds four fences of length 1 to the outer 12.
    /// </summary>
    [Theory]
    [InlineData("####/####/####", 4, 14)]
    [InlineData("##../####/####", 6, 14)]
    [InlineData("##.##/##.##", 8, 16)]
    [InlineData("###/.#./.#.", 8, 12)]
    [InlineData("###/#.#/###", 8, 16)]
    public void An_enclosure_has_one_fence_for_each_straight_run_of_its_outline(string shape, int fences, float length)
    {
        var cells = new CellSet(0, 0, 0, 0);
        foreach (var (y, row) in shape.Split('/').Index())
        foreach (var (x, mark) in row.Index())
            if (mark == '#') cells.Add(x, y, 1, 1);
        var lines = EnclosureOf(cells).GetModule<EnclosureStageModule>()!.Stage.Scene.Barricades.Cast<Barricade>().ToList();
        Assert.Equal((fences, length), (lines.Count, lines.Sum(fence => fence.Line.Length)));
        Assert.Equal(new(10, 20), lines.Select(fence => fence.Line.Start).Min());
    }

    [Fact]
    public void A_thing_blocks_the_way_where_it_stands_and_only_in_its_own_enclosure()
    {
        var (here, there) = (EnclosureOf(new(0, 0, 8, 8)), EnclosureOf(new(0, 0, 8, 8)));
        var (thing, blocker) = (EntityOf(new(0, 0, 2, 1), 13, 23), new StagePathBlockerModule([(new(0, 0.25f), new(1, 0.25f))]));
        thing.AddModule(blocker);
        // Assigning the enclosure is what puts the lines into its stage, moved from the thing's
        // own coordinates to where it stands.
        blocker.EnclosureEntity = here;
        Assert.True(Blocks(here, 13.5f, 23.25f));

        thing.Spatial.Rotation = 90;
        // The turned thing is 1 wide and 2 high, so its inner point (0.5, 0.25) goes to (0.25,
        // 1.5), which is (13.25, 24.5) in the world.
        Assert.True(Blocks(here, 13.25f, 24.5f));
        Assert.False(Blocks(here, 13.5f, 23.25f));

        // Changing the enclosure must also take the lines out of the former one.
        blocker.EnclosureEntity = there;
        Assert.Equal((false, true), (Blocks(here, 13.25f, 24.5f), Blocks(there, 13.25f, 24.5f)));

        static bool Blocks(GameEntity enclosure, float x, float y) =>
            enclosure.GetModule<EnclosureStageModule>()!.Stage.Scene.AnyBarricadeAt(new(x, y), 0);
    }

    [Fact]
    public void A_large_body_meets_the_side_of_a_thing_that_it_walks_into()
    {
        var outline = new Stage(new(0, 0, 8, 8)).CreateBarricadesAround(new(4.3f, 4.3f, 1.4f, 1.4f));
        // The shell of 1.2 reaches more than the left side: the corners at x = 4.3 are about 0.99
        // away, so the sides that start there are touched too. The side faced head-on, 0.7 away,
        // must win.
        var side = outline.GetContactingBarricade(new Body(new(0.8f, 1.2f, 100), new(3.6f, 5), 0))!.Line;
        Assert.Equal((4.3f, 4.3f), (side.Start.X, side.End.X));
    }

    [Fact]
    public void A_large_body_that_touches_much_at_once_does_not_spin_ever_faster()
    {
        var stage = new Stage(new(0, 0, 3, 3)) { Active = true };
        // The shell is 3 across, as wide as the pen, so it can touch the four fences and the
        // corner boxes together.
        foreach (var side in (LineSegment2D[])[new(0, 0, 3, 0), new(3, 0, 3, 3), new(0, 3, 3, 3), new(0, 0, 0, 3)]) stage.CreateFence(side);
        foreach (var corner in (Vector2D[])[new(0.3f, 0.3f), new(2.3f, 0.3f), new(0.3f, 2.3f), new(2.3f, 2.3f)])
            stage.CreateBarricadesAround(new(corner, new(0.4f, 0.4f)));
        var (animal, motion) = (EntityOf(new(0, 0, 1, 1), 1, 1), new AnimalMotionModule(null!) { InnerRadius = 1, OuterRadius = 1.5f });
        animal.AddModule(motion);
        motion.Progressive = true;
        var body = stage.CreateActor(motion).Body;

        body.AngularVelocity = 1;
        // The limit is checked in each of the 300 frames, ten seconds in all, because a spin that
        // builds up might pass it only for a while.
        for (var frame = 0; frame < 300; frame++)
        {
            stage.Update(Frame);
            Assert.InRange(body.AngularVelocity, -5, 5);
        }
    }

    /// <summary>
    /// The ends lie at the same height, so the way is straight unless something stands between
    /// them.
    /// </summary>
    private static PathTracker WayAcross() =>
        new(new StaticPosition(new(1.5f, 4.5f)), new PositionTrackTarget(new(10.5f, 4.5f)), float.MaxValue);

    private static GameEntity EnclosureOf(CellSet cells)
    {
        var enclosure = EntityOf(cells, 10, 20);
        enclosure.AddModule(new EnclosureStageModule(new StageManager(null!, null!), null!, ParkType.Main));
        return enclosure;
    }

    private static GameEntity EntityOf(CellSet cells, int x, int y)
    {
        var entity = new GameEntity();
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(x, y, cells);
        return entity;
    }
}
