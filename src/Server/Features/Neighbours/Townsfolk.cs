namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>
/// Hundreds of players that the server has made up, whom one meets in guilds. They differ from the neighbours in that each gets a park and
/// all that belongs to a player only when somebody comes to see him.
/// </summary>
internal sealed class Townsfolk : IFeature
{
    private const int Initials = 20, LowestLevel = 8, HighestLevel = 48;

    private readonly Neighbourhood neighbourhood;
    private readonly Townsman[] all;
    private readonly Dictionary<string, Townsman> byId;

    public Townsfolk(Tables tables, Neighbourhood neighbourhood, NeighbourParks parks)
    {
        this.neighbourhood = neighbourhood;
        var (names, themes) = (tables.Read<Row>("people"), parks.Themes.ToList());
        all = [.. Enumerable.Range(0, names.Count * Initials).Select(number =>
        {
            var id = ObjectId.Of($"townsman {number}");
            var chance = Convert.ToInt32(id[..4], 16);
            return new Townsman(
                id, $"{names[number % names.Count].Name} {(char)('A' + number / names.Count)}.",
                LowestLevel + chance % (HighestLevel - LowestLevel), themes[chance % themes.Count]);
        })];
        byId = all.ToDictionary(townsman => townsman.Id);
    }

    public int Count => all.Length;

    public Townsman this[int number] => all[number];

    /// <summary>No person plays him: he is one of these, or a neighbour.</summary>
    public bool IsMadeUp(string id) => byId.ContainsKey(id) || neighbourhood.Contains(id);

    /// <summary>Before a player looks at his park or asks for his friendship. Does nothing for all others.</summary>
    public void MoveIn(Player visitor, string id)
    {
        if (byId.TryGetValue(id, out var townsman))
            neighbourhood.MoveIn(new(visitor.Documents, id, visitor.Now), townsman.Name, townsman.Level, townsman.Theme);
    }

    private sealed record Row(string Name);
}
