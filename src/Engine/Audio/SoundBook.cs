using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio.Music;
using Halvorn.Engine.Audio.Recipes;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>All recipes of a content folder: effects and surroundings, and pieces of music. Any thread may make sounds of them.</summary>
public sealed class SoundBook
{
    public SoundBook(string folder)
    {
        var instruments = Recipe.ReadFile($"{folder}/instruments").Select(Instrument.Read).ToDictionary(instrument => instrument.Name);
        Effects = Read("effects").Select(recipe => Effect.Read(recipe, instruments)).ToDictionary(effect => effect.Name);
        Pieces = Read("music").Select(recipe => Piece.Read(recipe, instruments)).ToDictionary(piece => piece.Name);

        IEnumerable<Recipe> Read(string kind) => BuiltIn.In($"{folder}/{kind}").SelectMany(Recipe.ReadFile);
    }

    public IReadOnlyDictionary<string, Effect> Effects { get; }
    public IReadOnlyDictionary<string, Piece> Pieces { get; }
    public IEnumerable<string> Names => Effects.Keys.Concat(Pieces.Keys);

    /// <summary>None if there is no recipe of this name.</summary>
    public Sound? Make(string name)
    {
        if (Effects.TryGetValue(name, out var effect)) return new(name, [.. Enumerable.Range(0, effect.Takes).Select(effect.Render)]);
        return Pieces.TryGetValue(name, out var piece) ? new(name, piece.Render()) : null;
    }
}
