using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Windowing;

namespace Halvorn.Tests.Engine.Rendering;

public sealed class DrawingTests : IDisposable
{
    private const int Size = 64;

    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly Window window = new("Test", Size, Size, offscreen: true);
    private readonly SceneRenderer renderer;
    private readonly CameraView camera;
    private readonly Mesh cube = new ClayModel("cube").Add(new Box(0xD03020, 1, 1, 1)).Build();

    public DrawingTests()
    {
        renderer = new SceneRenderer(window.Gl, world);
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
        Colours();

        model.Transform.Position = new Vector3(9, 0, 0);
        Assert.Equal(0, Colours().Middle.Alpha);

        model.Transform.Position = Vector3.Zero;
        model.Material = new Material("ghost", Blending.Ghost);
        model.Material.Set(MaterialProperty.Colour, 0xFFFFFF, 0.5f);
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
    public void A_material_exchanges_the_dyes_of_a_mesh()
    {
        var model = Place(0);
        model.Mesh = new ClayModel("cube").Add(new Box(((Paint)0xD03020).Dyed("coat"), 1, 1, 1)).Build();
        model.Material = Material.Plain.Copy();
        model.Material.Set("coat", (Paint)0x2030D0);
        Assert.True(Colours().Middle is var blue && blue.Blue > 2 * blue.Red, $"{blue}");
    }

    [Fact]
    public void Equal_things_are_drawn_at_once()
    {
        for (var i = 0; i < 100; i++) Place(i * 0.01f);
        renderer.Draw(Size, Size);
        Assert.Equal(1, renderer.Counts.Calls);
    }

    private ModelRenderer Place(float x)
    {
        var model = world.Create("cube").Add(new ModelRenderer { Mesh = cube });
        model.Transform.Position = new Vector3(x, 0, 0);
        return model;
    }

    private (SkiaSharp.SKColor Middle, SkiaSharp.SKColor Corner) Colours()
    {
        Texture? picture = null;
        camera.Photograph(taken => picture = taken);
        renderer.DrawPhotographs();
        using var image = picture!.ToImage();
        using var pixels = SkiaSharp.SKBitmap.FromImage(image);
        return (pixels.GetPixel(Size / 2, Size / 2), pixels.GetPixel(2, 2));
    }
}
