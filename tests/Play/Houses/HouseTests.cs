/*
 * Plays through three indoor parks in one game and then goes back outdoors, so whatever a house
 * leaves behind would show in the next park. In the loop the light, the ticket office model and
 * the glass of the enclosure are checked first, then the camera moves by one zoom step and turns
 * through four quarters to check the walls. SceneOf leads from a template name to the thing in the
 * park and on to its drawn scene object. The end asks for daylight and for no House left in the
 * world.
 */
using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Houses;

namespace Halvorn.Tests.Play.Houses;

/// <summary>Indoor parks have walls, glass and light of their own, and all of it stays behind when the player leaves.</summary>
public sealed class HouseTests : PlayTest
{
    [Fact]
    public void In_each_house_only_the_walls_beyond_the_play_stand_and_daylight_is_back_outside()
    {
        (string Park, string Enclosure)[] houses = [("terra", "terra_steppe"), ("nocta", "nocta"), ("aqua", "aqua_fresh")];
        game.Start(player => Array.ForEach(houses, house => player.In($"park_{house.Park}").Cleared().Watered()));
        var (world, camera) = (game.Host.World, ParkInputComponent.Instance.CameraComponent);
        // Add returns false for a light already in the set. With Light.Day in it from the start, a
        // house fails if it keeps daylight or shares the light of a house before it.
        HashSet<Light> lights = [Light.Day];
        foreach (var (park, enclosure) in houses)
        {
            game.Go($"park_{park}");
            game.Run(4);
            game.Until(() => Chores.AreDone, "all models are pressed");
            game.Picture($"house-{park}");
            Assert.True(lights.Add(world.System<RenderStage>().Light));
            Assert.Equal($"desk_{park}", SceneOf("building_ticket_office").FindBelow<Model>()!.Object.Name);
            Assert.Contains(SceneOf($"enclosure_{enclosure}").FindAllBelow<ModelRenderer>(), pane => pane.Clearness > 0.5f);

            camera.ZoomBy(-1);
            for (var turn = 0; turn < 4; turn++)
            {
                camera.Rotate(90, tween: false);
                game.Run(0.5);
                var (eye, play) = (camera.View.Eye, camera.GetCurrentWorldViewPosition());
                // A wall at a height of -9 or lower counts as put away.
                var standing = world.FindAll<CutawayWall>().Select(wall => wall.Transform).Where(wall => wall.Position.Y > -9).ToList();
                Assert.InRange(standing.Count, 2, 3);
                // Both products are positive only if the wall's Forward points away from the eye
                // and from the spot looked at, so the wall lies beyond both.
                Assert.All(standing, wall => Assert.True(
                    Vector3.Dot(wall.Position - eye, wall.Forward) > 0 && Vector3.Dot(wall.Position - play, wall.Forward) > 0));
            }
            game.Picture($"house-{park}-far");
        }

        game.Go("park_main");
        game.Run(1);
        Assert.Equal(Light.Day, world.System<RenderStage>().Light);
        Assert.Empty(world.FindAll<House>());
    }

    private SceneObject SceneOf(string template) => ParkRenderComponent.Instance.GetSceneObjectByEntity(game.Thing(template))!;
}
