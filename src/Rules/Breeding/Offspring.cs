using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>What young take after their parents.</summary>
public static class Offspring
{
    /// <summary>A chance that leaves no other, in tenths of a percent.</summary>
    public const int Certain = 1000;

    /// <param name="most">The highest level of a baby.</param>
    public static int LevelOf(int father, int mother, float most) => Math.Min((father + mother) / 2 + 1, (int)most);

    /// <summary>How often they have each rare colour, in tenths of a percent; the last ones, without a name, are plain.</summary>
    /// <param name="colours">Those of the species, with the chances of the day.</param>
    /// <param name="father">His colour, if it is a rare one.</param>
    /// <param name="mother">Hers.</param>
    public static IReadOnlyList<(string? Colour, int Chance)> ColoursOf(
        IReadOnlyList<VariantChance> colours, string? father, string? mother)
    {
        // What both parents have goes to all whom chance gives no other colour.
        var shared = father == mother && colours.Any(colour => colour.Variant == father) ? father : null;
        var left = Certain;
        var chances = new List<(string? Colour, int Chance)>();
        foreach (var (colour, random, inherited) in colours)
        {
            var wanted = colour == shared ? 0 : colour == father || colour == mother ? Math.Max(random, inherited) : random;
            var chance = (int)Math.Min(wanted, (uint)left);
            left -= chance;
            chances.Add((colour, chance));
        }
        chances.Add((null, 0));
        var rest = chances.FindIndex(row => row.Colour == shared);
        chances[rest] = chances[rest] with { Chance = left };
        return chances;
    }
}
