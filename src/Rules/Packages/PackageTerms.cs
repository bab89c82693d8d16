namespace Halvorn.Fennic.Rules.Packages;

/// <summary>How often a player can have a package of the diamond shop.</summary>
/// <param name="EveryDays">So many days after he has had it, he can have it again; 0 for at any time.</param>
/// <param name="Once">He can have it only once.</param>
public readonly record struct PackageTerms(int EveryDays, bool Once)
{
    /// <param name="bought">How often he has had it.</param>
    /// <param name="last">When, in Unix seconds.</param>
    /// <returns>From when on he can have it, in Unix seconds. None if never again.</returns>
    public long? NextTime(int bought, long last) => bought == 0 ? 0 : Once ? null : last + EveryDays * 24L * 60 * 60;
}
