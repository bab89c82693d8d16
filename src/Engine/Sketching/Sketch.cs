using System.Runtime.InteropServices;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>
/// Writes panels line by line: each thing stands below the one before it, or beside it inside a row. Lengths are units of a window of
/// 1280 x 720.
/// </summary>
public sealed class Sketch
{
    private const float Gap = 4, Edge = 8, Bar = 10;
    private const string Tab = "    ";
    private static readonly SKColor Ground = new(80, 80, 80, 235), Face = new(40, 40, 40), Marked = new(80, 130, 60);

    private readonly SketchHands hands;
    private readonly Stack<Block> blocks = [];
    private readonly Dictionary<int, float> heights = [], scrolls = [];
    private SKCanvas canvas = null!;
    private int things;

    /// <summary>The last label, which says what the field behind it is for.</summary>
    private string caption = "";

    /// <summary>Laying out letters takes longer than all else: what was written in the last frame too is kept.</summary>
    private Dictionary<(string Text, TextStyle Style, float Width, int Lines), Paragraph> paragraphs = [], lastParagraphs = [];

    internal Sketch(SketchHands hands) => this.hands = hands;

    public static TextStyle Plain { get; } = new(16, Fonts.Medium, SKColors.White);
    public static TextStyle Large { get; } = new(20, Fonts.SemiBold, SKColors.White);
    public static KeyStyle PlainKey { get; } = new(Plain, 32);

    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>What is left between the last thing and the lower edge of the window.</summary>
    public float HeightBelow => Height - At.Y - Edge;

    /// <summary>The button that has been pressed since the last frame, if it was already written in this one.</summary>
    public string? Pressed { get; private set; }

    /// <summary>The colour of the buttons and fields that follow.</summary>
    public SKColor? Tint { get; set; }

    /// <summary>Where labels and buttons stand by their text, and fields by the label before them; and what can be seen there.</summary>
    internal Dictionary<string, (SKRect Area, SKRect? Clip)> Places { get; } = [];

    /// <summary>Begins a panel with its upper left corner at a place. All else stands inside one.</summary>
    public Scope Panel(float x, float y, float width, SKColor? ground = null)
    {
        var number = things++;
        var area = SKRect.Create(x, y, width, heights.GetValueOrDefault(number));
        Fill(area, ground ?? Ground);
        hands.Cover(area);
        return Open(new Block(Kind.Panel, number, area.Left + Edge, area.Top + Edge, area.Right - Edge));
    }

    /// <summary>Things beside each other.</summary>
    public Scope Row() => Open(new Block(Kind.Row, things++, At.X, At.Y, At.Right) { Clip = At.Clip });

    /// <summary>A part that shows as much as fits, and moves by the wheel or the bar beside it.</summary>
    public Scope Scroll(float height)
    {
        ref var offset = ref CollectionsMarshal.GetValueRefOrAddDefault(scrolls, things, out _);
        return Scroll(height, ref offset);
    }

    /// <param name="offset">How far it has moved, for those who show something else in it from time to time.</param>
    public Scope Scroll(float height, ref float offset)
    {
        var number = things++;
        var area = Place(At.Right - At.X, height);
        var most = heights.TryGetValue(number, out var whole) ? MathF.Max(0, whole - height) : float.PositiveInfinity;
        var bar = SKRect.Create(area.Right - Bar, area.Top, Bar, height);
        if (hands.Pressed && Under(bar)) hands.Active = number;
        if (hands.Active == number) offset = (hands.Pointer.Y - area.Top) / height * whole - height / 2;
        offset = Math.Clamp(offset + (Under(area) ? hands.Wheel * 60 : 0), 0, most);
        // How much there is, and where in it one is.
        if (most is > 0 and < float.PositiveInfinity)
            Fill(SKRect.Create(bar.Left, area.Top + offset / whole * height, Bar, height / whole * height), SKColors.LightGray, Bar / 2);
        canvas.Save();
        canvas.ClipRect(area);
        return Open(new Block(Kind.Scroll, number, area.Left, area.Top - offset, area.Right - Bar - Gap) { Clip = area });
    }

    public void Space(float length) => Place(length, length);

    /// <summary>What follows in a row, and is this wide, stands at its end.</summary>
    public void Push(float width) => At.X = MathF.Max(At.X, At.Right - width);

    public void Label(string text, TextStyle? style = null)
    {
        caption = text;
        var paragraph = Lay(text, style ?? Plain, At.Right - At.X, At.Kind is Kind.Row ? 1 : int.MaxValue);
        var area = Place(paragraph.Width, At.Kind is Kind.Row ? MathF.Max(At.Tallest, PlainKey.Height) : paragraph.Height);
        Places.TryAdd(text, (area, At.Clip));
        if (Seen(area)) paragraph.Draw(canvas, area.Left, area.MidY - paragraph.Height / 2);
    }

    /// <param name="width">0 for as much as the text needs.</param>
    /// <param name="height">0 for what is usual.</param>
    /// <returns>Whether it was pressed.</returns>
    public bool Button(string text, float width = 0, float height = 0, KeyStyle? style = null) =>
        Key(text, width, height, style ?? PlainKey, out _);

    /// <returns>Whether it is being held down.</returns>
    public bool HeldButton(string text, float width = 0)
    {
        Key(text, width, 0, PlainKey, out var held);
        return held;
    }

    /// <summary>A button that is marked as long as what it switches is on.</summary>
    public bool Switch(string text, bool on, KeyStyle? style = null)
    {
        var tint = Tint;
        if (on) Tint = Marked;
        var pressed = Button(text, style: style);
        Tint = tint;
        return pressed != on;
    }

    /// <summary>One choice of several, one below the other.</summary>
    public int Choose(IReadOnlyList<string> names, int chosen)
    {
        var tint = Tint;
        for (var i = 0; i < names.Count; i++)
        {
            Tint = i == chosen ? Marked : tint;
            if (Button(names[i], At.Right - At.X)) chosen = i;
        }
        Tint = tint;
        return chosen;
    }

    /// <returns>The text as it is after what was typed.</returns>
    public string Field(string text, float width = 200, int lines = 1)
    {
        var field = (things++, caption);
        var area = Place(width, Plain.LineHeight * lines + 10);
        Places[caption] = (area, At.Clip);
        // It says nothing about the field after this one.
        caption = "";
        if (hands.Pressed && Under(area)) hands.Edit(field, text);
        if (hands.Typing == field) text = hands.Type();
        Fill(area, Tint ?? SKColors.Black, 4);

        canvas.Save();
        canvas.ClipRect(area);
        var paragraph = Lay(text, Plain, area.Width - 12);
        paragraph.Draw(canvas, area.Left + 6, area.Top + 5);
        if (hands.Typing == field)
        {
            hands.Field = area;
            var caret = paragraph.CaretAt(text.Length);
            Fill(SKRect.Create(area.Left + 6 + caret.Left, area.Top + 5 + caret.Top, 2, caret.Height), SKColors.White);
        }
        canvas.Restore();
        return text;
    }

    internal void Begin(SKCanvas canvas, float width, float height)
    {
        (this.canvas, Width, Height, things, Tint, Pressed) = (canvas, width, height, 0, null, null);
        (paragraphs, lastParagraphs) = (lastParagraphs, paragraphs);
        paragraphs.Clear();
        Places.Clear();
        hands.Begin();
    }

    /// <summary>Ends what a failed writer has left open.</summary>
    internal void Close()
    {
        while (blocks.Count > 0) End();
    }

    private Block At => blocks.Peek();

    private Scope Open(Block block)
    {
        blocks.Push(block);
        return new Scope(this);
    }

    private void End()
    {
        var block = blocks.Pop();
        var height = MathF.Max(0, block.Y - block.Top - Gap);
        if (block.Kind is Kind.Row) Place(0, block.Tallest);
        else heights[block.Number] = block.Kind is Kind.Panel ? height + 2 * Edge : height;
        if (block.Kind is Kind.Scroll) canvas.Restore();
    }

    private bool Key(string text, float width, float height, KeyStyle style, out bool held)
    {
        var margin = width > 0 ? 4f : 10;
        var number = things++;
        var label = Lay(text, style.Text, (width > 0 ? width : At.Right - At.X) - 2 * margin, lines: 1);
        var area = Place(width > 0 ? width : label.Width + 2 * margin, height > 0 ? height : style.Height);
        Places.TryAdd(text, (area, At.Clip));
        if (hands.Pressed && Under(area)) hands.Active = number;
        held = hands.Active == number && !hands.Released;
        if (!Seen(area)) return false;
        var colour = Tint ?? Face;
        Fill(area, held ? Mix(colour, SKColors.Black) : Under(area) ? Mix(colour, SKColors.White) : colour, 4);
        var room = MathF.Max(0, area.Width - 2 * margin - label.Width);
        label.Draw(canvas, area.MidX - label.Width / 2 + (style.Align - 0.5f) * room, area.MidY - label.Height / 2);
        if (!hands.Released || hands.Active != number || !Under(area)) return false;
        Pressed = text;
        return true;
    }

    private bool Under(SKRect area) => area.Contains(hands.Pointer) && (At.Clip?.Contains(hands.Pointer) ?? true);

    private bool Seen(SKRect area) => At.Clip?.IntersectsWith(area) ?? true;

    private Paragraph Lay(string text, TextStyle style, float width, int lines = int.MaxValue)
    {
        var key = (text, style, width, lines);
        if (paragraphs.TryGetValue(key, out var known)) return known;
        // A line by itself gets smaller to fit.
        return paragraphs[key] = lastParagraphs.TryGetValue(key, out known)
            ? known : new Paragraph(text.Replace("\t", Tab), style, new TextRoom(width, Lines: lines) { Shrinks = lines == 1, Balanced = false });
    }

    private SKRect Place(float width, float height)
    {
        var area = SKRect.Create(At.X, At.Y, width, height);
        if (At.Kind is Kind.Row) (At.X, At.Tallest) = (At.X + width + Gap, MathF.Max(At.Tallest, height));
        else At.Y += height + Gap;
        return area;
    }

    private void Fill(SKRect area, SKColor colour, float radius = 0)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    private static SKColor Mix(SKColor one, SKColor other) =>
        new((byte)((one.Red * 3 + other.Red) / 4), (byte)((one.Green * 3 + other.Green) / 4), (byte)((one.Blue * 3 + other.Blue) / 4), one.Alpha);

    /// <summary>Ends a panel, a row or a scrolling part where its braces end.</summary>
    public readonly ref struct Scope
    {
        private readonly Sketch sketch;

        internal Scope(Sketch sketch) => this.sketch = sketch;

        public void Dispose() => sketch.End();
    }

    private enum Kind { Panel, Row, Scroll }

    /// <summary>Where the next thing goes.</summary>
    private sealed class Block(Kind kind, int number, float x, float y, float right)
    {
        public Kind Kind => kind;
        public int Number => number;
        public float Top { get; } = y;
        public float Right => right;
        public float X { get; set; } = x;
        public float Y { get; set; } = y;

        /// <summary>Of the things in a row.</summary>
        public float Tallest { get; set; }

        /// <summary>What can be seen of it; without one, all.</summary>
        public SKRect? Clip { get; init; }
    }
}
