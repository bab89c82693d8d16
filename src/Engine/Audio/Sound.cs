using System.Runtime.InteropServices;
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

    private Sound(string name, float seconds, bool loops, short[][] takes) =>
        (Name, Seconds, Loops, this.takes) = (name, seconds, loops, takes);

    public string Name { get; }
    public float Seconds { get; }

    /// <summary>Its end leads into its beginning.</summary>
    public bool Loops { get; }

    /// <summary>Left and right in turn.</summary>
    internal short[] NextTake() => takes[next++ % takes.Length];

    internal static Sound Read(string name, Stream file)
    {
        using var reader = new BinaryReader(file);
        var (seconds, loops, takes) = (reader.ReadSingle(), reader.ReadBoolean(), new short[reader.ReadInt32()][]);
        for (var i = 0; i < takes.Length; i++) file.ReadExactly(MemoryMarshal.AsBytes((takes[i] = new short[reader.ReadInt32()]).AsSpan()));
        return new(name, seconds, loops, takes);
    }

    internal byte[] Write()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Seconds);
        writer.Write(Loops);
        writer.Write(takes.Length);
        foreach (var take in takes)
        {
            writer.Write(take.Length);
            writer.Write(MemoryMarshal.AsBytes(take.AsSpan()));
        }
        return file.ToArray();
    }

    private static short[] Pack(Clip clip)
    {
        var packed = new short[clip.Left.Length * 2];
        for (var i = 0; i < clip.Left.Length; i++)
            (packed[2 * i], packed[2 * i + 1]) = ((short)(clip.Left[i] * short.MaxValue), (short)(clip.Right[i] * short.MaxValue));
        return packed;
    }
}
