using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio.Music;

/// <summary>What one instrument of a piece plays: the name of a melody or a pattern over the chords, and how in each section.</summary>
/// <param name="Sings">Whether the line is a melody; it rests in sections that do not have it.</param>
/// <param name="Ways">
/// One word a section: "." rests, "x" plays; for melodies also "^" an octave up, "v" varied, "h" a second voice below.
/// </param>
public sealed record Part(Instrument Instrument, float Loud, string Line, bool Sings, IReadOnlyList<string> Ways)
{
    public IEnumerable<Note> Notes(Section section, Scale scale, int beats, string way)
    {
        if (way == ".") return [];
        if (!Sings) return Accompany(section, scale, beats);
        if (!section.Lines.TryGetValue(Line, out var notes)) return [];

        if (way.Contains('v')) notes = Varied(notes, scale);
        if (way.Contains('h')) notes = [.. notes.Select(note => note with { Key = Below(note, section, scale) })];
        return way.Contains('^') ? notes.Select(note => note with { Key = note.Key + 12 }) : notes;
    }

    /// <summary>Repeats the pattern over the chords. What is held when the chord changes is struck again.</summary>
    private IEnumerable<Note> Accompany(Section section, Scale scale, int beats)
    {
        var pattern = Bars.Read(Line, beats);
        for (var start = 0; start < section.Beats; start += Bars.Count(Line) * beats)
            foreach (var (at, held, signs) in pattern)
            {
                var end = Math.Min(start + at + held, section.Beats);
                for (var beat = start + at; beat < end - 0.01f; beat = section.At(beat).End)
                    foreach (var note in signs.SelectMany(sign => Strike(sign, section, scale, beat)))
                        yield return note with { At = beat, Beats = Math.Min(end, section.At(beat).End) - beat };
            }
    }

    /// <summary>
    /// Digits are voices of the chord from low to high, "*" strums them all; "r", "t", "f" are root, third and fifth in the bass, ">" leads
    /// to the next root; "x" and "o" are a strong and a soft beat of a drum.
    /// </summary>
    private IEnumerable<Note> Strike(char sign, Section section, Scale scale, float beat)
    {
        var (chord, around) = (section.ChordAt(beat), Instrument.Around);
        return sign switch
        {
            'x' => [new Note(Key: (int)around)],
            'o' => [new Note(Key: (int)around, Loud: 0.5f)],
            'r' => [new Note(Key: Chord.Nearest(chord.Bass, around))],
            't' => [new Note(Key: Chord.Nearest(chord.Root + chord.Tones[1], around))],
            'f' => [new Note(Key: Chord.Nearest(chord.Root + chord.Tones[2], around))],
            '>' => [new Note(Key: Lead(Chord.Nearest(chord.Bass, around), Chord.Nearest(section.ChordAfter(beat).Bass, around)))],
            '*' => chord.Voices(around).Select((key, i) => new Note(Key: key, Loud: 0.6f, Late: i * 0.013f)),
            _ => [new Note(Key: chord.Voices(around)[sign - '1'])],
        };

        int Lead(int from, int to) => from == to ? from + 7 : scale.Move(to, from < to ? -1 : 1);
    }

    /// <summary>Fills long notes with a neighbour or with the step on the way to the next one.</summary>
    private static IReadOnlyList<Note> Varied(IReadOnlyList<Note> melody, Scale scale)
    {
        var notes = new List<Note>();
        foreach (var (i, note) in melody.Index())
        {
            var next = i + 1 < melody.Count ? melody[i + 1] : note;
            var leap = next.Key - note.Key;
            if (i + 1 == melody.Count || note.Beats is < 1 or > 2 || next.At > note.End + 0.01f || Math.Abs(leap) > 5) notes.Add(note);
            else
            {
                var half = note.Beats / 2;
                notes.Add(note with { Beats = half });
                notes.Add(new(scale.Move(note.Key, leap < -2 ? -1 : 1), note.At + half, half, 0.85f));
            }
        }
        return notes;
    }

    private static int Below(Note note, Section section, Scale scale)
    {
        var chord = section.ChordAt(note.At);
        var third = scale.Move(note.Key, -2);
        if (!chord.Has(note.Key) || chord.Has(third)) return third;
        return Enumerable.Range(1, 9).Select(step => note.Key - 2 - step).First(chord.Has);
    }
}
