/*
 * Runs a world by hand on a clock that moves only when told to, and draws its canvas into a bitmap
 * in memory. Frame takes one whole turn, from the clock through updates, routines and tweens to
 * layout, drawing and clearing away. Pointer events go straight to the stage, so elements need a
 * Frame before they can be pointed at. Pixels and Save read what the last Frame has drawn.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Canvas;

/// <summary>A world with one canvas, and a picture of it in memory.</summary>
internal sealed class Screen : IDisposable
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly int width, height;
    private readonly SKSurface surface;

    public Screen(int width = 1280, int height = 720)
    {
        (this.width, this.height) = (width, height);
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888));
        World = new World(new Clock(time));
        Stage = World.System<CanvasStage>();
        Root = World.Create("canvas").Add<CanvasRoot>();
    }

    public World World { get; }
    public CanvasStage Stage { get; }
    public CanvasRoot Root { get; }

    /// <summary>
    /// The default is written with 30.0 because 1 / 30 would be a division of whole numbers and
    /// give zero.
    /// </summary>
    public void Frame(double seconds = 1 / 30.0)
    {
        time.Advance(seconds);
        World.Clock.Advance();
        World.RunStarts();
        World.RunUpdates();
        World.Routines.Resume();
        World.System<Tweens>().Advance(World.Clock.Delta);
        World.RunLateUpdates();
        // Layout follows the late updates, so the picture shows what this same frame has changed.
        Stage.Layout(width, height);
        surface.Canvas.Clear(SKColors.Black);
        Stage.Draw(surface.Canvas);
        World.Routines.ResumeEndOfFrame();
        World.ClearAway();
    }

    /// <summary>Points at a pixel from the lower left corner.</summary>
    public bool Point(PointerPhase phase, float x, float y, PointerButton button = PointerButton.Left) =>
        Stage.Handle(new PointerEvent(0, phase, new Vector2(x, y), button));

    public void Click(float x, float y)
    {
        Point(PointerPhase.Move, x, y);
        Point(PointerPhase.Down, x, y);
        Point(PointerPhase.Up, x, y);
    }

    /// <summary>
    /// The rows run from the top while Point counts from below, so the colour at x, y is found at
    /// (height - y) * width + x.
    /// </summary>
    public SKColor[] Pixels()
    {
        using var picture = SKBitmap.FromImage(surface.Snapshot());
        return picture.Pixels;
    }

    public void Save(string file)
    {
        using var picture = surface.Snapshot();
        using var stream = File.Create(file);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(stream);
    }

    public void Dispose() => surface.Dispose();
}
