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
        if (Read(name) is { } kept) return kept;
        var sound = book.Make(name);
        if (sound is null) return null;
        made.Write(name, sound.Write);
        // From its file it takes less memory.
        return Read(name) ?? sound;
    }

    private Sound? Read(string name) => made.Read(name, file => Sound.Read(name, file));
}
