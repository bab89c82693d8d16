namespace Halvorn.Engine.Audio.Music;

/// <summary>Some bars with their chords and the melodies written over them.</summary>
public sealed record Section(int Beats, IReadOnlyList<Harmony> Harmonies)
{
    public Dictionary<string, IReadOnlyList<Note>> Lines { get; } = [];

    public Harmony At(float beat) => Harmonies.Last(harmony => harmony.At <= beat + 0.01f);

    public Chord ChordAt(float beat) => At(beat).Chord;

    /// <summary>The chord that follows; after the last one the first.</summary>
    public Chord ChordAfter(float beat) => Harmonies.FirstOrDefault(harmony => harmony.At > beat + 0.01f, Harmonies[0]).Chord;
}
