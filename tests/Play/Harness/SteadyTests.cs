using System.Numerics;
using Halvorn.Engine.Animation;

namespace Halvorn.Tests.Play.Harness;

/// <summary>What fails in one run of a test fails in the next: the same player sees the same park.</summary>
public sealed class SteadyTests
{
    [Fact]
    public void Animals_and_visitors_walk_the_same_ways_in_each_run() => Assert.Equal(Walk(), Walk());

    private static List<(string, Vector3)> Walk()
    {
        using var game = new TestGame { HeadStart = true, Visitors = true };
        game.Start();
        game.Run(20);
        return
        [
            .. game.Host.World.Find("Agents")!.FindAllBelow<Animator>()
                .Select(static figure => (figure.Object.Name, figure.Transform.Position)),
        ];
    }
}
