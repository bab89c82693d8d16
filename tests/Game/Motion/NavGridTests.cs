/*
 * Floods a fresh 10 by 10 grid per test and checks the costs, links and region flags left on its
 * nodes. A test seeds the grid, may cut links with a wall, then floods and reads the nodes. Seeds
 * and flood results stay on the grid until Reset, which is why several tests end by asking the pen
 * whether it is clean.
 */
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation;

namespace Halvorn.Tests.Game.Motion;

public sealed class NavGridTests
{
    private const float Diagonal = 1.4142135f;

    private readonly Pen pen = new(10, 10);

    private NavGrid Grid => pen.NavGrid;

    [Fact]
    public void A_flood_finds_the_cheapest_way_to_every_node()
    {
        // A corner cell has three neighbours: links 1 and 2 are straight, link 5 is diagonal, and
        // -1 marks a link that cannot be used.
        Assert.Equal([-1, 1, 1, -1, -1, Diagonal, -1, -1], pen[0, 0].Links.Select(link => link.Cost));

        Grid.Seed(new Vector2D(-3, 0.5f));
        Near.Equal(9 * Diagonal, Grid.Flood());
        Assert.All(Grid.RawData.Skip(1), node =>
        {
            var way = node.Center - Vector2D.Half;
            // The cheapest way takes min(X, Y) diagonal steps and goes straight for the rest:
            // three cells across and one down cost 2 + 1.414.
            Near.Equal(MathF.Abs(way.X - way.Y) + MathF.Min(way.X, way.Y) * Diagonal, node.TotalCost);
            Near.Equal(node.TotalCost, node.Previous!.TotalCost + Grid.GetBaseCost(node, node.Previous));
        });

        Grid.Reset();
        Assert.True(pen.IsClean);
    }

    [Theory]
    [InlineData(LinkRequirement.Normal, 1)]
    [InlineData(LinkRequirement.Reverse, 1 + Diagonal)]
    [InlineData(LinkRequirement.Bidirectional, 1 + Diagonal)]
    public void A_one_way_link_is_crossed_by_the_rule(LinkRequirement rule, float cost)
    {
        // Only the link back to the seed is closed. Normal ignores it and pays 1, while the other
        // rules need it open and go round through a neighbour for 1 + 1.414.
        pen[1, 0].Links[pen[1, 0].GetLink(pen[0, 0])].Cost = Transition.Disabled;
        Grid.Seed(Vector2D.Half);
        Grid.Flood(rule);
        Near.Equal(cost, pen[1, 0].TotalCost);
    }

    [Fact]
    public void A_bounded_flood_stays_small_and_becomes_dynamic_costs()
    {
        Grid.Seed(new Rectangle2D(4, 4, 2, 2));
        Grid.Flood(2.2f, 0);
        Assert.Equal(new Rectangle2D(2, 2, 6, 6), Grid.FloodedRegion);
        // Four seeds, sixteen cells at cost 1 or 2 and four diagonal ones at 1.414 make 24. The
        // region is their bounding box of 36 cells.
        Assert.Equal(24, Grid.RawData.Count(node => node.TotalCost < NavNode.NullCost));

        GridOps.ConvertFloodRegionToDynCost(Grid, Grid.FloodedRegion!.Value, 2.2f, 2.5f);
        Near.Equal(2.5f, pen[4, 4].Links[1].DynamicCost);
        Near.Equal(3.5355339f, pen[4, 4].Links[5].DynamicCost);
        // The extra cost falls with the mean flood cost of both ends, here (0 + 1) / 2 = 0.5 out
        // of 2.2.
        Near.Equal(2.5f * (1 - 0.5f / 2.2f), pen[4, 4].Links[0].DynamicCost);

        Grid.Reset();
        Assert.True(pen.IsClean);
    }

    [Fact]
    public void Seeds_that_were_never_flooded_do_not_reach_the_next_flood()
    {
        Grid.Seed(Vector2D.Half);
        Assert.True(Grid.FloodToGoal(pen[0, 0], Vector2D.Half, float.MaxValue));
        Grid.Reset();
        Assert.True(pen.IsClean);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(5.5f)]
    public void A_wall_parts_the_ground_into_regions_also_through_the_centres_of_cells(float x)
    {
        pen.WithWall(new(x, 0, x, 10));
        Grid.Wipe(0);
        // The second place already carries flag 1, so it is reported as known and keeps that flag.
        Assert.Equal([false, true, false], [pen.Flag(new(1, 1), 1), pen.Flag(new(2, 8), 2), pen.Flag(new(8, 8), 2)]);
        Assert.Equal((1, 2), (pen[4, 4].ReachedBySeeds, pen[6, 4].ReachedBySeeds));
        Assert.Same(pen[4, 3], Grid.SampleNearest(new(9, 3.4f), seedMask: 1));
        Assert.Null(Grid.SampleNearest(new(9, 3.4f), seedMask: 4));

        Grid.Clear();
        Assert.Equal(1, pen[4, 4].GetEnabledLink(pen[5, 4]));
    }

    [Fact]
    public void Ways_along_a_wall_cost_more_for_each_link_that_was_cut()
    {
        pen.WithWall(new(5, 0, 5, 10));
        GridOps.AddLocalCutTransitionsCostPenalty(Grid, 0.5f);
        // Five of the eight links are cut, so each remaining one costs 5 * 0.5 = 2.5 more.
        Assert.Equal([-1, -1, -1, 3.5f, -1, -1, Diagonal + 2.5f, Diagonal + 2.5f], pen[4, 4].Links.Select(link => link.Cost));
    }

    [Fact]
    public void The_search_for_the_nearest_reaches_the_last_corner() =>
        Assert.Same(pen[0, 0], Grid.SampleNearest(new(5, 5), node => node == pen[0, 0]));
}
