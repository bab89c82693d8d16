using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>A finished sound, packed for playing.</summary>
public sealed class Sound
{
    private readonly short[][] takes;
    private int next;

    /// <param name="takes">What is heard often has several, a little different from each other. They take turns.</param>
    public Sound(string name, params IReadOnlyList<Clip> takes)
    {
        (Name, Seconds, Loops) = (name, takes[0].Seconds, takes[0].Loops);
        this.takes = [.. takes.Select(Pack)];
    }

    public string Name { get; }
    public float Seconds { get; }

    /// <summary>Its end leads into its beginning.</summary>
    public bool Loops { get; }

    /// <summary>Left and right in turn.</summary>
    internal short[] NextTake() => takes[next++ % takes.Length];

    private static short[] Pack(Clip clip)
    {
        var packed = new short[clip.Left.Length * 2];
        for (var i = 0; i < clip.Left.Length; i++)
            (packed[2 * i], packed[2 * i + 1]) = ((short)(clip.Left[i] * short.MaxValue), (short)(clip.Right[i] * short.MaxValue));
        return packed;
    }
}
