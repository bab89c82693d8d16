/*
 * Checks the walkable network of a park: tiles and their neighbours, the link to the entrance,
 * route search, action spots and the places in queues. Lay and Offer register tiles and spots with
 * one PathManager; the finder starts from a tile and follows its neighbours from there. xUnit
 * makes a new object of the class for each test case, so each begins with an empty network. Cells
 * have x and y, while positions in the world mostly carry the cell's y as z.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Tests.Game.Paths;

public sealed class PathNetworkTests
{
    private readonly PathManager paths = new(new MessageBus());
    private readonly PathFinder finder = new();
    private readonly GameEntity somebody = Thing(22, 22, 1, 1);

    /// <summary>
    /// The first tile begins at (20, 20). With size 4 it covers 20 to 23, so x = 24 touches its
    /// right edge and y = 16 its top, since y grows downwards. One small tile on part of a long
    /// edge is enough; a shared corner or an overlap isn't.
    /// </summary>
    [Theory]
    [InlineData(4, 24, 20, 4, NavDirection.Right)]
    [InlineData(4, 20, 16, 4, NavDirection.Top)]
    [InlineData(8, 28, 23, 1, NavDirection.Right)]
    [InlineData(4, 24, 24, 4, null)]
    [InlineData(4, 22, 20, 4, null)]
    public void Only_a_shared_edge_makes_neighbours(int size, int x, int y, int otherSize, NavDirection? side)
    {
        var (tile, other) = (Lay(20, 20, size), Lay(x, y, otherSize));
        Assert.Equal(side is { } one ? [one] : [], Enum.GetValues<NavDirection>().Where(tile.HasNeighbour));
        Assert.Equal(side is null ? [] : [tile], other.GetNeighbours().ToArray());
        // The point to walk to must lie on the neighbour itself, not on the border of the tile
        // that is left.
        if (side is not null) Assert.Same(other, paths.GetNavRectAt(tile.GetMoveTargetForRect(other)));

        // Moving a tile has to undo the link on both sides and make the tile known at its new
        // cells.
        other.MoveTo(60, 60);
        Assert.Equal((0, other), (tile.GetNeighbours().Length, paths.GetNavRectContainingCell(Cell.GetCell(60, 60))));
    }

    [Fact]
    public void What_is_connected_follows_each_change_also_of_the_entrance_and_a_batch_is_told_once()
    {
        var (gate, middle, far, told) = (Lay(20, 12), Lay(20, 16), Lay(20, 20), 0);
        // Listening starts after the three tiles are laid, so told doesn't count them.
        paths.RegisterForPathNetworkChanges(() => told++);
        paths.Initialize(() => Cell.GetCell(21, 13));
        Assert.True(far.ConnectedWithEntrance);
        Assert.Equal((true, false), (paths.IsOutside(Cell.GetCell(21, 13)), paths.IsOutside(Cell.GetCell(21, 17))));

        paths.RemoveNavRect(middle);
        // The gate holds the entrance cell, yet once its only neighbour is gone it counts as
        // unconnected too.
        Assert.Equal((false, false, 2), (gate.ConnectedWithEntrance, far.ConnectedWithEntrance, told));

        // While changes are blocked the gate is replaced on the same cells and the gap is closed.
        // The three changes are told once, when the block is lifted, and the entrance must then be
        // the new tile.
        paths.PathNetworkChangesBlocked = true;
        var paved = Lay(20, 12);
        paths.RemoveNavRect(gate);
        Lay(20, 16);
        Assert.Equal(2, told);
        paths.PathNetworkChangesBlocked = false;
        Assert.Equal((true, paved, 3, 0), (far.ConnectedWithEntrance, paths.ParkEntrance, told, gate.GetNeighbours().Length));
        // A removed tile can't be laid again; paving the same cells takes a new NavRect.
        Assert.Throws<InvalidOperationException>(() => paths.AddNavRect(gate));
    }

    [Fact]
    public void A_route_goes_round_what_is_in_the_way_and_there_is_none_to_an_island()
    {
        NavRect[] way = [Lay(20, 20), Lay(20, 24), Lay(20, 28), Lay(24, 28), Lay(28, 28), Lay(32, 28), Lay(32, 24), Lay(32, 20)];
        // It leads straight towards the goal, and ends short of it.
        Lay(24, 20);
        Assert.True(finder.FindPath(way[0], way[^1]));
        Assert.Equal(way, finder.GetPath());
        Assert.True(finder.FindPath(way[1], way[1]));
        Assert.Equal([way[1]], finder.GetPath());
        // Both searches must fail, the second for want of a start. The path of the successful
        // search before them must not remain.
        Assert.False(finder.FindPath(way[0], Lay(60, 60)) || finder.FindPath(null, way[0]));
        Assert.Empty(finder.GetPath());
    }

    [Fact]
    public void Spots_are_found_by_steps_and_those_that_are_taken_or_refuse_are_passed_over()
    {
        // Four tiles in a row, so the index of a tile is also its distance in steps from way[0].
        // The first holds a taken spot, the second one that refuses and two that are free, the
        // last a SpecialSpot.
        NavRect[] way = [Lay(20, 20), Lay(24, 20), Lay(28, 20), Lay(32, 20)];
        Offer(new Spot(21, 21)).Occupy();
        Offer(new Spot(25, 20, open: false));
        var (near, _, far) = (Offer(new Spot(25, 21)), Offer(new Spot(26, 21)), Offer(new SpecialSpot(33, 21)));

        Assert.Null(finder.FindActionSpot<Spot>(way[0], 0, somebody));
        Assert.Same(near, finder.FindActionSpot<Spot>(way[0], 1, somebody));
        Assert.Equal(way[..2], finder.GetPath());
        // A tile gives one spot at most: the free one at (26, 21) is left out as long as near is
        // there.
        Assert.Equal([near], finder.FindAllActionSpots<Spot>(way[0], 2, somebody));
        Assert.Equal([near, far], finder.FindAllActionSpots<Spot>(way[0], 3, somebody));
        // The search by steps returns the SpecialSpot when asked for a Spot, but the lookup by
        // cell doesn't.
        Assert.Null(paths.GetActionSpot<Spot>(somebody, 33, 21));

        paths.UnRegisterActionSpot(near);
        Assert.Equal(Cell.GetCell(26, 21), finder.FindActionSpot<Spot>(way[0], 1, somebody)!.Cell);
    }

    [Fact]
    public void A_spot_beside_the_paths_is_approached_as_closely_as_they_allow()
    {
        NavRect[] way = [Lay(20, 20), Lay(24, 20)];
        Offer(new Spot(22, 22));
        Offer(new Spot(17, 27));
        var plant = Offer(new Spot(26, 25));
        // Zero means that no position was found. The spot at (22, 22) lies on a path and the one
        // at (17, 27) beside none of the tiles, so neither is given; with range 6 the answer is
        // row 23, the last of the tile below the plant.
        Assert.Equal(Vector3.Zero, finder.FindPositionInActionSpotRange<Spot>(way[0], 4, somebody, out _));
        Assert.Equal(new Vector3(26, 0, 23), finder.FindPositionInActionSpotRange<Spot>(way[0], 6, somebody, out var found));
        Assert.Same(plant, found);
        Assert.Equal(way, finder.GetPath());
    }

    [Theory]
    [InlineData(0, 20, 20, 20, 19), InlineData(90, 20, 23, 19, 23), InlineData(180, 23, 21, 23, 22), InlineData(270, 21, 20, 22, 20)]
    public void Walkable_cells_and_spots_turn_with_their_building(int turn, int doorX, int doorY, int spotX, int spotY)
    {
        // The spot is an offset from the middle of the house, the door a cell counted from its
        // corner. Unturned, the middle is (22, 21), so -1.5 each way gives (20.5, 19.5), cell (20,
        // 19). At 90 degrees the house covers 2 by 4 cells with its middle at (21, 22); the offset
        // becomes (-1.5, 1.5) and the cell (19, 23).
        var house = Thing(20, 20, 4, 2);
        house.Spatial.Rotation = turn;
        house.AddModule(new GameObjectDefinition { WalkableCells = new(0, 0, 1, 1), Spots = [new(new(-1.5f, -1.5f))] });
        house.AddModule(new NavRectsEntityModule(paths, house));
        house.AddModule(new WorldActionSpotProviderModule(paths, registerToPathManager: true));
        house.CurrentState = GameEntityState.Default;
        var door = Assert.Single(paths.GetNavRects());
        // Unlike the positions of guests, that of a tile carries the cell's y as y, not as z.
        Assert.Equal(new Vector3(doorX, doorY, 0), door.Position);
        Assert.Equal(Cell.GetCell(spotX, spotY), Assert.Single(paths.GetActionSpots()).Cell);

        var outside = Lay(spotX, spotY, 1);
        Assert.Equal(new PathFinder.NearestStrollResult(outside, 7), finder.RectToNearestStroll(door, 7));
        // Disposing of the house must take its door and its spot out of the network; the tile
        // outside isn't its own and stays.
        house.Dispose();
        Assert.Equal((outside, 0), (Assert.Single(paths.GetNavRects()), paths.GetActionSpots().Count()));
    }

    [Fact]
    public void A_line_bends_onto_the_paths_and_moves_up_when_somebody_leaves_or_is_gone()
    {
        Lay(20, 16);
        Lay(20, 12);
        Lay(16, 12);
        var spot = new OrderedQueuedActionSpot(Thing(20, 20, 4, 4), new(new(0, -8.5f, Facing: 0)), paths);
        var guests = Join(spot, 3);
        // Joining again must not move a guest or give a second place: the first stays at the head.
        spot.Enqueue(guests[0]);
        // The spot lies 8.5 before the middle (22, 22), at 13.5, and each guest stands 1 further
        // on. The third would come to 11.5, off the tile that begins at 12, and gets the middle of
        // that tile instead.
        Assert.Equal([new(22, 0, 13.5f), new(22, 0, 12.5f), new Vector3(22, 0, 14)], guests.Select(spot.NewPosInQueue));

        spot.Leave(guests[1]);
        Assert.False(spot.CanExecuteAction(guests[2]));
        guests[0].Dispose();
        Assert.Equal((true, 1), (spot.CanExecuteAction(guests[2]), spot.QueueLength));
    }

    [Fact]
    public void Who_comes_from_the_second_line_joins_the_first_at_its_end()
    {
        var spot = new LimitedOrderedQueuedActionSpot(
            Thing(20, 20, 4, 4), new(new(0, -3, Facing: 0)) { Limit = 4, Fallback = new(0, -9, Facing: 90) }, paths);
        var guests = Join(spot, 6);
        // Four guests fit in the first line. The index runs on into the second, so the guest at
        // index 5 stands five units from its head at x = 22, at 17.
        Assert.Equal((new Vector3(17, 0, 13), false), (spot.NewPosInQueue(guests[5]), spot.CanExecuteAction(guests[0])));
        foreach (var served in guests[..3]) spot.Leave(served);
        // With three served, index 2 belongs to the first line, but the guest is sent to 15 first,
        // one behind its four places from 19 to 16. Only from there does the guest move up to 17,
        // so nobody cuts into the line from the side.
        Assert.Equal(new Vector3(22, 0, 15), spot.NewPosInQueue(guests[5]));
        guests[5].Spatial.MoveTo(22, 15);
        Assert.Equal(new Vector3(22, 0, 17), spot.NewPosInQueue(guests[5]));
    }

    [Theory]
    [InlineData(0), InlineData(90), InlineData(180), InlineData(270)]
    public void A_crowd_stands_on_the_paths_before_the_counter_however_that_is_turned(int turn)
    {
        var store = Thing(24, 24, 4, 4);
        store.Spatial.Rotation = turn;
        // One tile on each side of the store, so that the counter faces a path whichever way it is
        // turned.
        foreach (var (x, y) in new[] { (24, 20), (20, 24), (28, 24), (24, 28) }) Lay(x, y);
        var spot = new UnorderedQueuedActionSpot(store, new(new(0, -2.3f, Facing: 0)) { MaxVisitors = 12 }, paths);
        // Thirteen try to join and twelve may, so the last isn't enqueued and has no place to ask
        // for.
        var places = Join(spot, 13).Where(spot.IsEnqueued).Select(spot.NewPosInQueue).ToList();
        Assert.Equal(12, places.Count);
        Assert.All(places, place => Assert.Same(paths.GetNavRectAt(spot.WorldPos), paths.GetNavRectAt(place)));
        // Places may coincide, but no more than three of the twelve.
        Assert.InRange(places.Distinct().Count(), 9, 12);
    }

    private static GameEntity[] Join(QueuedActionSpot spot, int count)
    {
        GameEntity[] guests = [.. Enumerable.Range(0, count).Select(_ => Thing(0, 0, 1, 1))];
        Array.ForEach(guests, spot.Enqueue);
        return guests;
    }

    private static GameEntity Thing(int x, int y, int width, int height)
    {
        var thing = new GameEntity();
        // The module must be assigned before Init sets the cells through it.
        thing.Spatial = new SpatialModule(thing);
        thing.Spatial.Init(x, y, new(0, 0, width, height));
        return thing;
    }

    private NavRect Lay(int x, int y, int size = 4)
    {
        var tile = new NavRect(x, y, size, size, strollingArea: true);
        paths.AddNavRect(tile);
        return tile;
    }

    private Spot Offer(Spot spot)
    {
        paths.RegisterActionSpot(spot);
        return spot;
    }

    private class Spot(int x, int y, bool open = true) : AbstractActionSpot(Cell.GetCell(x, y))
    {
        public override bool MayInteract(GameEntity entity) => open;
        /// <summary>
        /// The callback isn't called, so no test may wait for an action on such a spot to end.
        /// </summary>
        public override void ExecuteAction(GameEntity entity, Action? onDone) { }
    }

    private sealed class SpecialSpot(int x, int y) : Spot(x, y);
}
