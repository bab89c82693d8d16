using Halvorn.Engine.Device;

namespace Halvorn.Engine.Audio;

/// <summary>The sounds of a book. Each is made once, and read from a folder from then on. Any thread may ask.</summary>
public sealed class SoundStore(SoundBook book, string folder)
{
    private readonly MadeFolder made = new(folder, book.Version);

    /// <summary>Those that are short.</summary>
    public IEnumerable<string> Effects => book.Effects.Keys;

    /// <returns>None if there is no recipe of this name.</returns>
    public Sound? Load(string name)
    {
        if (made.Read(name) is { } kept) return Sound.Read(name, new MemoryStream(kept.Array!, kept.Offset, kept.Count));
        var sound = book.Make(name);
        if (sound is not null) made.Write(name, sound.Write());
        return sound;
    }
}
