using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>All canvases of the world: brings them events, lays them out and draws them.</summary>
public sealed class CanvasStage
{
    private readonly List<CanvasRoot> roots = [];
    private readonly Pointers pointers;

    public CanvasStage()
    {
        pointers = new Pointers(this);
        Focus = new Focus(this);
    }

    /// <summary>The canvases, those in front last.</summary>
    public IReadOnlyList<CanvasRoot> Roots => roots;

    public Focus Focus { get; }

    /// <summary>The window in pixels, as of the last layout.</summary>
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;

    /// <summary>Without it, only the scene is seen and touched.</summary>
    public bool Shown { get; set; } = true;

    /// <summary>An element asks for a sound by its name.</summary>
    public event Action<string>? SoundWanted;

    /// <summary>Some control has been clicked, or chosen by a key, and has done what it does.</summary>
    public event Action? ControlClicked;

    /// <summary>Finds the thing of the scene that shows at a point where no canvas is, in pixels from the lower left corner.</summary>
    public Func<Vector2, SceneObject?>? Behind { get; set; }

    /// <summary>Pixels that a hand may shake without beginning a drag.</summary>
    public float Shake { get; set; } = 8;

    /// <returns>Whether there was something that took it.</returns>
    public bool Handle(PointerEvent done) => pointers.Handle(done);

    public bool Handle(WheelEvent turned) => pointers.Handle(turned);

    public bool Handle(KeyEvent key) => Focus.Handle(key);

    public bool Handle(TextEvent text) => Focus.Handle(text);

    public void Layout(int width, int height)
    {
        (Width, Height) = (width, height);
        for (var i = 0; i < roots.Count; i++) roots[i].Layout(width, height);
        pointers.LookAgain();
    }

    /// <param name="canvas">In pixels from the upper left corner of the window.</param>
    public void Draw(SKCanvas canvas)
    {
        Context = canvas.Context;
        if (!Shown) return;
        var count = canvas.Save();
        var window = canvas.TotalMatrix;
        for (var i = 0; i < roots.Count; i++)
        {
            if (roots[i] is not { Standing: true, Seen: true } root) continue;
            root.Compose(canvas, window.PreConcat(root.AboveToWindow), root.AlphaAbove);
        }
        canvas.RestoreToCount(count);
    }

    /// <summary>The topmost object at a point of the window, in pixels from its lower left corner.</summary>
    public SceneObject? At(Vector2 pixels)
    {
        for (var i = roots.Count - 1; i >= 0 && Shown; i--)
        {
            if (!roots[i].Standing || !roots[i].Seen || !roots[i].AboveToWindow.TryInvert(out var inward)) continue;
            if (roots[i].Hit(inward.MapPoint(pixels.X, Height - pixels.Y)) is { } hit) return hit.Object;
        }
        return null;
    }

    /// <summary>The same, or else what shows there in the scene.</summary>
    public SceneObject? Under(Vector2 pixels) => At(pixels) ?? Behind?.Invoke(pixels);

    /// <param name="sound">Empty for silence.</param>
    public void Play(string sound)
    {
        if (sound != "") SoundWanted?.Invoke(sound);
    }

    internal void TellClicked() => ControlClicked?.Invoke();

    /// <summary>Pictures that several elements share.</summary>
    internal Dictionary<Description, Likeness> Likenesses { get; } = [];

    /// <summary>Says what an element looks like that searches among them, one after the other.</summary>
    internal Description Description { get; } = new();

    /// <summary>The graphics card that it draws with, if any.</summary>
    internal GRRecordingContext? Context { get; private set; }

    /// <summary>Takes down what elements paint, one after the other. A new one for each would leave more behind than it takes down.</summary>
    internal SKPictureRecorder Recorder { get; } = new();

    /// <summary>The order in which the picture that is being drawn is painted.</summary>
    internal PaintOrder Order { get; } = new();

    /// <summary>Puts kept pictures onto the screen, one after the other.</summary>
    internal SKPaint Blend { get; } = new();

    /// <summary>The frontmost element that keeps the keys to itself, such as an open window.</summary>
    public Element? Front
    {
        get
        {
            for (var i = roots.Count - 1; i >= 0; i--)
                if (roots[i].Standing && roots[i].FindModal() is { } modal) return modal;
            return null;
        }
    }

    /// <summary>Seconds of game time. It hardly goes on while the game halts, and the player sees nothing new either.</summary>
    internal double Now => roots.Count > 0 ? roots[0].World.Clock.Time : 0;

    internal void Add(CanvasRoot root)
    {
        roots.Add(root);
        Sort();
    }

    internal void Remove(CanvasRoot root) => roots.Remove(root);

    /// <summary>By order, and among equals by age.</summary>
    internal void Sort()
    {
        for (var i = 1; i < roots.Count; i++)
            for (var j = i; j > 0 && roots[j - 1].Order > roots[j].Order; j--) (roots[j - 1], roots[j]) = (roots[j], roots[j - 1]);
    }
}
