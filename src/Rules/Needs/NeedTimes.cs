namespace Halvorn.Fennic.Rules.Needs;

/// <summary>When needs come round again.</summary>
public static class NeedTimes
{
    /// <summary>Animals that live together wait for the most patient of them.</summary>
    /// <returns>Seconds; none if nobody has the need.</returns>
    public static int? Longest(IEnumerable<ICaredAnimal> animals, string need) =>
        animals.SelectMany(static animal => animal.Needs).Where(one => one.Type == need).Max(static one => (int?)one.Duration);

    /// <summary>Whether the wait begins anew. Where species share a home, a newcomer makes nobody's wait shorter.</summary>
    public static bool Restarts(long secondsLeft, int duration, bool onlyLengthen) => !onlyLengthen || secondsLeft < duration;
}
