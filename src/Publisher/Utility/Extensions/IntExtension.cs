using System.Numerics;

namespace Marvet.Extensions;

/// <summary>Bits of whole numbers.</summary>
public static class IntExtension
{
    public static int CountBits(this int value) => BitOperations.PopCount((uint)value);
}
