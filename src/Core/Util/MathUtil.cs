namespace Halvorn.Core.Util;

/// <summary>Whole-number arithmetic that the language does otherwise.</summary>
public static class MathUtil
{
    /// <summary>The remainder with the sign of <paramref name="mod"/>: -1 of 4 is 3.</summary>
    public static int PositiveModulo(int x, int mod) => (x % mod + mod) % mod;
}
