/*
 * Checks how walkers pick the neighbouring rectangle they go to next and how they swerve for
 * others. The first two tests lay rectangles around one in the middle, remember a letter for each,
 * and ask ChooseNeighbour again and again with a seeded Random, so that the letters taken show the
 * rule. The last one feeds a throng for a few frames and looks at the walker's Swerve.
 */
using System.Numerics;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Employees.Movement;

namespace Halvorn.Tests.Game.Behaviours;

public sealed class StrollTests
{
    /// <summary>He faces north. Capitals are tiles, small letters cells of a building.</summary>
    [Theory]
    [InlineData(20, "SNEW", "ENW")]
    [InlineData(20, "NS", "N")]
    [InlineData(20, "S", "S")]
    [InlineData(16, "S", "")]
    [InlineData(20, "nE", "E")]
    [InlineData(20, "Sn", "S")]
    [InlineData(20, "n", "n")]
    public void A_stroller_keeps_to_the_tiles_ahead_and_within_the_park(int row, string around, string chosen)
    {
        var (here, names) = (new NavRect(20, row, 4, 4, true), new Dictionary<NavRect, char>());
        foreach (var side in around)
        {
            // A tile touches the middle one edge to edge, so the row decides how far south the
            // southern one lies. From row 20 it starts at 16 and may be chosen, from row 16 it
            // starts at 12 and is refused.
            var (x, y) = char.ToUpperInvariant(side) switch { 'N' => (0, 4), 'S' => (0, -4), 'E' => (4, 0), _ => (-4, 0) };
            var size = char.IsUpper(side) ? 4 : 1;
            var next = new NavRect(20 + x, row + y, size, size, char.IsUpper(side));
            here.RegisterNeighbour(next);
            names[next] = side;
        }
        var random = new Random(1);
        // OfType drops the nulls that stand for no choice, so an empty string means that a hundred
        // draws found nowhere to go.
        var taken = Enumerable.Range(0, 100).Select(_ => StrollBehaviour.ChooseNeighbour(here, Vector3.UnitZ, random)).OfType<NavRect>();
        Assert.Equal(chosen, string.Concat(taken.Select(next => names[next]).Distinct().Order()));
    }

    /// <summary>He faces north. Numbers are how often colleagues have been to the north, the east and the south.</summary>
    [Theory]
    [InlineData(20, 3, 1, 0, "EEEEENNN")]
    [InlineData(20, null, null, 5, "SSSSSSSS")]
    [InlineData(16, 2, null, 0, "NNNNNNNN")]
    [InlineData(16, null, null, 0, "")]
    public void Staff_strolls_where_colleagues_have_been_least_and_turns_back_only_at_an_end(
        int row, int? north, int? east, int? south, string chosen)
    {
        var (here, names) = (new NavRect(20, row, 4, 4, true), new Dictionary<NavRect, char>());
        foreach (var (name, x, y, heat) in new[] { ('N', 0, 4, north), ('E', 4, 0, east), ('S', 0, -4, south) })
        {
            // Null means that there is no neighbour on this side, whereas zero is a neighbour
            // nobody has visited.
            if (heat is null) continue;
            var next = new NavRect(20 + x, row + y, 4, 4, true);
            for (var visit = 0; visit < heat; visit++) next.IncreaseHeat(HeatInfluence.Gardener);
            here.RegisterNeighbour(next);
            names[next] = name;
        }
        // The tally of five to three hangs on this seed and on how many numbers a choice draws. A
        // change there can alter it though colder tiles are still preferred.
        var random = new Random(1);
        var taken = Enumerable.Range(0, 8)
            .Select(_ => EmployeeStrollBehaviour.ChooseNeighbour(here, Vector3.UnitZ, HeatInfluence.Gardener, random)).OfType<NavRect>();
        Assert.Equal(chosen, string.Concat(taken.Select(next => names[next]).Order()));
    }

    [Theory]
    [InlineData(0.3f, 1, -1)]
    [InlineData(-0.3f, 1, 1)]
    [InlineData(0.3f, -1, 0)]
    [InlineData(1.5f, 1, 0)]
    [InlineData(0.3f, 5, 0)]
    public void A_walker_gives_way_to_whoever_is_in_his(float right, float ahead, int side)
    {
        var (throng, walker) = (new Throng(), new VisitorMotionModule(1) { Heading = Vector2.UnitY });
        walker.Override(0, 1);
        for (var frame = 0; frame < 4; frame++)
        {
            // Both are added again before each Advise. The other one is new in every frame, so
            // only the walker carries anything over.
            throng.Add(walker, Vector3.Zero);
            throng.Add(new VisitorMotionModule(1), new Vector3(right, 0, ahead));
            throng.Advise();
        }
        // Someone 0.3 to the right gives a negative swerve, 0.3 to the left a positive one. Behind
        // him, 1.5 aside or 5 ahead leaves it at zero.
        Assert.Equal(side, Math.Sign(walker.Swerve));
    }
}
