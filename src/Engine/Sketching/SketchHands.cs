using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>What the tester does to the panels since they were last written.</summary>
internal sealed class SketchHands
{
    private readonly List<SKRect> panels = [];
    private readonly List<InputEvent> typed = [];
    private string draft = "";

    public SKPoint Pointer { get; private set; }
    public bool Pressed { get; private set; }
    public bool Released { get; private set; }
    public bool Held { get; private set; }

    /// <summary>Notches toward the end of a list.</summary>
    public float Wheel { get; private set; }

    /// <summary>The thing that is being pressed, by its number.</summary>
    public int? Active { get; set; }

    /// <summary>The field that is being typed into. The name tells it from what another page has in its place.</summary>
    public (int Number, string Name)? Typing { get; private set; }

    /// <summary>Where that one stands.</summary>
    public SKRect? Field { get; set; }

    public void Cover(SKRect panel) => panels.Add(panel);

    public bool Take(in InputEvent done, SKPoint at)
    {
        if (done.Pointer is { Pointer: 0 or 1 } pointer) return Take(pointer, at);
        if (done.Wheel is { } wheel && On(at))
        {
            (Pointer, Wheel) = (at, Wheel - wheel.Steps.Y);
            return true;
        }
        if (Typing is null || (done.Key is null && done.Text is null)) return false;
        // These write nothing, so that they still do what they do elsewhere.
        if (done.Key is { Key: (>= Key.F1 and <= Key.F12) or Key.PageUp or Key.PageDown }) return false;
        typed.Add(done);
        return true;
    }

    public void Edit((int Number, string Name) field, string text) => (Typing, draft) = (field, text);

    /// <summary>What the text of the field becomes by what was typed. Whoever reads a number in it may not do so yet.</summary>
    public string Type()
    {
        foreach (var done in typed)
            draft = done switch
            {
                { Text: { Composing: false } entered } => draft + entered.Text,
                { Key: { Down: true, Key: Key.Backspace } } when draft.Length > 0 => draft[..^1],
                // The caret is always at the end, so this one is free to clear the field.
                { Key: { Down: true, Key: Key.Delete } } => "",
                { Key: { Down: true, Key: Key.V, Modifiers: Modifiers.Control or Modifiers.Command } } => draft + Clipboard.Text,
                { Key: { Down: true, Key: Key.Enter or Key.Escape or Key.Tab } } => Leave(draft),
                _ => draft,
            };
        return draft;
    }

    public void Forget()
    {
        if (Released) Active = null;
        if (Field is null) Typing = null;
        (Pressed, Released, Wheel) = (false, false, 0);
        typed.Clear();
    }

    /// <summary>New panels are about to be written.</summary>
    public void Begin()
    {
        panels.Clear();
        Field = null;
    }

    private bool Take(PointerEvent pointer, SKPoint at)
    {
        Pointer = at;
        switch (pointer.Phase)
        {
            case PointerPhase.Down when On(at):
                (Pressed, Held, Typing) = (true, true, null);
                return true;
            case PointerPhase.Up or PointerPhase.Cancel when Held:
                (Released, Held) = (true, false);
                return true;
            case PointerPhase.Down:
                Typing = null;
                return false;
            default:
                return Held;
        }
    }

    private bool On(SKPoint at) => panels.Exists(panel => panel.Contains(at));

    private string Leave(string text)
    {
        Typing = null;
        return text;
    }
}
