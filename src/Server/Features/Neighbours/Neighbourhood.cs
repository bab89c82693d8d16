using Halvorn.Fennic.Server.Features.Accounts;
using Halvorn.Fennic.Server.Features.Avatars;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>The players that are there from the start, so that nobody is alone: the table "neighbours".</summary>
internal sealed class Neighbourhood(Tables tables, AccountBook accounts, NeighbourParks parks, Wardrobe wardrobe) : IFeature
{
    /// <summary>What somebody of level 10 has done; it grows with the square of the level.</summary>
    private readonly IReadOnlyList<Deed> deeds = tables.Read<Deed>("neighbour_deeds");

    private readonly Dictionary<string, Neighbour> byId =
        tables.Read<Neighbour>("neighbours").ToDictionary(neighbour => IdOf(neighbour.Name));

    public static string IdOf(string name) => ObjectId.Of($"neighbour {name}");

    public Neighbour this[string playerId] => byId[playerId];

    public bool Contains(string playerId) => byId.ContainsKey(playerId);

    /// <summary>The ids of all, those first who have come about as far.</summary>
    public IEnumerable<string> ByLevel(int level) =>
        byId.OrderBy(neighbour => Math.Abs(neighbour.Value.Level - level)).Select(neighbour => neighbour.Key);

    [ServerStart]
    public void MoveIn(Turn turn)
    {
        foreach (var (id, neighbour) in byId)
            if (turn.Documents.Find<Account>(id) is null) MoveIn(turn.Documents, turn.Now, id, neighbour.Name, neighbour.Level, neighbour.Theme);
    }

    public void MoveIn(Documents documents, DateTimeOffset now, string id, string name, int level, string theme)
    {
        parks.LayOut(new Player(documents, id, now), level, theme);
        var player = accounts.Open(documents, now, id, name);
        wardrobe.DressUp(player, byId.GetValueOrDefault(id)?.Gender);
        player.Get<Experience>().Level = level;
        player.Get<PlayerSettings>().Values["avatar_id"] = parks.PortraitFor(theme);
        foreach (var (statistic, amount) in deeds)
            player.Get<Statistics>()[statistic] = Math.Round(amount * Math.Pow(level / 10.0, 2) * Zeal(name, statistic));
    }

    /// <summary>Nobody likes everything equally: from half to one and a half.</summary>
    private static double Zeal(string name, string statistic) =>
        0.5 + Convert.ToInt32(ObjectId.Of($"{name} {statistic}")[..4], 16) / 65536.0;

    private sealed record Deed(string Statistic, double Amount);
}
