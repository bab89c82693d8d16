using System.Runtime.Serialization;
using MarvetCore.Helper;

namespace MarvetCore.Marvet.Helper;

/// <summary>
/// A number that nothing else has in this run. One after the other they look random, and those that were read back are left out.
/// </summary>
public sealed class Uid
{
    public static readonly MathUtilities.Permutation Permutation = new(int.MaxValue, new MathUtilities.RandomSequence());

    private static readonly List<int> DeserializedIds = [];
    private static int instances;

    public Uid()
    {
        do Id = Permutation.GetPermutatedIndex(instances++);
        while (DeserializedIds.Contains(Id));
    }

    public int Id { get; set; }

    public static implicit operator int(Uid uid) => uid.Id;
    public static implicit operator uint(Uid uid) => unchecked((uint)uid.Id);

    [OnDeserialized]
    public void OnDeserializedMethod(StreamingContext context) => DeserializedIds.Add(Id);
}
