using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio.Music;
using Halvorn.Engine.Audio.Recipes;
using Halvorn.Engine.Audio.Synthesis;
using Halvorn.Engine.Device;

namespace Halvorn.Engine.Audio;

/// <summary>The recipes of all sounds. Any thread may make sounds of them.</summary>
public sealed class SoundBook
{
    private readonly Lock keeping = new();

    /// <param name="folder">A content folder.</param>
    public SoundBook(string folder)
    {
        var instruments = Recipe.ReadFile($"{folder}/instruments").Select(Instrument.Read).ToDictionary(instrument => instrument.Name);
        Effects = ReadFolder("effects").Select(ReadEffect).ToDictionary(effect => effect.Name);
        Surroundings = Recipe.ReadFile($"{folder}/surroundings").Select(ReadEffect).ToDictionary(effect => effect.Name);
        Music = ReadFolder("music").Select(recipe => Piece.Read(recipe, instruments)).ToDictionary(piece => piece.Name);

        IEnumerable<Recipe> ReadFolder(string name) => BuiltIn.In($"{folder}/{name}").SelectMany(Recipe.ReadFile);
        Effect ReadEffect(Recipe recipe) => Effect.Read(recipe, instruments);
    }

    public IReadOnlyDictionary<string, Effect> Effects { get; }

    /// <summary>Long loops that lie under the music.</summary>
    public IReadOnlyDictionary<string, Effect> Surroundings { get; }

    public IReadOnlyDictionary<string, Piece> Music { get; }

    /// <summary>Takes a sound out of a folder, or makes it and leaves it there. Its owner empties it when recipes change.</summary>
    public Sound? Load(string name, string? folder)
    {
        if (folder is null) return Make(name);
        var file = Path.Combine(folder, "Sounds", name);
        if (File.Exists(file)) return Sound.Read(name, File.OpenRead(file));
        var sound = Make(name);
        // A second thread may have made the same.
        if (sound is not null) lock (keeping) SafeFile.Write(file, sound.Write(), flush: false);
        return sound;
    }

    /// <summary>None if there is no recipe of this name.</summary>
    public Sound? Make(string name)
    {
        if (Music.TryGetValue(name, out var piece)) return new(name, piece.Render());
        var effect = Effects.GetValueOrDefault(name) ?? Surroundings.GetValueOrDefault(name);
        return effect is null ? null : new(name, [.. Enumerable.Range(0, effect.Takes).Select(effect.Render)]);
    }
}
