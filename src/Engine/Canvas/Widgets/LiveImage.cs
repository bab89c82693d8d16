/*
 * Wraps the texture of a render target as a Skia image and draws it anew with each update. Paint
 * makes the wrapper when the texture's number isn't the known one, and keeps it until the number
 * or the source changes.
 */
using Halvorn.Engine.Rendering;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Shows what a camera sees, as it happens.</summary>
public class LiveImage : Element
{
    private SKImage? image;
    /// <summary>
    /// The number of the texture that the image wraps; 0 makes Paint wrap again.
    /// </summary>
    private uint known;

    public RenderTexture? Source
    {
        get;
        set
        {
            // Another texture may come to have the same number.
            known = 0;
            Change(ref field, value);
        }
    }

    protected internal override void OnUpdate(float seconds)
    {
        if (Source?.Texture == known) Redraw();
        else RedrawItself();
    }

    protected internal override void OnDestroy()
    {
        image?.Dispose();
        base.OnDestroy();
    }

    protected override Extent MeasureWidth() => Extent.Fixed(Source?.Width ?? 0);

    /// <summary>
    /// Keeps the source's form: 1600 by 900 shown 400 wide becomes 225 high.
    /// </summary>
    protected override Extent MeasureHeight(float width) => Extent.Fixed(Source is { } source ? width * source.Height / source.Width : 0);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Source is not { Texture: > 0 } source || Stage.Context is not { } context) return;
        if (known != source.Texture)
        {
            const uint texture2D = 0x0DE1;
            known = source.Texture;
            image?.Dispose();
            var info = new GRGlTextureInfo(texture2D, known, SKColorType.Rgba8888.ToGlSizedFormat());
            using var texture = new GRBackendTexture(source.Width, source.Height, false, info);
            // FromTexture only borrows the texture, so disposing the image leaves the texture
            // itself alive. OpenGL counts rows from the bottom, hence the origin.
            image = SKImage.FromTexture(context, texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
        }
        canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
