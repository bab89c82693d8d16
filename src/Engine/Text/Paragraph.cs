/*
 * Lays a text out once, when it is made, and then answers questions about it and draws it. Markup
 * splits the text into spans, Typesetter breaks it into lines of pieces and settles the scale, and
 * Place gives the lines their positions. Pieces name their span by index and are measured before
 * scaling, so whatever reads their widths multiplies by Scale. Drawing, caret and links walk the
 * pieces of a line from left to right, adding up widths from the line's X.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>
/// A text laid out in a room: wrapped, made smaller if it must be, and cut only when nothing else helps. Places in it count from the
/// upper left corner of the room, y downward.
/// </summary>
public sealed class Paragraph
{
    /// <summary>No text is ever made smaller, however long it is.</summary>
    public const float Smallest = 13;

    private readonly List<Span> spans;
    private readonly TextLine[] lines;
    private readonly TextRoom room;
    /// <summary>
    /// Made at the first drawing and kept, since the layout doesn't change afterwards. Positions
    /// are relative to the room, so the text can be drawn anywhere.
    /// </summary>
    private List<(SKTextBlob Letters, TextStyle Style, float Baseline)>? ink;

    public Paragraph(string text, TextStyle style, TextRoom room)
    {
        (Style, this.room) = (style, room);
        (Text, spans) = room.Rich ? Markup.Read(text, style) : (text, [new Span(text.Length, style)]);
        var setter = Typesetter.Set(Text, spans, style, room);
        (Scale, Shortened) = (setter.Scale, setter.Shortened);
        // Place has to come last: it reads the text, spans, room, style and scale set above, and
        // fills Width and Height.
        lines = Place(setter);
    }

    /// <summary>What is read, without marks.</summary>
    public string Text { get; }

    public TextStyle Style { get; }
    public IReadOnlyList<TextLine> Lines => lines;
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The size of its letters as a share of what its style says.</summary>
    public float Scale { get; }

    /// <summary>There was no room for all of it.</summary>
    public bool Shortened { get; }

    public void Draw(SKCanvas canvas, float x, float y)
    {
        ink ??= Ink();
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        foreach (var (letters, style, baseline) in ink)
        {
            // Rims get a pass of their own before the letters, so that the rim of one span can't
            // cover the letters of another.
            if (style.Rim is not { } rim) continue;
            (paint.Color, paint.Style) = (rim, SKPaintStyle.StrokeAndFill);
            // A stroke lies half inside the outline, hence the doubling. At size 20 and scale 1
            // without a RimWidth the stroke is 4 wide and 2 of it show; the second copy lies 1
            // lower and thickens the bottom.
            paint.StrokeWidth = 2 * Scale * (style.RimWidth ?? style.Size * 0.1f);
            canvas.DrawText(letters, x, y + baseline, paint);
            canvas.DrawText(letters, x, y + baseline + style.Size * Scale * 0.05f, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        foreach (var (letters, style, baseline) in ink)
        {
            paint.Color = style.Colour;
            canvas.DrawText(letters, x, y + baseline, paint);
        }
        // A lone span can only be underlined or struck by the paragraph's own style. An icon
        // brings at least two spans, because Markup closes the span before it even if that is
        // empty.
        if (spans.Count > 1 || Style.Underlined || Style.Struck) DrawExtras(canvas, x, y, paint);
    }

    /// <summary>Where the caret stands before a character.</summary>
    public SKRect CaretAt(int character)
    {
        var line = LineOf(character);
        var x = line.X;
        foreach (var piece in line.Pieces)
        {
            var width = piece.Width * Scale;
            // The end of a piece counts as the start of the next one, except at the end of the
            // line, where no other follows in the text.
            if ((character >= piece.Start && character < piece.End) || (character == piece.End && character == line.End))
            {
                var before = WidthBefore(piece, character - piece.Start);
                // In a piece that runs to the left, the distance counts from its right edge: at x
                // 10, with width 30 and 12 before the character, the caret stands at 28.
                return SKRect.Create(piece.ToLeft ? x + width - before : x + before, line.Top, 0, line.Height);
            }
            x += width;
        }
        // Reached for an empty line, or for blanks that Ordered dropped at its end: the caret
        // stands behind the last piece.
        return SKRect.Create(x, line.Top, 0, line.Height);
    }

    /// <summary>The place in the text that is nearest to a point.</summary>
    public int CharacterAt(float x, float y)
    {
        // A point above the text falls to the first line, one below it to the last.
        var line = lines.FirstOrDefault(line => y < line.Top + line.Height) ?? lines[^1];
        var (best, least) = (line.Start, float.MaxValue);
        // Steps go by whole text elements, so the caret can't land between a letter and its mark.
        // The 1 only carries the loop past the end.
        for (var at = line.Start; at <= line.End; at += at < line.End ? StringInfo.GetNextTextElementLength(Text, at) : 1)
        {
            var distance = MathF.Abs(CaretAt(at).Left - x);
            if (distance < least) (best, least) = (at, distance);
        }
        return best;
    }

    /// <summary>Where the link under a point leads.</summary>
    public string? LinkAt(float x, float y)
    {
        foreach (var line in lines)
        {
            var left = line.X;
            foreach (var piece in line.Pieces)
            {
                var width = piece.Width * Scale;
                if (y >= line.Top && y < line.Top + line.Height && x >= left && x < left + width) return spans[piece.Span].Link;
                left += width;
            }
        }
        return null;
    }

    private TextLine[] Place(Typesetter setter)
    {
        var placed = new TextLine[setter.Lines.Count];
        for (var i = 0; i < placed.Length; i++)
        {
            var (first, last, width) = setter.Lines[i];
            var pieces = CollectionsMarshal.AsSpan(setter.Pieces)[first..last];
            // An empty line has no piece to tell its start, so it takes that of the piece after
            // it, or the end of the text.
            var start = pieces.Length > 0 ? pieces[0].Start : first < setter.Pieces.Count ? setter.Pieces[first].Start : Text.Length;
            var span = pieces.Length > 0 ? spans[pieces[0].Span] : spans[^1];
            // Only an empty line takes the height of the paragraph's style; others may become
            // lower if their spans are smaller.
            var height = pieces.Length == 0 ? Style.LineHeight : 0;
            foreach (var piece in pieces) height = MathF.Max(height, spans[piece.Span].Style.LineHeight);

            // The span of the first piece in reading order decides for the whole line.
            var share = span.Align ?? room.Align;
            // A single line stays beside what it belongs to; more of them are read from the right.
            if (Language.IsRightToLeft && placed.Length > 1) share = 1 - share;
            (width, height) = (width * Scale, MathF.Round(height * Scale));
            var x = MathF.Max(float.IsFinite(room.Width) ? (room.Width - width) * share : 0, span.Indent * Scale);
            var end = pieces.Length > 0 ? pieces[^1].End : start;
            // Height is still the sum of the lines above here, and so the top of this one.
            placed[i] = new TextLine(start, end, x, Height, width, height) { Pieces = Ordered(pieces, i < placed.Length - 1) };
            Width = MathF.Max(Width, width);
            Height += height;
        }
        return placed;
    }

    /// <summary>From left to right. Blanks at the end of a full line have no place in it.</summary>
    private static Piece[] Ordered(ReadOnlySpan<Piece> pieces, bool full)
    {
        while (full && pieces is [.., { Blank: true }]) pieces = pieces[..^1];
        var ordered = pieces.ToArray();
        var level = 0;
        foreach (var piece in ordered) level = Math.Max(level, piece.Level);
        // From the highest level down, runs at or above the level are turned around. Pieces A to E
        // with levels 0 1 2 2 1 become A B D C E, then A E C D B: the numbers C D read rightward
        // again inside text that runs to the left.
        for (; level > 0; level--)
            for (var i = 0; i < ordered.Length; i++)
            {
                var from = i;
                while (i < ordered.Length && ordered[i].Level >= level) i++;
                Array.Reverse(ordered, from, i - from);
            }
        return ordered;
    }

    /// <summary>The letters of each span of each line, ready to be drawn in one go.</summary>
    private List<(SKTextBlob, TextStyle, float)> Ink()
    {
        List<(SKTextBlob, TextStyle, float)> done = [];
        using var builder = new SKTextBlobBuilder();
        foreach (var line in lines)
        {
            var x = line.X;
            for (var i = 0; i < line.Pieces.Length; i++)
            {
                var piece = line.Pieces[i];
                var style = spans[piece.Span].Style;
                if (piece.Glyphs is { Ids.Length: > 0 } glyphs) Add(builder, piece.Face, glyphs, style, x);
                x += piece.Width * Scale;
                // Neighbouring pieces of one span gather in the builder until the span changes or
                // the line ends.
                if (i + 1 < line.Pieces.Length && line.Pieces[i + 1].Span == piece.Span) continue;
                // Build gives null if nothing was added, as for a span that holds only an icon.
                if (builder.Build() is { } letters) done.Add((letters, style, Baseline(line)));
            }
        }
        return done;
    }

    private void Add(SKTextBlobBuilder builder, Face face, Glyphs glyphs, TextStyle style, float x)
    {
        var size = style.Size * Scale;
        using var font = new SKFont(face.Typeface, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
        if (style.Italic) font.SkewX = -0.2f;
        var places = new SKPoint[glyphs.Ids.Length];
        // Glyph positions are for size 1 and know nothing of letter spacing, which is added here
        // once per glyph before.
        for (var i = 0; i < places.Length; i++) places[i] = new(x + glyphs.X[i] * size + i * style.Spacing * Scale, glyphs.Y[i] * size);
        builder.AddPositionedRun(glyphs.Ids, font, places);
    }

    private void DrawExtras(SKCanvas canvas, float x, float y, SKPaint paint)
    {
        foreach (var line in lines)
        {
            var left = x + line.X;
            var baseline = y + Baseline(line);
            foreach (var piece in line.Pieces)
            {
                var span = spans[piece.Span];
                var (width, size) = (piece.Width * Scale, span.Style.Size * Scale);
                paint.Color = span.Style.Colour;
                if (span.Style.Underlined) canvas.DrawRect(left, baseline + size * 0.12f, width, size * 0.07f, paint);
                if (span.Style.Struck) canvas.DrawRect(left, baseline - size * 0.3f, width, size * 0.07f, paint);
                // The picture is a square as wide as its piece, centred on the capitals: with
                // capitals 14 high and a width of 20 it reaches 3 above and 3 below them.
                var top = baseline - (span.Style.Font.CapHeight * size + width) / 2;
                if (span.Icon is { } icon) room.Icons?.Invoke(canvas, icon, SKRect.Create(left, top, width, width));
                left += width;
            }
        }
    }

    /// <summary>Capitals stand in the middle of their line.</summary>
    private float Baseline(TextLine line) => MathF.Round(line.Top + (line.Height + Style.Font.CapHeight * Style.Size * Scale) / 2);

    private float WidthBefore(Piece piece, int characters)
    {
        var style = spans[piece.Span].Style;
        // Without glyphs there is no place inside, so the caret stands before the piece or behind
        // it.
        if (piece.Glyphs is null) return characters > 0 ? piece.Width * Scale : 0;
        return (piece.Glyphs.WidthBefore(characters) * style.Size + characters * style.Spacing) * Scale;
    }

    private TextLine LineOf(int character)
    {
        // At the place where a line was wrapped, the caret stands before the next one.
        for (var i = 0; i < lines.Length - 1; i++)
            if (character < lines[i + 1].Start) return lines[i];
        return lines[^1];
    }
}
