using System.Numerics;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Input;

/// <summary>What the player holds and does at present, and the queue by which it arrives.</summary>
public sealed class InputState
{
    private readonly Queue<InputEvent> waiting = [];
    private readonly InputSpan frame = new(), step = new();
    private InputSpan current;

    public InputState() => current = frame;

    /// <summary>Where the mouse is, or the finger that moved last. Pixels from the lower left corner of the window.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>The fingers on the screen, and those that left it in this frame. None for a mouse.</summary>
    public IReadOnlyList<Touch> Touches => current.Touches;

    /// <summary>Where text is being entered, in pixels from the upper left corner: input methods show their choices beside it. None ends typing.</summary>
    public SKRectI? TextField { get; set; }

    /// <summary>The layers of the scene that the pointer reaches, as a mask.</summary>
    public int SceneLayers { get; set; } = Layers.Everything;

    public bool Held(PointerButton button) => current.Buttons.Held((int)button);
    public bool Pressed(PointerButton button) => current.Buttons.Pressed((int)button);

    public bool Held(Key key) => current.Keys.Held((int)key);
    public bool Pressed(Key key) => current.Keys.Pressed((int)key);
    public bool Released(Key key) => current.Keys.Released((int)key);

    /// <summary>Lets the player do something; it happens at the beginning of the next frame.</summary>
    public void Post(InputEvent done) => waiting.Enqueue(done);

    /// <summary>The system takes mouse and fingers away: what is held counts as cancelled, so that nothing stays pressed for ever.</summary>
    internal void LetGo()
    {
        foreach (var button in Enum.GetValues<PointerButton>())
            if (frame.Buttons.Held((int)button)) Post(new PointerEvent(0, PointerPhase.Cancel, Position, button));
        foreach (var touch in frame.Touches)
            if (touch.Phase < TouchPhase.Ended) Post(new PointerEvent(touch.Finger, PointerPhase.Cancel, touch.Position));
    }

    internal void BeginFrame() => frame.Forget();

    internal bool Next(out InputEvent done) => waiting.TryDequeue(out done);

    internal void Take(PointerEvent pointer)
    {
        Position = pointer.Position;
        frame.Take(pointer);
        step.Take(pointer);
    }

    internal void Take(KeyEvent key)
    {
        frame.Take(key);
        step.Take(key);
    }

    /// <summary>Not each frame has a fixed step: the first one after a press has to see it, and only that one.</summary>
    internal void BeginFixedSteps() => current = step;

    internal void EndFixedStep() => step.Forget();

    internal void EndFixedSteps() => current = frame;
}
