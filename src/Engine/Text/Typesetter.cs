/*
 * Turns a text and its spans into pieces, and then into lines that are ranges of those pieces. Set
 * stores the input in the setter of the calling thread, then runs Cut, which measures pieces at
 * full size, and Fit. Fit calls Wrap for one letter size after another; the first that fits may go
 * on to Balance, and if even the least fails, Shorten drops the end. These steps rewrite Pieces
 * and Lines in place, so results must be read before the same thread sets another text. Widths
 * stay in units of full size, and Scale holds the factor that Fit settled on.
 */
using System.Globalization;

namespace Halvorn.Engine.Text;

/// <summary>
/// Cuts a text into pieces and deals them out to lines, so that it fits its room. Numbers that run are set in each frame, so each thread
/// has one that sets all its texts.
/// </summary>
internal sealed class Typesetter
{
    private const float LeastScale = 0.6f;

    /// <summary>
    /// Made by Set on first use, because an initializer on such a field would run for one thread
    /// only.
    /// </summary>
    [ThreadStatic]
    private static Typesetter? own;

    private string text = "";
    private IReadOnlyList<Span> spans = [];
    private TextStyle style = null!;
    private TextRoom room;

    private Typesetter() { }

    /// <returns>What has become of the text, until the next one is set.</returns>
    public static Typesetter Set(string text, IReadOnlyList<Span> spans, TextStyle style, TextRoom room)
    {
        var setter = own ??= new();
        (setter.text, setter.spans, setter.style, setter.room) = (text, spans, style, room);
        // Lines needs no clearing here, since each Wrap begins with that.
        setter.Pieces.Clear();
        setter.Shortened = false;
        setter.Cut();
        setter.Fit();
        return setter;
    }

    public List<Piece> Pieces { get; } = [];
    /// <summary>
    /// Last is the first piece behind the line. Width leaves out the indent and the blanks at the
    /// line's end.
    /// </summary>
    public List<(int First, int Last, float Width)> Lines { get; } = [];
    public float Scale { get; private set; } = 1;
    public bool Shortened { get; private set; }

    private bool Wraps => room.Lines > 1;

    /// <summary>
    /// Spans must be in order of their ends, and the last must reach the end of the text, or the
    /// search for a span runs past the list. An empty text yields no pieces.
    /// </summary>
    private void Cut()
    {
        var levels = text.Length <= 1024 ? stackalloc byte[text.Length] : new byte[text.Length];
        for (var start = 0; start < text.Length;)
        {
            // Directions are found for each paragraph by itself, without its line break.
            var end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Directions.Find(text.AsSpan(start, end - start), levels[start..end]);
            start = end + 1;
        }

        var (begin, span) = (0, 0);
        Face? face = null;
        for (var at = 0; at < text.Length;)
        {
            while (at >= spans[span].End) span++;
            var own = spans[span].Style.Font.FaceFor(char.IsSurrogatePair(text, at) ? char.ConvertToUtf32(text, at) : text[at], face);
            if (at > begin && (own != face || at == spans[Math.Max(0, span - 1)].End || Parts(at, levels)))
            {
                Pieces.Add(Make(begin, at, face!, levels[begin]));
                begin = at;
            }
            face = own;
            at += char.IsSurrogatePair(text, at) ? 2 : 1;
        }
        if (begin < text.Length) Pieces.Add(Make(begin, text.Length, face!, levels[begin]));
    }

    /// <summary>
    /// Looks one character back, so it needs a place above 0; the caller's check against begin sees
    /// to that. "a b" becomes "a", " " and "b".
    /// </summary>
    private bool Parts(int at, ReadOnlySpan<byte> levels) =>
        levels[at] != levels[at - 1] || text[at] == '\n' || text[at - 1] == '\n'
        || Breaks.IsBlank(text[at]) != Breaks.IsBlank(text[at - 1]) || Breaks.After(text, at - 1);

    private Piece Make(int start, int end, Face face, byte level, bool begins = false)
    {
        var span = 0;
        while (start >= spans[span].End) span++;
        var (look, size) = (spans[span], spans[span].Style.Size);
        // A piece that starts inside a word, say because its colour changes there, gets false here
        // and so stays with the one before it. Split passes true for its second half, which could
        // not move to a new line otherwise.
        begins |= start == 0 || text[start - 1] == '\n' || Breaks.After(text, start - 1);
        if (text[start] == '\n') return new(start, end, span, level, face, null, 0, begins) { EndsLine = true };
        if (look.Icon is not null) return new(start, end, span, level, face, null, size * 1.25f, begins);
        // For a stretch that reaches the indent this width is provisional; Wrap sets it once the
        // place in the line is known.
        if (look.Gap > 0 || look.ReachesIndent) return new(start, end, span, level, face, null, look.Gap, begins);
        var glyphs = face.Shape(text.AsSpan(start, end - start), level % 2 == 1);
        var width = glyphs.Width * size + glyphs.Ids.Length * look.Style.Spacing;
        return new(start, end, span, level, face, glyphs, width, begins) { Blank = Breaks.IsBlank(text[start]) };
    }

    /// <summary>First the letters get smaller, then words are broken, and only then does the text lose its end.</summary>
    private void Fit()
    {
        // With size 30 and a smaller Paragraph.Smallest, least is 18: sizes 30, 29 and so on are
        // tried, and 18 is the last.
        var least = room.Shrinks ? MathF.Max(MathF.Min(style.Size, Paragraph.Smallest), style.Size * LeastScale) : style.Size;
        for (var size = style.Size; ; size--)
        {
            Scale = size / style.Size;
            var last = size - 1 < least;
            var most = room.Lines;
            // A line counts if about 0.6 of it fits: height 100 with lines of 27 gives 3.7 + 0.4,
            // so 4. At least one is granted.
            if (float.IsFinite(room.Height)) most = Math.Clamp((int)(room.Height / (style.LineHeight * Scale) + 0.4f), 1, most);
            // The room is widened instead of the pieces being measured again. Words are broken
            // only in the last round, because Split changes Pieces for good.
            if (Wrap(room.Width / Scale, breaksWords: last && Wraps) && Lines.Count <= most)
            {
                if (room.Balanced && Wraps && Lines.Count > 1) Balance();
                return;
            }
            if (!last) continue;
            Shorten(most);
            return;
        }
    }

    /// <param name="width">In letters of full size.</param>
    /// <returns>Whether nothing is wider than that.</returns>
    private bool Wrap(float width, bool breaksWords = false)
    {
        Lines.Clear();
        var (first, used, blank, fits, inset) = (0, 0f, 0f, true, 0f);
        for (var i = 0; i < Pieces.Count; i++)
        {
            var span = spans[Pieces[i].Span];
            if (i == first) inset = span.Indent;
            if (Pieces[i].EndsLine)
            {
                Lines.Add((first, i, used));
                (first, used, blank) = (i + 1, 0, 0);
                continue;
            }
            if (Pieces[i].Blank)
            {
                // Blanks are held back until something follows them, so those at the end of a line
                // don't count towards its width.
                blank += Pieces[i].Width;
                continue;
            }
            // Without i > first, a word wider than the room would leave an empty line before it.
            if (Wraps && i > first && Pieces[i].Begins && inset + used + blank + WordFrom(i) > width + 0.5f)
            {
                Lines.Add((first, i, used));
                (first, used, blank, inset) = (i, 0, 0, span.Indent);
            }
            // Worked out anew in each Wrap, as the place may have changed: indent 40 with 25 used
            // gives 15, and never less than 0.
            if (span.ReachesIndent) Pieces[i] = Pieces[i] with { Width = MathF.Max(0, span.Indent - inset - used - blank) };
            // The second half lands at i + 1, where the loop meets it next and can begin a line
            // with it.
            if (breaksWords && inset + used + blank + Pieces[i].Width > width + 0.5f) Split(i, width - inset - used - blank);
            used += blank + Pieces[i].Width;
            blank = 0;
            fits &= inset + used <= width + 0.5f;
        }
        // Runs even if nothing is left, so an empty text has one empty line, and so does the end
        // of a text after a line break.
        Lines.Add((first, Pieces.Count, used));
        return fits;
    }

    /// <summary>A piece and those that stay with it, such as the rest of a word in another colour.</summary>
    private float WordFrom(int place)
    {
        var width = Pieces[place].Width;
        while (++place < Pieces.Count && Pieces[place] is { Begins: false, Blank: false, EndsLine: false } piece) width += piece.Width;
        return width;
    }

    /// <summary>Makes two pieces of one, of which the first is no wider than that, but never empty.</summary>
    private void Split(int place, float width)
    {
        var piece = Pieces[place];
        if (piece.Glyphs is not { } glyphs) return;
        var letters = spans[piece.Span].Style;
        // The first letter is taken unmeasured, so each split makes progress even if the width is
        // zero or negative.
        var end = piece.Start + StringInfo.GetNextTextElementLength(text, piece.Start);
        while (end < piece.End)
        {
            var next = end + StringInfo.GetNextTextElementLength(text, end);
            if (glyphs.WidthBefore(next - piece.Start) * letters.Size + (next - piece.Start) * letters.Spacing > width) break;
            end = next;
        }
        if (end >= piece.End) return;
        Pieces[place] = Make(piece.Start, end, piece.Face, piece.Level, piece.Begins);
        Pieces.Insert(place + 1, Make(end, piece.End, piece.Face, piece.Level, begins: true));
    }

    /// <summary>Makes the lines about equally long, so that no word stands alone on the last.</summary>
    private void Balance()
    {
        var (count, narrow, wide) = (Lines.Count, 0f, room.Width / Scale);
        for (var i = 0; i < 8; i++)
        {
            var middle = (narrow + wide) / 2;
            if (Wrap(middle) && Lines.Count <= count) wide = middle;
            else narrow = middle;
        }
        // The last try may have been too narrow and has overwritten Lines, so the best width is
        // laid out once more.
        Wrap(wide);
    }

    /// <summary>
    /// Pieces of the removed lines stay in Pieces, but no line refers to them any more.
    /// </summary>
    private void Shorten(int most)
    {
        Shortened = true;
        var cut = Lines.Count > most;
        if (cut) Lines.RemoveRange(most, Lines.Count - most);
        // From the end, so that what is inserted moves no line that still has to be looked at.
        for (var i = Lines.Count - 1; i >= 0; i--)
            if (Lines[i].Width > room.Width / Scale + 0.5f || (cut && i == Lines.Count - 1)) Shorten(i, room.Width / Scale);
    }

    private void Shorten(int line, float width)
    {
        var (first, last, _) = Lines[line];
        var face = style.Font.FaceFor('…', null);
        var dots = face.Shape("…", false);
        // Room for the dots is set aside first, so what is kept has to fit beside them.
        var used = dots.Width * style.Size;
        var count = Pieces.Count;
        var kept = first;
        for (; kept < last; kept++)
        {
            if (used + Pieces[kept].Width > width)
            {
                Split(kept, width - used);
                // The first piece stays even if it is too wide, so that a line with pieces doesn't
                // shrink to dots alone.
                if (used + Pieces[kept].Width > width && kept > first) break;
            }
            used += Pieces[kept].Width;
            // A grown list means that the piece was split: its first half is kept and the rest
            // left out.
            if (Pieces.Count > count) { kept++; break; }
        }
        while (kept > first + 1 && Pieces[kept - 1].Blank) used -= Pieces[--kept].Width;

        var end = kept > first ? Pieces[kept - 1] : new Piece(0, 0, 0, 0, face, null, 0, false);
        // The dots stand for no characters, as their start equals their end. They take span and
        // level from the piece before them.
        Pieces.Insert(kept, new Piece(end.End, end.End, end.Span, end.Level, face, dots, dots.Width * style.Size, false));
        Lines[line] = (first, kept + 1, used);
        // Later lines move by 1 for the dots, or by 2 if a piece was split as well.
        for (var i = line + 1; i < Lines.Count; i++)
            Lines[i] = (Lines[i].First + Pieces.Count - count, Lines[i].Last + Pieces.Count - count, Lines[i].Width);
    }
}
