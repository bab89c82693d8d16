using System.Text;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>A finished sound, packed for playing.</summary>
public sealed class Sound
{
    private readonly Take[] takes;
    private int next;

    /// <param name="takes">What is heard often has several, a little different from each other. They take turns.</param>
    public Sound(string name, params IReadOnlyList<Clip> takes)
        : this(name, takes[0].Seconds, takes[0].Loops, [.. takes.Select(static take => new Take(take))]) { }

    private Sound(string name, float seconds, bool loops, Take[] takes) => (Name, Seconds, Loops, this.takes) = (name, seconds, loops, takes);

    public string Name { get; }
    public float Seconds { get; }

    /// <summary>Its end leads into its beginning.</summary>
    public bool Loops { get; }

    internal Take NextTake() => takes[next++ % takes.Length];

    /// <param name="file">Its samples stay there, and are read as they are heard.</param>
    public static Sound Read(string name, Stream file)
    {
        using var reader = new BinaryReader(file, Encoding.UTF8, leaveOpen: true);
        var (seconds, loops, takes) = (reader.ReadSingle(), reader.ReadBoolean(), new Take[reader.ReadInt32()]);
        for (var i = 0; i < takes.Length; i++) takes[i] = new(file, reader);
        return new(name, seconds, loops, takes);
    }

    public void Write(Stream file)
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        writer.Write(Seconds);
        writer.Write(Loops);
        writer.Write(takes.Length);
        foreach (var take in takes) take.Write(writer);
    }
}
