using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Rules.Animals;

/// <summary>What an animal asks of its home.</summary>
/// <param name="EnclosureType">In lower case.</param>
/// <param name="Play">It names its toy. One that never plays minds none.</param>
public sealed record Lodger(string Species, string EnclosureType, int NeededSpace, int MaxMates, CareNeed? Play)
{
    public bool HasRoomAmong(IEnumerable<Lodger> others, int space) => others.Sum(static other => other.NeededSpace) + NeededSpace <= space;

    public bool HasEnoughMatesAmong(IEnumerable<Lodger> others) => others.Count(other => other.Species == Species) >= MaxMates;
}
