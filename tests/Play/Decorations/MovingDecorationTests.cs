/*
 * Checks that animated decorations move while the camera sees them and stop when it looks
 * elsewhere. Parts finds the renderers with bones that belong to a decoration, and Poses reads one
 * matrix from each. The test takes poses at two moments and compares them, first in view and then
 * with the camera far away.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Tests.Play.Decorations;

public sealed class MovingDecorationTests : PlayTest
{
    private static readonly string[] Things =
        ["deco_playground_carousel", "deco_special_windmill", "deco_fountain_grand", "deco_fountain_small", "deco_fountain_elephant"];

    [Fact]
    public void Carousel_mill_and_fountains_move_while_they_are_seen_and_stand_still_elsewhere()
    {
        game.Start(player => player.Level(45).WithoutEnclosures().Cleared()
            .Place(Things[0], 26, 26).Place(Things[1], 36, 26).Place(Things[2], 26, 36).Place(Things[3], 36, 32).Place(Things[4], 36, 38));
        game.LookAt(33, 33);
        // Without parts the arrays of poses would be empty, and the comparisons below would pass
        // without comparing anything.
        game.Until(() => Array.TrueForAll(Things, thing => Parts(thing).Length > 0), "all are there");
        game.Run(1);
        var before = Array.ConvertAll(Things, Poses);
        game.Run(2);
        game.Picture("moving-decorations");
        // Pairs each part with itself two seconds earlier; a single part that stood still fails
        // the test.
        for (var i = 0; i < Things.Length; i++) Assert.DoesNotContain(Poses(Things[i]).Zip(before[i]), static pair => pair.First == pair.Second);
        // What belongs together keeps together.
        Assert.Single(Poses(Things[0]).Distinct());

        // Without a tween the camera jumps. The half second after it lets the animations come to
        // rest before the poses to compare are taken.
        game.Service<IMessageBus>().Publish(new FocusMessage(Cell.GetCell(60, 60), this, tween: false));
        game.Run(0.5);
        before = Array.ConvertAll(Things, Poses);
        game.Run(1);
        Assert.Equal(before, Array.ConvertAll(Things, Poses));
    }

    /// <summary>
    /// Single fails if the decoration has no component in the world or more than one. Parts without
    /// bones are left out, which is what lets Poses read their bones without a check.
    /// </summary>
    private ModelRenderer[] Parts(string thing) =>
        [.. game.Host.World.FindAll<GameEntityComponent>().Single(part => part.GameEntity == game.Thing(thing)).Object
            .FindAllBelow<ModelRenderer>().Where(static part => part.Bones is not null)];

    /// <summary>
    /// The first bone stands for the whole part. Matrices are values, so poses taken earlier don't
    /// change when the model moves on.
    /// </summary>
    private Matrix4x4[] Poses(string thing) => Array.ConvertAll(Parts(thing), static part => part.Bones![0]);
}
