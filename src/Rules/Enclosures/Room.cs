namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>What an enclosure has for its animals, its objects or its decorations, and how much of it these take.</summary>
public readonly record struct Room(int Used, int Total)
{
    public bool Takes(int neededSpace) => Used + neededSpace <= Total;

    public Room Less(int space) => this with { Total = Total - space };

    public override string ToString() => $"{Used}/{Total}";
}
