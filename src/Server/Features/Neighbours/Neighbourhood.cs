using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Avatars;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Settings;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Features.ZazLevels;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>The players that are there from the start, so that nobody is alone: the table "neighbours".</summary>
internal sealed class Neighbourhood(
    Tables tables, AccountBook accounts, NeighbourParks parks, NeighbourHonours honours, Wardrobe wardrobe) : IFeature
{
    /// <summary>What somebody of level 10 has done; it grows with the square of the level.</summary>
    private readonly IReadOnlyList<Deed> deeds = tables.Read<Deed>("neighbour_deeds");

    private readonly IReadOnlyList<SpeciesRow> species = tables.Read<SpeciesRow>("species");

    private readonly Dictionary<string, Neighbour> byId =
        tables.Read<Neighbour>("neighbours").ToDictionary(neighbour => IdOf(neighbour.Name));

    public static string IdOf(string name) => ObjectId.Of($"neighbour {name}");

    public bool Contains(string playerId) => byId.ContainsKey(playerId);

    public Neighbour? Find(string playerId) => byId.GetValueOrDefault(playerId);

    /// <summary>The ids of all, those first who have come about as far.</summary>
    public IEnumerable<string> ByLevel(int level) =>
        byId.OrderBy(neighbour => Math.Abs(neighbour.Value.Level - level)).Select(neighbour => neighbour.Key);

    [ServerStart]
    public void MoveIn(Turn turn)
    {
        foreach (var (id, neighbour) in byId)
            MoveIn(new(turn.Documents, id, turn.Now), neighbour.Name, neighbour.Level, neighbour.Theme);
    }

    /// <summary>Whoever lives there already only gets what neighbours have had since.</summary>
    public void MoveIn(Player player, string name, int level, string theme)
    {
        parks.LayOut(player, level, theme);
        if (player.Find<Account>() is null)
        {
            accounts.Open(player.Documents, player.Now, player.Id, name);
            LookBack(player, name, level, theme);
        }
        else Count(player, name, level, DeedsAt(level).Where(deed => !player.Read<PlayerStatistics>().Counters.ContainsKey(deed.Statistic)));
        if (player.Find<ZooRank>() is null) honours.Grant(player, level);
    }

    /// <summary>Whether a park has been laid out for him here.</summary>
    public bool IsSettled(Player player) => player.Find<NeighbourParks.Design>() is not null;

    /// <summary>Gives somebody who has an account the park and the past of a neighbour.</summary>
    public void Settle(Player player, string name, int level, string theme, string layout)
    {
        parks.LayOut(player, level, theme, layout);
        LookBack(player, name, level, theme);
        honours.Grant(player, level);
    }

    /// <summary>What he has become and done by now.</summary>
    private void LookBack(Player player, string name, int level, string theme)
    {
        wardrobe.DressUp(player, byId.GetValueOrDefault(player.Id)?.Gender);
        player.Get<Experience>().Level = level;
        player.Get<PlayerSettings>().Values["avatar_id"] = parks.PortraitFor(theme);
        Count(player, name, level, DeedsAt(level));
    }

    /// <summary>What is counted for each species has a star in its place, and is done with those that he knows.</summary>
    private IEnumerable<Deed> DeedsAt(int level) => deeds.SelectMany(deed => !deed.Statistic.Contains('*') ? [deed]
        : species.Where(known => known.Level <= level).Select(known => deed with { Statistic = deed.Statistic.Replace("*", known.Id) }));

    private static void Count(Player player, string name, int level, IEnumerable<Deed> deeds)
    {
        foreach (var (statistic, amount) in deeds)
            player.Get<PlayerStatistics>()[statistic] = Math.Round(amount * Math.Pow(level / 10.0, 2) * Zeal(name, statistic));
    }

    /// <summary>Nobody likes everything equally: from half to one and a half.</summary>
    private static double Zeal(string name, string statistic) =>
        0.5 + Convert.ToInt32(ObjectId.Of($"{name} {statistic}")[..4], 16) / 65536.0;

    private sealed record Deed(string Statistic, double Amount);
}
