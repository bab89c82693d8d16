namespace Halvorn.Fennic.Rules.Popularity;

/// <summary>What draws visitors, and how many.</summary>
public static class Attraction
{
    private const float NeedFactor = 0.8f;

    /// <summary>By the highest step that is reached, the first of equal ones.</summary>
    public static int Visitors(IReadOnlyList<IPopularityStep> steps, long popularity)
    {
        // Each plant that gets thirsty or is watered asks, so this leaves no garbage.
        var (visitors, highest) = (0, long.MinValue);
        for (var i = 0; i < steps.Count; i++)
            if (steps[i].NeededPopularity is var needed && needed <= popularity && needed > highest)
                (visitors, highest) = (steps[i].Visitors, needed);
        return visitors;
    }

    /// <summary>What is left of the popularity of a thirsty plant, or of an enclosure whose animals wait for something.</summary>
    public static int InNeed(int popularity) => (int)MathF.Floor(popularity * NeedFactor);

    /// <param name="percentPerLevel">What each level above the first adds.</param>
    /// <param name="babyFactor">The share of a young one.</param>
    /// <param name="boostPercent">What a healed animal draws more outside the Animal Hospital.</param>
    public static int OfAnimal(
        int popularity, int level, bool baby, bool boosted, float percentPerLevel, float babyFactor, float boostPercent)
    {
        var factor = baby ? babyFactor : 1;
        if (boosted) factor *= (boostPercent + 100) / 100;
        return (int)MathF.Floor(factor * (popularity + (int)MathF.Floor(percentPerLevel * (popularity * (level - 1)) / 100)));
    }
}
