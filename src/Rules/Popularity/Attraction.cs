namespace Halvorn.Fennic.Rules.Popularity;

/// <summary>What draws visitors, and how many.</summary>
public static class Attraction
{
    private const float NeedFactor = 0.8f;

    /// <summary>By the highest step that is reached, the first of equal ones.</summary>
    public static int Visitors(IEnumerable<IPopularityStep> steps, long popularity) =>
        steps.Where(step => step.NeededPopularity <= popularity).MaxBy(static step => step.NeededPopularity)?.Visitors ?? 0;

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
