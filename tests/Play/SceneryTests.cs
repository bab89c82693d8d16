using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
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
        world.Create("ground").Add(new Ground(80, 80, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52) { Mown = true }));
        var camera = world.Create("camera").Add<CameraView>();
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(22 * MathF.PI / 180, 37 * MathF.PI / 180, 0);
        camera.Transform.Position = new Vector3(34, 0, 36) - camera.Transform.Forward * 40f;
        game.Run(3);
        game.Until(() => { Thread.Sleep(20); return world.FindAll<ModelRenderer>().Any() && world.FindAll<ModelRenderer>().All(model => model.Mesh is not null); }, "models", 10);
        game.Picture("scenery");
        File.WriteAllLines("/tmp/look.txt", world.FindAll<GameEntityComponent>().Select(c => $"{c.Object.Name} {c.Transform.Position} {c.Object.Children.Count}"));
        Assert.NotEmpty(world.FindAll<GameEntityComponent>());
    }
}
