namespace Halvorn.Fennic.Rules.Safekeeping;

/// <summary>What a damaged file has cost a player.</summary>
public enum Setback
{
    None,

    /// <summary>The zoo is as it was some time before he left it.</summary>
    LastDeeds,

    /// <summary>There was no sound copy: he begins anew.</summary>
    WholeZoo,
}
