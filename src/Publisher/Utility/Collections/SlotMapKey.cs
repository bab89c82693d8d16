namespace Marvet.Collections;

/// <summary>
/// Names one value of a <see cref="SlotMap{T}"/> for as long as it is stored. Only the map makes keys; the default one names nothing.
/// </summary>
public readonly struct SlotMapKey : IEquatable<SlotMapKey>
{
    internal const uint SIGN_BIT = 0x80000000;

    internal SlotMapKey(int index, uint generation) => (Index, Generation) = (index, generation);

    internal int Index { get; }

    /// <summary>How often the slot had been vacated, with the sign bit set for an occupied slot.</summary>
    internal uint Generation { get; }

    public static bool operator ==(SlotMapKey left, SlotMapKey right) => left.Equals(right);
    public static bool operator !=(SlotMapKey left, SlotMapKey right) => !left.Equals(right);

    public static bool SameSlot(SlotMapKey a, SlotMapKey b) => a.Index == b.Index;

    public bool Equals(SlotMapKey other) => Index == other.Index && Generation == other.Generation;
    public override bool Equals(object? obj) => obj is SlotMapKey other && Equals(other);
    public override int GetHashCode() => unchecked(Index * 397 + (int)Generation);

    public override string ToString() =>
        $"SlotMapKey: {{ Index: {Index}, Generation: {Generation & ~SIGN_BIT}, IsValid: {(Generation & SIGN_BIT) != 0} }}";
}
