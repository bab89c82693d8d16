namespace Halvorn.Fennic.Rules.Crafting;

/// <summary>The parts that a player holds of one product, and how many of them make a whole.</summary>
public readonly record struct PartSet(int Held, int Required)
{
    /// <summary>How many wholes they make.</summary>
    public int Wholes => Held / Required;

    public bool Makes(int wholes) => wholes >= 1 && wholes <= Wholes;

    /// <summary>What the missing ones cost; none unless a whole has been begun and not finished.</summary>
    public long? DustToComplete(int dustPerPart) => Held > 0 && Held < Required ? (long)(Required - Held) * dustPerPart : null;
}
