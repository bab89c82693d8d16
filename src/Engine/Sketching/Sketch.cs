using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>
/// Writes panels line by line: each thing stands below the one before it, or beside it inside a row. Lengths are units of a window of
/// 1280 x 720.
/// </summary>
public sealed class Sketch
{
    private const float Gap = 4, Edge = 8, KeyHeight = 32;
    private static readonly SKColor Ground = new(102, 102, 102, 230), Face = new(60, 60, 60);

    private readonly SketchHands hands;
    private readonly Stack<Block> blocks = [];
    private readonly Dictionary<int, float> heights = [], scrolls = [];
    private SKCanvas canvas = null!;
    private int things;

    internal Sketch(SketchHands hands) => this.hands = hands;

    public static TextStyle Plain { get; } = new(16, Fonts.Medium, SKColors.White);
    public static TextStyle Large { get; } = new(20, Fonts.SemiBold, SKColors.White);

    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The colour of the buttons and fields that follow.</summary>
    public SKColor? Tint { get; set; }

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

    /// <summary>A part that shows as much as fits, and moves by the wheel.</summary>
    public Scope Scroll(float height)
    {
        var number = things++;
        var area = Place(At.Right - At.X, height);
        var most = MathF.Max(0, heights.GetValueOrDefault(number) - height);
        var offset = scrolls[number] = Math.Clamp(scrolls.GetValueOrDefault(number) + (Under(area) ? hands.Wheel * 60 : 0), 0, most);
        canvas.Save();
        canvas.ClipRect(area);
        return Open(new Block(Kind.Scroll, number, area.Left, area.Top - offset, area.Right) { Clip = area });
    }

    public void Space(float length) => Place(length, length);

    public void Label(string text, TextStyle? style = null)
    {
        var room = At.Kind is Kind.Row ? float.PositiveInfinity : At.Right - At.X;
        var paragraph = new Paragraph(text, style ?? Plain, new TextRoom(room) { Shrinks = false, Balanced = false });
        var area = Place(paragraph.Width, At.Kind is Kind.Row ? MathF.Max(At.Tallest, KeyHeight) : paragraph.Height);
        paragraph.Draw(canvas, area.Left, area.MidY - paragraph.Height / 2);
    }

    /// <param name="width">0 for as much as the text needs.</param>
    /// <returns>Whether it was pressed.</returns>
    public bool Button(string text, float width = 0, float height = KeyHeight) => Key(text, width, height, out _);

    /// <returns>Whether it is being held down.</returns>
    public bool HeldButton(string text, float width = 0, float height = KeyHeight)
    {
        Key(text, width, height, out var held);
        return held;
    }

    /// <summary>One choice of several, one below the other.</summary>
    public int Choose(IReadOnlyList<string> names, int chosen)
    {
        var tint = Tint;
        for (var i = 0; i < names.Count; i++)
        {
            Tint = i == chosen ? new SKColor(80, 130, 60) : tint;
            if (Button(names[i], At.Right - At.X)) chosen = i;
        }
        Tint = tint;
        return chosen;
    }

    /// <returns>The text as it is after what was typed.</returns>
    public string Field(string text, float width = 200, int lines = 1)
    {
        var number = things++;
        var area = Place(width, Plain.LineHeight * lines + 10);
        if (hands.Pressed && Under(area)) hands.Typing = number;
        if (hands.Typing == number) text = hands.Type(text);
        Fill(area, Tint ?? SKColors.Black, 4);

        canvas.Save();
        canvas.ClipRect(area);
        var paragraph = new Paragraph(text, Plain, new TextRoom(area.Width - 12) { Shrinks = false, Balanced = false });
        paragraph.Draw(canvas, area.Left + 6, area.Top + 5);
        if (hands.Typing == number)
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
        (this.canvas, Width, Height, things, Tint) = (canvas, width, height, 0, null);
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

    private bool Key(string text, float width, float height, out bool held)
    {
        var number = things++;
        var label = new Paragraph(text, Plain, new TextRoom(width > 0 ? width : float.PositiveInfinity, Lines: 1));
        var area = Place(width > 0 ? width : label.Width + 20, height);
        if (hands.Pressed && Under(area)) hands.Active = number;
        held = hands.Active == number && !hands.Released;
        var colour = Tint ?? Face;
        Fill(area, held ? Mix(colour, SKColors.Black) : Under(area) ? Mix(colour, SKColors.White) : colour, 4);
        label.Draw(canvas, area.MidX - label.Width / 2, area.MidY - label.Height / 2);
        return hands.Released && hands.Active == number && Under(area);
    }

    private bool Under(SKRect area) => area.Contains(hands.Pointer) && (At.Clip?.Contains(hands.Pointer) ?? true);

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
        new((byte)((one.Red * 4 + other.Red) / 5), (byte)((one.Green * 4 + other.Green) / 5), (byte)((one.Blue * 4 + other.Blue) / 5), one.Alpha);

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
