using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Triggers;
using Halvorn.Tests.Play.Breeding;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Story;

/// <summary>The zoo of somebody who is in the middle of the story, for a test to begin with.</summary>
internal static class PreparedZoo
{
    private const string Home = "park_main";

    /// <summary>The street on which he has built, from the western to the eastern end of what he owns. Its tiles are of so many cells.</summary>
    private const int StreetY = 36, Tile = 4;

    /// <summary>Where those with animals inside stand on it.</summary>
    private static readonly Dictionary<string, int> Houses = new()
        { ["building_terrarium"] = 56, ["building_aquarium"] = 68, ["building_noctarium"] = 80 };

    /// <summary>
    /// He has the level of this task, and all before it behind him, with what they have opened. His land is bought and clear, and has a street
    /// with the houses on it that the story goes on with.
    /// </summary>
    /// <param name="prepared">Who.</param>
    /// <param name="task">What he is about to be asked.</param>
    /// <param name="rank">The next task of the mayor, if it isn't one that he could have had for long.</param>
    public static PreparedPlayer InStoryAt(this PreparedPlayer prepared, string task, string? rank = null)
    {
        var all = prepared.Feature<TaskTemplates>();
        var next = all[task];
        var ranks = all.Rows.Where(static row => row.Type == TaskType.ZazLevel);
        var done = all.Rows.TakeWhile(row => row != next)
            .Concat(rank is null ? ranks.Where(row => row.Level < next.Level) : ranks.TakeWhile(row => row.Id != rank)).ToList();
        return prepared.Level(next.Level).Finished([.. done.Select(static row => row.Id)])
            .With(player => prepared.Feature<Rewards>().Grant(player, done.SelectMany(static row => row.AcceptActions.Concat(row.Rewards))
                .Where(static action => action.Type.StartsWith("Unlock", StringComparison.Ordinal) || action.Type == "IncreaseZazLevelAction")))
            .With<StorySeen>(static seen => seen.TutorialFinished = true)
            .With<TriggerHistory>(history => history.Retired.UnionWith(
                from trigger in prepared.Feature<TriggerTemplates>().GetTriggers()
                where trigger.Conditions.Any(condition => done.Exists(row => row.Id == condition.Text("task_template_id")))
                    && !trigger.Id.StartsWith("trigger_quest_", StringComparison.Ordinal)
                select trigger.Id))
            .BuyLand().PaveStreet().BuildHouses(done.SelectMany(static row => row.Conditions).Select(static condition => condition.Text("object_id")))
            .Place(PreparedPairs.Lair, MeadowX + 4, MeadowY + 4).Pair("animal_rabbit", MeadowX, MeadowY)
            .Place("building_store_ice_small", 56, 40).Place("building_store_snack_small", 60, 40).Place("building_store_souvenir_small", 64, 40)
            .Place("building_store_drink_large", 68, 40).Place("building_store_ice_large", 76, 40)
            .Place("building_transport", 8, 40).Place("building_breeding", 8, 28).Place("building_employees", 16, 28);
    }

    /// <summary>All animals that he can have by now live in his parks, except those of the steppe. They have little room.</summary>
    public static PreparedPlayer AllButSteppe(this PreparedPlayer prepared) => prepared
        .Place("enclosure_forest_small", 88, StreetY + Tile).Place("enclosure_mountain_small", 96, StreetY + Tile)
        .Place("enclosure_jungle_small", 104, StreetY + Tile).Place("enclosure_savanna_small", 92, StreetY - 12)
        .Place("enclosure_ice_small", 104, StreetY - 8)
        .With(player =>
        {
            var level = player.Get<Experience>().Level;
            foreach (var park in prepared.Feature<Tables>().Read<ParkRow>("parks").OrderBy(static park => park.Id == Home))
            {
                var species = prepared.Feature<Tables>().Read<Species>("species").Where(species => species.Level <= level
                    && species.EnclosureType != "steppe" && park.EnclosureTypes.Contains(species.EnclosureType)).ToList();
                if (park.Id != Home && (species is [] || species.Exists(static species => species.EnclosureType is "jungle" or "savanna" or "ice"))) continue;
                prepared.In(park.Id);
                foreach (var (id, type, _) in species)
                {
                    var home = player.Park.Enclosures.Find(home => home.TemplateId.StartsWith($"enclosure_{type}", StringComparison.Ordinal)) ?? player.Park.Enclosures[0];
                    prepared.Place(id, home.CellX + 3, home.CellY + 3);
                }
            }
        });

    private static PreparedPlayer BuyLand(this PreparedPlayer prepared) => prepared.Cleared().Watered().With(player =>
    {
        foreach (var land in prepared.Feature<ParkTemplates>().ExtensionsOf(Home).Where(land => land.Level <= player.Get<Experience>().Level))
            prepared.Feature<LandPurchases>().UnlockParkExtension(player, land.Id, grantExtension: true);
        // He has drained the ponds.
        player.Park.State.Terrain = null;
    });

    private static PreparedPlayer PaveStreet(this PreparedPlayer prepared) => prepared.With(player =>
    {
        var land = prepared.Feature<ParkTemplates>().ExtensionsOf(Home).Where(land => land.Covers(land.CellX, StreetY)
            && player.Park.State.UnlockedExtensions.Contains(land.Id)).ToList();
        var paved = player.Park.Grounds.Where(static tile => tile.CellY == StreetY).Select(static tile => tile.CellX).ToHashSet();
        for (var x = land.Min(static land => land.CellX); x < land.Max(static land => land.CellX + land.Width); x += Tile)
            if (paved.Add(x)) prepared.Place("ground_gravel", x, StreetY);
    });

    private static PreparedPlayer BuildHouses(this PreparedPlayer prepared, IEnumerable<string?> asked)
    {
        foreach (var house in asked.OfType<string>().Where(Houses.ContainsKey)) prepared.Place(house, Houses[house], StreetY - 12);
        return prepared;
    }

    private sealed record Species(string Id, string EnclosureType, int Level);
}
