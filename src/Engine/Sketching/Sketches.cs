using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>
/// Panels for testers that are written down anew in each frame: whoever listens to <see cref="Writing"/> says what is there, and learns
/// from the same words what was pressed. They lie above everything else.
/// </summary>
public sealed class Sketches
{
    private readonly SketchHands hands = new();
    private readonly Sketch sketch;
    private SKPicture? picture;
    private float scale = 1;
    private int height;

    public Sketches() => sketch = new Sketch(hands);

    /// <summary>Asks for all panels, once a frame.</summary>
    public event Action<Sketch>? Writing;

    /// <summary>Finds a label or button by its text, or a field by the label before it.</summary>
    /// <param name="notches">How far the wheel has to turn there until it is seen.</param>
    /// <returns>In pixels from the lower left corner of the window. None if there is no such thing.</returns>
    public Vector2? Find(string name, out float notches)
    {
        notches = 0;
        if (!sketch.Places.TryGetValue(name, out var place)) return null;
        var at = new SKPoint(place.Area.MidX, place.Area.MidY);
        if (place.Clip is { } clip && !clip.Contains(at))
        {
            notches = at.Y < clip.Top ? 1 : -1;
            at = new(clip.MidX, clip.MidY);
        }
        return new(at.X * scale, height - 1 - at.Y * scale);
    }

    /// <summary>Where a text is being entered, in pixels from the upper left corner.</summary>
    internal SKRectI? TextField => hands.Field is { } area ? SKRectI.Round(SKMatrix.CreateScale(scale, scale).MapRect(area)) : null;

    /// <returns>Whether it was meant for a panel.</returns>
    internal bool Handle(in InputEvent done) =>
        Writing is not null && hands.Take(done, ToUnits(done.Pointer?.Position ?? done.Wheel?.Position ?? default));

    internal void Write(int width, int height)
    {
        picture?.Dispose();
        picture = null;
        if (Writing is null) return;
        (this.height, scale) = (height, MathF.Min(width / 1280f, height / 720f));
        using var recorder = new SKPictureRecorder();
        sketch.Begin(recorder.BeginRecording(SKRect.Create(width / scale, height / scale)), width / scale, height / scale);
        foreach (var writer in Delegate.EnumerateInvocationList(Writing))
        {
            World.Guard(writer, sketch);
            sketch.Close();
        }
        hands.Forget();
        picture = recorder.EndRecording();
    }

    internal void Draw(SKCanvas canvas)
    {
        if (picture is null) return;
        canvas.Save();
        canvas.Scale(scale);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    private SKPoint ToUnits(Vector2 pixels) => new(pixels.X / scale, (height - 1 - pixels.Y) / scale);
}
