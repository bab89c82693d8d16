/*
 * Checks how a path of nodes is built and measured, and how a number follows its target. Length
 * ignores height: from (0, 0, 0) to (3, 7, 4) is 5.
 */
using System.Numerics;
using Halvorn.Fennic.Rendering.Actors;
using Path = Halvorn.Fennic.Rendering.Actors.Path;

namespace Halvorn.Tests.Game.Rendering;

public sealed class ActorPathTests
{
    [Fact]
    public void A_way_takes_no_step_to_where_it_is_already_and_is_measured_as_on_a_map()
    {
        var path = Path.Create(Vector3.Zero, new(0.04f, 0, 0), new(3, 7, 4));
        var jump = new TeleportNode(new(3, 7, 4), new(3, 0, 6));
        path.Nodes.Add(jump);
        path.JoinBack(jump.FromPosition);
        Assert.Null(path.GetNext(jump));

        path.JoinBack(new(3, 0, 7));
        path.JoinFront(new(0, 0, -1));
        // The step of 0.04 and the point where the jump begins add no node. The length is 1 + 5 +
        // 2 for the jump + 1.
        Assert.Equal((5, 9, new Vector3(3, 0, 7)), (path.Nodes.Count, path.Length, path.GetNext(jump)!.TargetPosition));
    }

    [Theory]
    [InlineData(0, 3, 1, 2)]
    [InlineData(0, 3, 9, 3)]
    [InlineData(0, -9, 9, -1)]
    [InlineData(9, 9, 0, 4)]
    public void A_number_follows_its_target_only_so_fast_and_so_far(float start, float target, float seconds, float expected)
    {
        // At 2 per second, 0 comes to 2 after one second. The limits hold for the start too: 9
        // becomes 4 although no time passes.
        var number = new ContinuousFloat(start, changePerSecond: 2, min: -1, max: 4);
        number.Change(target, seconds);
        Assert.Equal(expected, number.Value);
    }
}
