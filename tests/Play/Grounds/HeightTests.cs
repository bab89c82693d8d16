/*
 * Checks that the drawn models, the heights that ParkHeights reports and the pointer's hits agree,
 * indoors on raised enclosures and outdoors where land turns to sea. Both tests start in a
 * prepared park, change which cells are occupied or what terrain lies there, let the game run on
 * and ask for the heights again. Show brings the camera to the spot before pictures are taken or
 * pixels are clicked, and ModelOf finds the model whose position is compared.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Tests.Play.Grounds;

/// <summary>Floors, what stands on them and the pointer agree on how high they are.</summary>
public sealed class HeightTests : PlayTest
{
    /// <summary>
    /// The last two values are the heights of floor and water; null stands for an enclosure without
    /// water.
    /// </summary>
    [Theory]
    [InlineData("park_terra", "terra_steppe", 2, null)]
    [InlineData("park_aqua", "aqua_fresh", 2, 4.2f)]
    [InlineData("park_nocta", "nocta", 1, null)]
    public void Indoors_an_enclosure_stands_on_a_plinth_with_all_that_is_in_it(string park, string kind, float floor, float? water)
    {
        game.Start(player => player.In(park).Place($"enclosure_{kind}", 22, 22).Place($"object_lair_{kind}", 24, 26));
        game.Go(park);
        Show(26, 28);
        game.Picture($"plinth-{kind}");
        var (enclosure, middle) = (game.Thing($"enclosure_{kind}", 22, 22), new Vector3(27.5f, floor, 28.5f));
        Assert.Equal((floor, water), (ParkHeights.GroundAt(middle), ParkHeights.WaterAt(middle)));
        Assert.Equal(floor, Assert.Single(enclosure.GetModule<EnclosureGroundModule>()!.GetDefinitions()).YOffset);
        // The lair must be lifted by the same amount as the enclosure, or it would sink into the
        // plinth.
        Assert.All([enclosure, game.Thing($"object_lair_{kind}")], thing => Assert.Equal(floor, ModelOf(thing).Transform.Position.Y));

        // Along this line of sight, the level ground lies behind the enclosure.
        var camera = game.Host.World.System<RenderStage>().MainCamera!;
        var pixel = camera.ToScreen(new Vector3(28.5f, floor, 29.5f)).AsVector2();
        // Makes sure that the click proves something: the same pixel, followed down to the level
        // ground, meets a cell outside the enclosure. The menu can therefore open only if the
        // pointer takes the raised floor into account.
        Assert.False(enclosure.Spatial.Occupies(camera.Ray(pixel).Ground()!.Value.FromWorldToCell()));
        game.Player.Click(pixel);
        game.Run(1);
        Assert.True(ParkInputComponent.Instance.ContextMenuOpen);
        game.Picture($"plinth-{kind}-menu");

        // The enclosure is given more cells and loses them again. Cell 20:22 rises to the floor's
        // height and falls back to 0, so the heights have to follow the occupied cells and not the
        // place where the enclosure was set down.
        var more = new CellSet(20, 22, 2, 4);
        enclosure.Spatial.AddGlobalOccupiedCells(more);
        game.Run(0.1);
        Assert.Equal(floor, ParkHeights.GroundAt(new Vector3(20.5f, 0, 22.5f)));
        enclosure.Spatial.RemoveGlobalOccupiedCells(more);
        game.Run(0.1);
        Assert.Equal(0, ParkHeights.GroundAt(new Vector3(20.5f, 0, 22.5f)));
    }

    [Fact]
    public void A_path_stays_above_the_sea_and_gets_pillars_where_its_island_goes()
    {
        game.Start(player => player.In("park_zaz_ocean"));
        game.Go("park_zaz_ocean");
        var (terrain, corner) = (game.Service<ITerrainManager>(), new Vector3(28.5f, 0, 32.5f));
        // Fetched once but asked three times, so it has to be the living list of children and not
        // a copy.
        var pillars = game.Host.World.FindAll<SupportRenderComponent>().Single().Object.Children;
        Assert.DoesNotContain(pillars, AtCorner);

        terrain.SetTerrain(new CellSet(24, 28, 8, 8), terrain.GetTemplate("terrain_ocean_floor")!);
        Show(28, 32);
        game.Picture("jetty");
        // The corner lies on the path, which keeps its own height with no water over it. Two units
        // to the west there is no path, and the surface is that of the sea.
        Assert.Equal((0.06f, null), (ParkHeights.GroundAt(corner), ParkHeights.WaterAt(corner)));
        Assert.Equal(Ground.WaterLevel, ParkHeights.OnSurface(corner - 2 * Vector3.UnitX).Y);
        Assert.Single(pillars, AtCorner);

        terrain.SetTerrain(new CellSet(24, 28, 8, 8), terrain.GetTemplate("terrain_ocean_sand")!);
        game.Run(0.1);
        // With sand below it again, the path needs no pillar there, and the ground beside it is
        // back at the height of the islands.
        Assert.DoesNotContain(pillars, AtCorner);
        Assert.Equal(ParkHeights.Islands, ParkHeights.GroundAt(corner - 2 * Vector3.UnitX));

        // Within one unit counts as at the corner, so a pillar needn't stand exactly on the point.
        bool AtCorner(SceneObject pillar) => Vector3.Distance(pillar.Transform.Position, corner) < 1;
    }

    /// <summary>
    /// Moves the camera without a glide, so that pictures and pixels are right straight after the
    /// call. Its four seconds also give a change of terrain made before it time to take effect.
    /// </summary>
    private void Show(int x, int y)
    {
        // The clouds have to part first.
        game.Run(4);
        game.Service<IMessageBus>().Publish(new FocusMessage(Cell.GetCell(x, y), this, tween: false));
    }

    private static ModelRenderer ModelOf(GameEntity thing) =>
        ParkRenderComponent.Instance.GetSceneObjectByEntity(thing)!.FindBelow<ModelRenderer>()!;
}
