using System.Globalization;

namespace Halvorn.Engine.Text;

/// <summary>A text that is being written: where the caret is, what is selected, and what keys do to it.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>Where the selection began; it reaches to the caret.</summary>
    public int Anchor { get; private set; }

    /// <summary>The most characters that it takes; 0: any number.</summary>
    public int Limit { get; set; }

    /// <summary>It may hold more than one line.</summary>
    public bool Lines { get; set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    /// <summary>Begins anew with another text.</summary>
    public void Set(string text)
    {
        Text = Allowed(text, Limit == 0 ? int.MaxValue : Limit);
        Caret = Anchor = Text.Length;
    }

    /// <summary>Puts a text in place of what is selected.</summary>
    public void Insert(string text)
    {
        text = Allowed(text, Limit == 0 ? int.MaxValue : Limit - Text.Length + End - Start);
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(End));
        Caret = Anchor = start + text.Length;
    }

    /// <summary>Removes what is selected, otherwise the letter or word on one side of the caret.</summary>
    public void Delete(int way, bool word = false)
    {
        if (Start == End) Caret = Next(Caret, way, word);
        Insert("");
    }

    /// <param name="selects">The place where the selection began stays.</param>
    public void Move(int way, bool word = false, bool selects = false)
    {
        if (!selects && Start != End) MoveTo(way < 0 ? Start : End);
        else MoveTo(Next(Caret, way, word), selects);
    }

    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void SelectWord(int place)
    {
        (Anchor, Caret) = (place, place);
        while (Anchor > 0 && char.IsLetterOrDigit(Text[Anchor - 1])) Anchor--;
        while (Caret < Text.Length && char.IsLetterOrDigit(Text[Caret])) Caret++;
    }

    /// <summary>From letter to letter as a reader counts them, or over a whole word.</summary>
    private int Next(int place, int way, bool word)
    {
        if (way > 0)
        {
            if (word)
            {
                while (place < Text.Length && !char.IsLetterOrDigit(Text[place])) place++;
                while (place < Text.Length && char.IsLetterOrDigit(Text[place])) place++;
                return place;
            }
            return place < Text.Length ? place + StringInfo.GetNextTextElementLength(Text, place) : place;
        }
        if (word)
        {
            while (place > 0 && !char.IsLetterOrDigit(Text[place - 1])) place--;
            while (place > 0 && char.IsLetterOrDigit(Text[place - 1])) place--;
            return place;
        }
        var before = 0;
        for (var at = 0; at < place; at += StringInfo.GetNextTextElementLength(Text, at)) before = at;
        return before;
    }

    private string Allowed(string text, int most)
    {
        text = text.ReplaceLineEndings("\n");
        text = string.Concat(text.Where(character => character == '\n' ? Lines : !char.IsControl(character)));
        if (text.Length <= most) return text;
        // Never half a letter.
        var length = 0;
        while (length + StringInfo.GetNextTextElementLength(text, length) is var next && next <= most) length = next;
        return text[..length];
    }
}
