/*
 * Checks small helpers that share nothing but the screen: finding and placing objects under a
 * root, measuring a mesh, snapping an object in an enclosure and writing it down as data, and list
 * extensions.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Lists;
using Halvorn.Fennic.Debug.LevelDesign;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit.Places;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class HelpersTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Things_are_found_depth_first_and_placed_from_a_root()
    {
        var root = screen.World.Create("root");
        // Two objects are named FOV_Value; depth first, the one under branch comes before the
        // camera's own parent.
        var deep = root.Create("branch").Create("FOV_Value");
        var camera = root.Create("FOV_Value").Create("camera").Add<CameraView>();
        (root.Transform.LocalPosition, deep.Parent!.Transform.LocalPosition) = (new(100), new(0, 2, 0));
        deep.Transform.LocalPosition = new(-0.6f, 1, 0);
        // (0, 2, 0) and (-0.6, 1, 0) add up to this; the root's own 100 is left out.
        Assert.Equal(new(-0.6f, 3, 0), deep.GetPositionLocalToRoot(root));
        camera.Object.Add<FOVApplier>().ApplyNow();
        Assert.Equal(60, camera.FieldOfView, 3);
    }

    [Fact]
    public void A_surface_grows_with_the_square_of_the_scale()
    {
        Vertex[] corners = [.. new Vector3[] { new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(0, 1, 0) }.Select(Corner)];
        // Two triangles of 0.5 make an area of 1, and a scale of 2 in both directions makes it 4.
        var model = screen.World.Create("quad").Add(new ModelRenderer { Mesh = new("quad", corners, [0, 1, 2, 0, 2, 3]) });
        model.Transform.LocalScale = new(2);
        Assert.Equal(4, GeometryUtils.GetMeshSurfaceArea(model), 3);

        static Vertex Corner(Vector3 place) => default(Vertex) with { Position = place, Normal = Vector3.UnitZ };
    }

    [Fact]
    public void A_thing_in_an_enclosure_is_written_down_without_its_height()
    {
        var thing = screen.World.Create("toy").Add(new ObjectInEnclosureDatabaseComponent { Identifier = "ball" });
        thing.Transform.Position = new(2.5f, 1.24f, -3.5f);
        thing.Snap();
        // Both halves land on the neighbour that is even and also lower: 2.5 on 2, -3.5 on -4.
        Assert.Equal(new(2, 1, -4), thing.Transform.Position);
        var written = JObject.FromObject(thing.GetDBInfo());
        string[] members = ["object_id", "cell_x", "cell_y", "cell_z", "class_type"];
        // The scene's Z becomes cell_y, cell_z is 0 and the height of 1 is dropped; a missing
        // member would leave a gap in the text.
        Assert.Equal("ball 2 -4 0 DBInfo", string.Join(' ', members.Select(member => written[member])));
    }

    [Fact]
    public void Lists_take_a_thing_once_and_tell_a_zero_from_nothing()
    {
        List<int> numbers = [0, 3];
        Assert.Equal((false, true), (numbers.AddDistinct(3), numbers.AddDistinct(4)));
        // The list is now 0, 3, 4: its first 0 is a found value, while nothing above 4 gives null.
        Assert.Equal((0, null), (numbers.FirstOrNull(), numbers.FirstOrNull(static number => number > 4)));
        Assert.Equal((true, false), (numbers.ContainsAny([9, 4]), numbers.ContainsAny([])));
    }

    public void Dispose() => screen.Dispose();
}
