using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>A short sound, or a loop of surroundings, made of a few strokes.</summary>
/// <param name="Level">Decibels above or below the usual loudness.</param>
/// <param name="Loop">Seconds after which it starts again; 0 for a sound that ends.</param>
/// <param name="Takes">How many are made, so that repeats don't tire.</param>
public sealed record Effect(string Name, float Level, float Room, float Loop, int Takes, IReadOnlyList<Stroke> Strokes)
{
    /// <summary>The loudness of all effects, in decibels.</summary>
    public const float Usual = -20;

    private const float Longest = 1.2f;

    /// <param name="take">0 sounds as written; every other number a little different.</param>
    public Clip Render(int take = 0)
    {
        var random = new Random(Name.Aggregate(take, (seed, letter) => seed * 31 + letter));
        var mood = take == 0 ? 0 : random.NextSingle() * 0.7f - 0.35f;
        var mix = new Mix((int)((Loop > 0 ? Loop : Longest) * Clip.Rate), Loop > 0);
        foreach (var stroke in Strokes) stroke.Play(mix, mood, random);
        return new Finish(Usual + Level, Room, RoomSeconds: 0.5f).Apply(mix.ToClip());
    }

    public static Effect Read(Recipe recipe, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var effect = new Effect(recipe.Name, 0, 0, 0, 1, [.. recipe.Lines.Select(line => Stroke.Read(line, instruments))]);
        while (!recipe.Head.Ends)
            effect = recipe.Head.Word("setting") switch
            {
                "level" => effect with { Level = recipe.Head.Number("level") },
                "room" => effect with { Room = recipe.Head.Number("room") },
                "loop" => effect with { Loop = recipe.Head.Number("loop") },
                "takes" => effect with { Takes = (int)recipe.Head.Number("takes") },
                var unknown => throw recipe.Head.Wrong($"unknown setting \"{unknown}\""),
            };
        return effect;
    }
}
