/*
 * Checks the scene around the park and the models in it. One test asks the level loader for
 * several scenes in a row and looks at which children remain under it; the other waits until the
 * things of the game object layer have their meshes and compares the place of their models with
 * the cells they occupy.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Tests.Play.Scenes;

/// <summary>What is seen of the park.</summary>
public sealed class SceneryTests : PlayTest
{
    [Fact]
    public void Only_the_scene_that_was_asked_for_last_surrounds_the_park()
    {
        game.Start();
        var loader = (LevelLoader)LevelLoader.Instance;
        // The last scene is asked for twice, so a repeated request must not leave two of it
        // either.
        foreach (var scene in (string[])["park_terra", "park_aqua", "park_aqua"]) loader.LoadScene(scene);
        game.Run(0.2);
        loader.UnloadLoadingScenes();
        Assert.Equal(["park_aqua"], Scenes());
        loader.Clear();
        Assert.Empty(Scenes());

        string[] Scenes() => [.. loader.Object.Children.Where(static scene => scene.Exists()).Select(static scene => scene.Name)];
    }

    [Fact]
    public void All_that_stands_in_the_park_is_seen_where_it_stands()
    {
        game.Start();
        var park = game.Service<IInstanceManager>().Own.EntityManager;
        var things = park.GetEntitiesOfRendererLayer(SilentEntityManager.LAYER_GAME_OBJECT).ToArray();
        Assert.NotEmpty(things);
        game.Until(() => things.All(IsSeen), "all is there", 1000);
        game.Picture("scenery");
        foreach (var thing in things.Where(static thing => !thing.HasModule<EnclosureDataProvider>()))
        {
            // A model stands in the middle of its cells, and the park's Y is the world's Z: cells
            // from X 4 with a width of 3 give 5.5.
            var cells = thing.Spatial.OccupiedCells.Bounds;
            var place = ModelsOf(thing).First().Object.FindAbove<Model>()!.Transform.Position;
            Assert.Equal(cells.X + cells.Width / 2f, place.X, 0.001f);
            Assert.Equal(cells.Y + cells.Height / 2f, place.Z, 0.001f);
        }
    }

    /// <summary>
    /// Any is needed because All holds for an empty sequence: a thing without models would count as
    /// seen.
    /// </summary>
    private static bool IsSeen(GameEntity thing) => ModelsOf(thing).Any() && ModelsOf(thing).All(static model => model.Mesh is not null);

    private static IEnumerable<ModelRenderer> ModelsOf(GameEntity thing) =>
        ParkRenderComponent.Instance.GetSceneObjectByEntity(thing)?.FindAllBelow<ModelRenderer>() ?? [];
}
