namespace Halvorn.Fennic.Rules.Employees;

/// <summary>How many people a park needs, and how much gets done by those that it has.</summary>
public static class Staffing
{
    private const int MinutesPerDay = 1440;

    /// <summary>Whoever was under contract when the player left sees to the park until he is back. Both in Unix seconds.</summary>
    public static bool WorksDuringAbsence(long contractEnd, long absentSince) => contractEnd > absentSince;

    /// <summary>People for an amount of work of which one does so much a day. Work that has no measure needs nobody.</summary>
    public static int Required(float work, float perDay) => perDay > 0 ? (int)MathF.Ceiling(work / perDay) : 0;

    /// <summary>The share of the work that too few people manage.</summary>
    public static int Share(int work, int people, int required) =>
        people == 0 ? 0 : people < required ? people * 100 / required * work / 100 : work;

    /// <summary>How many plants, from the first on, the gardeners look at. Even too few of them get to one.</summary>
    public static int PlantsReached(int plants, int gardeners, int required) =>
        gardeners == 0 ? 0 : Math.Max(1, Share(plants, gardeners, required));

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
    public static IEnumerable<WorkShare> Divide(EmployeeWorkType work, int people, int xp, int count)
    {
        if (count == 0) yield break;
        if (people < count)
        {
            var (eachXp, eachCount) = (xp / people, count / people);
            if (eachXp >= 1)
                for (var person = 0; person < people; person++) yield return new(person, work, eachXp, eachCount);
            xp -= people * eachXp;
            if (xp < 1) yield break;
            count -= people * eachCount;
        }
        yield return new(0, work, xp, count);
    }

    /// <summary>Divides what a need has brought. Each share is one deed, and so is the rest that goes to the first person.</summary>
    public static IEnumerable<WorkShare> DivideNeed(EmployeeWorkType work, int people, int xp)
    {
        var (share, rest) = Math.DivRem(xp, people);
        for (var person = 0; share > 0 && person < people; person++) yield return new(person, work, share, 1);
        if (rest > 0) yield return new(0, work, rest, 1);
    }
}
