using Halvorn.Engine.Device;

namespace Halvorn.Engine.Audio;

/// <summary>The sounds of a book. Each is made once, and read from a folder from then on. Any thread may ask.</summary>
public sealed class SoundStore(SoundBook book, string folder)
{
    /// <summary>Seconds that no effect lasts; music and surroundings do.</summary>
    private const int Long = 10;

    private readonly MadeFolder made = new(folder, book.Version);

    /// <summary>Those that are short.</summary>
    public IEnumerable<string> Effects => book.Effects.Keys;

    /// <returns>None if there is no recipe of this name.</returns>
    public Sound? Load(string name) => Read(name) ?? Make(name);

    private Sound? Read(string name) => made.Read(name, file => Sound.Read(name, new FileStream(
        file.Name, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0)));

    private Sound? Make(string name)
    {
        var sound = book.Make(name);
        if (sound is null) return null;
        made.Write(name, sound.Write);
        sound = Read(name) ?? sound;
        // Music is made of more samples than anything else needs room for: they would lie about for long.
        if (sound.Seconds > Long) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        return sound;
    }
}
