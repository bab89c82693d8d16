using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio.Music;
using Halvorn.Engine.Audio.Recipes;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>The recipes of all sounds. Any thread may make sounds of them.</summary>
public sealed class SoundBook
{
    /// <param name="folder">A content folder.</param>
    public SoundBook(string folder)
    {
        var instruments = Recipe.ReadFile($"{folder}/instruments").Select(Instrument.Read).ToDictionary(instrument => instrument.Name);
        Effects = ReadFolder("effects").Select(ReadEffect).ToDictionary(effect => effect.Name);
        Surroundings = Recipe.ReadFile($"{folder}/surroundings").Select(ReadEffect).ToDictionary(effect => effect.Name);
        Version = $"{typeof(SoundBook).Module.ModuleVersionId:N}-{BuiltIn.Version(folder)}";
        Music = ReadFolder("music").Select(recipe => Piece.Read(recipe, instruments)).ToDictionary(piece => piece.Name);

        IEnumerable<Recipe> ReadFolder(string name) => BuiltIn.In($"{folder}/{name}").SelectMany(Recipe.ReadFile);
        Effect ReadEffect(Recipe recipe) => Effect.Read(recipe, instruments);
    }

    public IReadOnlyDictionary<string, Effect> Effects { get; }

    /// <summary>Long loops that lie under the music.</summary>
    public IReadOnlyDictionary<string, Effect> Surroundings { get; }

    public IReadOnlyDictionary<string, Piece> Music { get; }

    /// <summary>Another one makes sounds of other recipes, or in another way.</summary>
    public string Version { get; }

    /// <summary>None if there is no recipe of this name.</summary>
    public Sound? Make(string name)
    {
        if (Music.TryGetValue(name, out var piece)) return new(name, piece.Render());
        var effect = Effects.GetValueOrDefault(name) ?? Surroundings.GetValueOrDefault(name);
        return effect is null ? null : new(name, [.. Enumerable.Range(0, effect.Takes).Select(effect.Render)]);
    }
}
