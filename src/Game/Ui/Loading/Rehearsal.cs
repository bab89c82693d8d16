using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>
/// Shows one of each kind of thing that windows consist of. What a graphics driver has never drawn takes it far longer than a frame: so the
/// first window opens as fluently as the next.
/// </summary>
public sealed class Rehearsal : Component
{
    /// <summary>They show a photograph, as products do.</summary>
    public List<ProductCard> Cards = [];
    public List<Image> Enlarged = [], Reduced = [];

    /// <summary>As a menu looks while it unfolds, and its button while it turns.</summary>
    public Element Flattened = null!, Turned = null!;

    /// <summary>What stands in the park is seen aslant, and never for long from the same side.</summary>
    private SceneObject sign = null!;
    private float turn = 0.5f;

    /// <summary>The driver has drawn all of it. Photographs come last.</summary>
    public bool Done => World.Find<PhotoStudio>() is not { Practises: true };

    protected override void OnCreate()
    {
        Flattened.Transform.LocalScale = new(1, 0.35f, 1);
        Turned.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 1);
        World.Find<PhotoStudio>()?.PractiseSurfaces();
        var (small, large) = (Photograph(100), Photograph(400));
        foreach (var card in Cards) card.Picture = large;
        foreach (var image in Reduced) image.Sprite = large;
        foreach (var image in Enlarged) image.Sprite = small;
        sign = World.Create("sign");
        Template.Load("loading/Sign").Create(sign);
    }

    /// <summary>The camera may still be on its way.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<RenderStage>().MainCamera is not { } camera) return;
        sign.Transform.Position = camera.Eye + camera.Transform.Forward * 10;
        sign.Transform.Rotation = camera.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn += 0.002f);
    }

    protected override void OnDisable() => sign.Destroy();

    private static Sprite Photograph(int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Icon("paw", SKRect.Create(size, size));
        return new Sprite("", surface.Snapshot());
    }
}
