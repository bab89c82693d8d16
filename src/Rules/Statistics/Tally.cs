namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>What a deed does to one counter.</summary>
/// <param name="Key">The counter's name.</param>
/// <param name="Amount">What is added.</param>
/// <param name="Replaces">The amount takes the place of what was counted so far.</param>
public readonly record struct Tally(string Key, float Amount = 1, bool Replaces = false)
{
    public static implicit operator Tally(string key) => new(key);

    /// <summary>Counters are 32-bit floats on both sides, so that they round alike.</summary>
    public float After(float before) => Replaces ? Amount : before + Amount;
}
