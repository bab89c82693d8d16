namespace Halvorn.Fennic.Rules.Popularity;

/// <summary>How many visitors an animal draws.</summary>
public static class Attraction
{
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
