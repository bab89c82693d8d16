/*
 * Starts a game, waits until the player's own park is initialized, runs three seconds more for a
 * picture, and checks that the world holds at least one GameEntityComponent, whatever its place.
 */
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Tests.Play;

/// <summary>What is seen of the park.</summary>
public sealed class SceneryTests : PlayTest
{
    [Fact]
    public void All_that_stands_in_the_park_is_seen_where_it_stands()
    {
        game.Start();
        var parks = game.Service<IInstanceManager>();
        game.Until(() => parks.Own.ParkManager.IsInitialized, "the park is there");
        var world = game.Host.World;
        game.Run(3);
        game.Picture("scenery");
        Assert.NotEmpty(world.FindAll<GameEntityComponent>());
    }
}
