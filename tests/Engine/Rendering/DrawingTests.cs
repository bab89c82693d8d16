/*
 * Draws small scenes with the real renderer on an offscreen window and judges the result by a few
 * pixels or by the renderer's counts. Most tests place cubes, change a material, layer, order or
 * camera, and then call Colours, which takes a photograph through the shared camera and reads its
 * middle and one corner. The shadow test reads the window's own framebuffer instead. Lighting
 * alters the exact colours, so the checks compare channels with each other or with an earlier
 * picture.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Windowing;
using Silk.NET.OpenGL;
using SkiaSharp;
using Texture = Halvorn.Engine.Rendering.Texture;

namespace Halvorn.Tests.Engine.Rendering;

public sealed class DrawingTests : IDisposable
{
    private const int Size = 64;

    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    /// <summary>
    /// Supplies the OpenGL context that the renderer is built on, so it is made before the renderer
    /// and disposed of after it.
    /// </summary>
    private readonly Window window = new("Test", Size, Size, offscreen: true);
    private readonly SceneRenderer renderer;
    private readonly CameraView camera;
    private readonly Mesh cube = new ClayModel("cube").Add(new Box(0xD03020, 1, 1, 1)).Build();

    public DrawingTests()
    {
        renderer = new SceneRenderer(window.Gl, world);
        // With a target of its own the camera draws into that texture; the cameras that some tests
        // add without a target draw to the window.
        camera = world.Create("camera").Add(new CameraView { Target = new RenderTexture(Size, Size) });
        camera.Transform.Position = new Vector3(0, 0.5f, -6);
    }

    public void Dispose()
    {
        camera.Target!.Dispose();
        renderer.Dispose();
        window.Dispose();
    }

    [Fact]
    public void A_photograph_shows_the_model_on_a_clear_ground()
    {
        Place(0);
        var (middle, corner) = Colours();
        Assert.True(middle is { Alpha: 255 } && middle.Red > 2 * middle.Green, $"{middle}");
        Assert.Equal(0, corner.Alpha);
    }

    [Fact]
    public void What_changes_is_seen_in_the_next_frame()
    {
        var model = Place(0);
        // The colours are dropped on purpose: the scene must have been drawn once, so that the
        // changes below meet whatever the renderer already holds.
        Colours();

        model.Transform.Position = new Vector3(9, 0, 0);
        Assert.Equal(0, Colours().Middle.Alpha);

        model.Transform.Position = Vector3.Zero;
        model.Material = new Material("ghost", Blending.Ghost);
        model.Material.Set(MaterialProperty.Colour, 0xFFFFFF, 0.5f);
        // Half of 255 is about 128, and the range leaves 28 on either side.
        Assert.InRange(Colours().Middle.Alpha, 100, 156);

        model.Material.Set(MaterialProperty.Cover, (Paint)0x20D030);
        Assert.True(Colours().Middle is var green && green.Green > green.Red, $"{green}");

        model.Object.Layer = Layers.Number("Hidden");
        camera.Layers = ~Layers.Mask("Hidden");
        Assert.Equal(0, Colours().Middle.Alpha);
        camera.Layers = Layers.Everything;

        model.Object.Destroy();
        Assert.Equal(0, Colours().Middle.Alpha);
    }

    [Fact]
    public void A_camera_can_draw_over_the_dimmed_picture_of_another()
    {
        var (near, far) = (Place(0), Place(0));
        // Stands 4 behind the near cube, so red hides green in the middle until the second camera
        // draws this cube on top.
        far.Transform.Position = new Vector3(0.2f, 0, 4);
        // Copied first, so that the green does not get into Material.Plain itself, which other
        // models may use.
        far.Material = Material.Plain.Copy();
        far.Material.Set(MaterialProperty.Cover, (Paint)0x20D030);
        var before = Colours().Middle;
        Assert.True(before.Red > before.Green);

        camera.Dim = 0.7f;
        far.Object.Layer = Layers.Number("Shown above");
        // Shares the target of the first camera and has the higher order, so it adds its layer to
        // a picture that is already there. It stands at the same eye, which keeps the far cube in
        // the middle.
        var above = world.Create("above").Add(new CameraView { Order = 1, Over = true, Target = camera.Target, Layers = Layers.Mask("Shown above") });
        above.Transform.Position = camera.Eye;
        using var picture = Photograph();
        var (middle, beside) = (picture.GetPixel(Size / 2, Size / 2), picture.GetPixel(Size / 4, Size / 2));
        Assert.True(middle.Green > middle.Red, $"{middle}");
        Assert.True(beside.Red < before.Red * 0.8f, $"{beside} was {before}");
    }

    [Fact]
    public void What_is_drawn_over_the_window_is_on_no_photograph()
    {
        var menu = Place(0);
        menu.Object.Layer = Layers.Number("Shown above");
        world.Create("above").Add(new CameraView { Order = 1, Over = true, Layers = Layers.Mask("Shown above") }).Transform.Position = camera.Eye;
        // No model is on this layer, so the photographed camera has nothing of its own to show.
        // Anything seen in the middle would have leaked in from the camera above.
        camera.Layers = Layers.Mask("Nothing");
        Assert.Equal(0, Colours().Middle.Alpha);
    }

    [Fact]
    public void A_material_exchanges_the_dyes_of_a_mesh()
    {
        var model = Place(0);
        model.Mesh = new ClayModel("cube").Add(new Box(((Paint)0xD03020).Dyed("coat"), 1, 1, 1)).Build();
        model.Material = Material.Plain.Copy();
        // The name must equal the one given to Dyed, since it ties the new paint to those parts of
        // the mesh.
        model.Material.Set("coat", (Paint)0x2030D0);
        Assert.True(Colours().Middle is var blue && blue.Blue > 2 * blue.Red, $"{blue}");
    }

    [Fact]
    public void A_banner_shows_the_picture_of_its_material_the_right_way_round()
    {
        // Two pixels of four bytes each, red on the left and blue on the right. Without smoothing
        // the two do not blend where they meet.
        var flag = new Texture(2, 1) { Smooth = false };
        ReadOnlySpan<byte> redThenBlue = [255, 0, 0, 255, 0, 0, 255, 255];
        redThenBlue.CopyTo(flag.Pixels);
        var model = Place(0);
        model.Mesh = new ClayModel("banner").Add(new Box(((Paint)0xFFFFFF).WithPicture, 2, 1, 0.1f)).Build();
        model.Material = Material.Plain.Copy();
        model.Material.Set("_EmblemTex", flag);
        // It turns its front to the camera.
        model.Transform.Yaw = 180;
        using var picture = Photograph();
        // Columns 21 and 42 lie on either side of the middle at 32, so a mirrored picture would
        // swap the colours.
        var (left, right) = (picture.GetPixel(Size / 3, Size / 2), picture.GetPixel(Size * 2 / 3, Size / 2));
        Assert.True(left.Red > 2 * left.Blue && right.Blue > 2 * right.Red, $"{left} {right}");
    }

    [Fact]
    public void The_mark_of_the_higher_order_lies_on_top()
    {
        // Both marks are in the same place, so the order decides. The second keeps its default,
        // and the first goes above it with 1 and below it with -1.
        var (first, second) = (Place(0), Place(0));
        foreach (var (mark, paint) in new[] { (first, 0x20D030), (second, 0x2030D0) })
        {
            mark.Mesh = new ClayModel("mark").Add(new Box(paint, 1, 1, 1)).Build();
            mark.Material = new Material("mark", Blending.Mark);
        }
        first.Order = 1;
        Assert.True(Colours().Middle is var green && green.Green > green.Blue, $"{green}");
        first.Order = -1;
        Assert.True(Colours().Middle is var blue && blue.Blue > blue.Green, $"{blue}");
    }

    [Fact]
    public void Equal_things_are_drawn_at_once()
    {
        // The cubes share one mesh and differ in position, from 0 to 0.99, so a single call can
        // draw the hundred of them.
        for (var i = 0; i < 100; i++) Place(i * 0.01f);
        for (var frame = 0; frame < 2; frame++) renderer.Draw(Size, Size);
        Assert.Equal(1, renderer.Counts.Calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_picture_begins_a_frame_later_unless_there_is_no_other_frame(bool atOnce)
    {
        renderer.Draw(Size, Size, atOnce: atOnce);
        // Without atOnce the first draw leaves the texture at 0 and the second one fills it; with
        // atOnce the first draw must already do so.
        Assert.Equal(atOnce, camera.Target!.Texture != 0);
        renderer.Draw(Size, Size);
        Assert.NotEqual(0u, camera.Target.Texture);
    }

    [Fact]
    public void In_a_crowd_each_figure_has_fewer_triangles()
    {
        var figure = new MeshStore().Get(new ClayModel("figure").Limb(new(0, -0.5f, 0), new(0, 0.5f, 0), 0.5f, 0.3f, 0xD03020));
        var figures = new List<ModelRenderer>();
        camera.Transform.Position = new Vector3(0, 0, -12);
        // The smaller crowd has to be measured first, because the list of figures grows and is not
        // emptied. The second call adds 280 to the 20; in the other order the triangles of 300
        // figures would be divided by 20.
        Assert.True(TrianglesOfEach(20) is var few && few > 1.5f * TrianglesOfEach(300), $"{few}");

        float TrianglesOfEach(int count)
        {
            while (figures.Count < count)
            {
                figures.Add(Place(0));
                (figures[^1].Mesh, figures[^1].Bones) = (figure, [Matrix4x4.Identity]);
            }
            // How many they are is known from the frame before.
            for (var frame = 0; frame < 2; frame++) renderer.Draw(Size, Size);
            return (float)renderer.Counts.Triangles / count;
        }
    }

    /// <summary>What the graphics card knows of one park is let go of with it.</summary>
    [Theory]
    [InlineData("Low")]
    [InlineData("High")]
    public void After_a_journey_the_same_things_are_seen_in_another_light(string quality)
    {
        renderer.Quality = Quality.All.First(known => known.Name == quality);
        Place(0);
        var stage = world.System<RenderStage>();
        var bright = Arrive(Light.Day);
        Assert.True(Arrive(Light.Night) is var dark && dark < bright / 2, $"{dark} was {bright}");
        // Asks for exactly the first value, so anything left over from the night or from the
        // destroyed grounds would show here.
        Assert.Equal(bright, Arrive(Light.Day));

        int Arrive(Light light)
        {
            // The light is set before the ground is made, and the ground is destroyed once its
            // picture is taken, so the next arrival starts with a new one.
            stage.Light = light;
            var ground = world.Create("ground").Add(new Ground(8, 8, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52)));
            var seen = Colours().Middle.Red;
            ground.Object.Destroy();
            return seen;
        }
    }

    [Fact]
    public void What_turns_into_a_ghost_takes_its_shadow_away_also_on_slow_machines()
    {
        renderer.Quality = Quality.Low;
        var floor = Place(0);
        floor.Mesh = new ClayModel("floor").Add(new Box(0xFFFFFF, 40, 0.1f, 40)).Build();
        var above = world.Create("above").Add(new CameraView());
        above.Transform.Position = new Vector3(0, 9, 0);
        // The view goes straight down, parallel to the usual up direction, so another axis has to
        // say what is up in the picture.
        above.Transform.LookAt(Vector3.Zero, Vector3.UnitZ);
        var bare = Darkest();

        var thing = Place(0);
        thing.Transform.Position = new Vector3(0, 1.5f, 0);
        Assert.True(Darkest() is var shaded && shaded < bare * 0.8f, $"{shaded} was {bare}");

        thing.Material = new Material("ghost", Blending.Ghost);
        // One frame is drawn with the ghost in place before it moves out of sight. From then on
        // its own pixels cannot darken the picture, but a shadow left behind on the floor would.
        renderer.Draw(Size, Size);
        thing.Transform.Position = new Vector3(90, 0, 0);
        Assert.Equal(bare, Darkest(), 3f);

        // A change may wait for some frames.
        float Darkest()
        {
            for (var i = 0; i < 20; i++)
            {
                world.Clock.Advance();
                renderer.Draw(Size, Size);
            }
            Span<byte> pixels = new byte[4 * Size * Size];
            window.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            window.Gl.ReadPixels(0, 0, Size, Size, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            // The bytes run red, green, blue, alpha, so index 1, 5, 9 and so on is the green of a
            // pixel; the lowest of them is the darkest spot.
            return pixels.ToArray().Where(static (_, at) => at % 4 == 1).Min();
        }
    }

    private ModelRenderer Place(float x)
    {
        // Starts with the shared cube; a test that needs another shape gives its model a new mesh
        // and leaves the shared one as it is.
        var model = world.Create("cube").Add(new ModelRenderer { Mesh = cube });
        model.Transform.Position = new Vector3(x, 0, 0);
        return model;
    }

    private (SKColor Middle, SKColor Corner) Colours()
    {
        using var picture = Photograph();
        return (picture.GetPixel(Size / 2, Size / 2), picture.GetPixel(2, 2));
    }

    private SKBitmap Photograph()
    {
        Texture? picture = null;
        // The picture arrives through the callback during a later DrawPhotographs, so it is null
        // until then. If two rounds bring none, the use below throws and the test fails. The
        // caller owns the returned bitmap and disposes of it.
        camera.Photograph(taken => picture = taken);
        // The first one may only make room for it.
        for (var frame = 0; frame < 2 && picture is null; frame++) renderer.DrawPhotographs();
        using var image = picture!.ToImage();
        return SKBitmap.FromImage(image);
    }
}
