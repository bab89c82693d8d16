namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>How many animals of one species live in an enclosure, and how many could.</summary>
/// <param name="Space">What the enclosure has.</param>
/// <param name="NeededSpace">What one animal needs.</param>
/// <param name="Most">How many of them get along, however large it is.</param>
/// <param name="InAquarium">There, an extension brings more.</param>
public readonly record struct RoomMates(int Current, int Space, int NeededSpace, int Most, bool InAquarium = false)
{
    public int Possible => NeededSpace > 0 ? Math.Min(Space / NeededSpace, Most) : 0;

    /// <summary>How often the enclosure has to grow before one more has room.</summary>
    public int ExtensionsForNext(float spaceOfExtension) =>
        NeededSpace > 0 ? (int)MathF.Ceiling((NeededSpace - Space % NeededSpace) / spaceOfExtension) : 0;
}
