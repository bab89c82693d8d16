/*
 * Casts rays into a small scene and compares what they hit, where and how far away. The
 * constructor puts a plane on the layer Ground and a box above it, and Down sends a ray from a
 * height of 10 straight to the ground.
 */
using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine;

public sealed class ColliderTests
{
    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly SceneObject ground, house;

    public ColliderTests()
    {
        ground = world.Create("ground");
        ground.Layer = Layers.Number("Ground");
        ground.Add<PlaneCollider>();
        house = world.Create("house");
        house.Transform.Position = new Vector3(3, 1, 0);
        // Doubled in size around (3, 1, 0), the box reaches from 2 to 4 in x and from 0 to 2 in y,
        // so a ray from above meets it after 8.
        house.Transform.LocalScale = new Vector3(2);
        house.Add<BoxCollider>();
    }

    [Fact]
    public void A_ray_meets_the_nearest_thing_on_the_layers_asked_for()
    {
        Assert.Equal(new Hit(house, new Vector3(3, 2, 0), 8), Down(3));
        Assert.Equal(new Hit(ground, new Vector3(5, 0, 0), 10), Down(5));
        Assert.Equal(ground, Down(3, Layers.Mask("Ground"))?.Object);
        Assert.Null(world.System<Colliders>().Cast(new Ray(new Vector3(0, 5, 0), Vector3.UnitY)));

        // From inside it is hit at once; what lies behind is not.
        Assert.Equal(0, world.System<Colliders>().Cast(new Ray(new Vector3(3, 1, 0), Vector3.UnitX))?.Distance);
        Assert.Null(world.System<Colliders>().Cast(new Ray(new Vector3(5, 1, 0), Vector3.UnitX)));
    }

    [Fact]
    public void A_box_is_hit_where_it_is_now_and_only_while_it_is_there()
    {
        house.Transform.Yaw = 45;
        // Turned by 45 degrees the box reaches 1.41 from its middle, to x = 4.41. Unturned it
        // ended at 4.
        Assert.Equal(house, Down(4.3f)?.Object);
        // The scale still doubles this smaller box, which now ends near x = 3.71, so the ray
        // passes it.
        house.Find<BoxCollider>()!.Box = new(new(-0.25f), new(0.25f));
        Assert.Equal(ground, Down(4.3f)?.Object);
        house.Transform.Position = new Vector3(4.3f, 1, 0);
        Assert.Equal(house, Down(4.3f)?.Object);
        house.ActiveSelf = false;
        Assert.Equal(ground, Down(4.3f)?.Object);
    }

    private Hit? Down(float x, int layers = Layers.Everything) =>
        world.System<Colliders>().Cast(new Ray(new Vector3(x, 10, 0), -Vector3.UnitY), layers);
}
