namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>How many people a park needs, and how much gets done by those that it has.</summary>
public static class Staffing
{
    private const int MinutesPerDay = 1440;

    /// <summary>People for an amount of work of which one does so much a day.</summary>
    public static int Required(float work, float perDay) => (int)MathF.Ceiling(work / perDay);

    /// <summary>The share of the work that too few people manage.</summary>
    public static int Share(int work, int people, int required) => people < required ? people * 100 / required * work / 100 : work;

    /// <summary>How many cleaners the bins need, and how many the litter that does not fit into them.</summary>
    /// <param name="capacity">What all bins together hold, in hundredths of a piece.</param>
    public static (int ForBins, int ForLitter) Cleaners(
        float litterPerMinuteAndVisitor, int visitors, int bins, int capacity, float binsPerDay, float litterPerDay)
    {
        var daily = (int)MathF.Floor(litterPerMinuteAndVisitor * MinutesPerDay * visitors);
        var full = bins == 0 ? 0 : daily >= capacity ? bins : daily / (capacity / bins);
        return (Required(full, binsPerDay), Required(Math.Max(0, daily - capacity), litterPerDay));
    }

    /// <summary>Divides what was earned and done among people; the first one takes what does not divide.</summary>
    public static IEnumerable<(int Person, int Xp, int Count)> Divide(int people, int xp, int count)
    {
        if (people < count)
        {
            var (eachXp, eachCount) = (xp / people, count / people);
            if (eachXp >= 1)
                for (var person = 0; person < people; person++) yield return (person, eachXp, eachCount);
            xp -= people * eachXp;
            if (xp < 1) yield break;
            count -= people * eachCount;
        }
        yield return (0, xp, count);
    }
}
