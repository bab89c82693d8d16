/*
 * Simulates players who build at random and reports the tasks of the story for which they run out
 * of space. UntidyPlayer picks the tasks and turns their conditions into wares, Home keeps track
 * of which animals fit where, and Plot knows the free cells of one park. WhatIsMissing and Place
 * work in turns: the sequences are lazy, and each next ware depends on what Place has recorded
 * since the last one. Turning them into lists before placing would break this.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Terrain;

namespace Halvorn.Tests.Server.Tasks;

/// <summary>Whoever has done what the story asked for has room for what it asks next, on his land or on some that he can buy by then.</summary>
public sealed class RoomTests
{
    /// <summary>
    /// The number of zoos that are played. Each draws from a Random with its own fixed seed, 1 to
    /// 20, so a zoo that fails can be played again.
    /// </summary>
    private const int Ways = 20;

    private static readonly ServerOptions Options = new() { DataFolder = "" };
    private static readonly Tables Tables = new(Options);

    private static readonly IReadOnlyList<TaskRow> Story =
        [.. Tables.Read<TaskRow>("tasks").Where(static task => task.Type is TaskType.Task or TaskType.ZazLevel)];

    private static readonly IReadOnlyList<Species> Animals = Tables.Read<Species>("species");
    private static readonly IReadOnlyList<Enclosure> Enclosures = Tables.Read<Enclosure>("enclosures");
    private static readonly IReadOnlyList<Building> Buildings = Tables.Read<Building>("buildings");
    private static readonly IReadOnlyList<Decoration> Decorations = Tables.Read<Decoration>("decorations");
    private static readonly IReadOnlyList<Ware> Debris = Tables.Read<Ware>("debris");
    private static readonly Ware Gravel = new("ground_gravel", 4, 4);

    [Fact]
    public void However_untidily_one_builds_there_is_a_place_for_what_comes_next()
    {
        // Distinct counts a fault once per zoo, however often it occurs there, so the message can
        // say in how many of the zoos it happened.
        var faults = Enumerable.Range(1, Ways).SelectMany(static way => new UntidyPlayer(new(way)).Play().Distinct()).CountBy(static fault => fault)
            .Select(static fault => $"{fault.Key} in {fault.Value} of {Ways} zoos.").ToList();
        Assert.True(faults is [], string.Join('\n', faults));
    }

    /// <summary>
    /// He does the tasks in any order in which he may get them, and puts everything just anywhere. He moves nothing, and clears and buys land
    /// only if he must.
    /// </summary>
    private sealed class UntidyPlayer(Random dice)
    {
        /// <summary>
        /// Holds the parks that he has entered, by template id. An enclosure can only be built if
        /// its park is among them.
        /// </summary>
        private readonly Dictionary<string, Plot> parks = [];
        /// <summary>
        /// Lists what he has set out to build, including wares that found no place. One fault
        /// therefore doesn't make a later count ask for the same ware again.
        /// </summary>
        private readonly List<Ware> built = [];
        private readonly List<Home> homes = [];
        private int level;
        /// <summary>
        /// Stays true once a task has unlocked parkextensions; before that he can't buy land.
        /// </summary>
        private bool findsLand;

        /// <summary>
        /// Is evaluated anew on each use, so it follows the homes as they fill up.
        /// </summary>
        private IEnumerable<Species> Housed => homes.SelectMany(static home => home.Lodgers.Keys).Distinct();

        /// <returns>What finds no place.</returns>
        public IEnumerable<string> Play()
        {
            Enter(ParkTemplates.Main);
            for (var left = Story.ToList(); left is not [];)
            {
                // A task is open when none of its predecessors is still left. Predecessors that
                // are not part of Story therefore don't hold it back.
                var open = left.Where(task => !left.Exists(other => task.After.Contains(other.Id))).ToList();
                // Rises only when no open task is within reach. At level 3 with open tasks for
                // levels 5 and 7 he goes to 5. Should tasks wait for each other in a circle, open
                // would be empty and Min would throw.
                level = Math.Max(level, open.Min(static task => task.Level));
                var task = Any(open.Where(task => task.Level <= level));
                left.Remove(task);
                // What a task unlocks on acceptance counts for its own conditions, so this has to
                // come before the building.
                foreach (var action in task.AcceptActions)
                    if (action.Type == "UnlockParkAction") Enter(action.Text("template_id")!);
                    else findsLand |= action.Text("feature") == "parkextensions";
                // A fault does not end the game; he carries on and may report more.
                foreach (var ware in task.Conditions.SelectMany(WhatIsMissing))
                    if (!Place(ware)) yield return $"{task.Id} leaves no place for {ware.Id}";
            }
        }

        /// <summary>One after the other: whether something is still missing depends on what has been built by then.</summary>
        private IEnumerable<Ware> WhatIsMissing(Entry condition)
        {
            var (id, type) = (condition.Text("object_id") ?? condition.Text("animal_id"), condition.Text("sub_type"));
            var target = condition.Whole("target", 1);
            // TakeWhile checks the count again before it lets the next ware through. With a target
            // of 3 stores and one built, it passes on two more. Conditions that are not listed
            // need no room and give nothing.
            return condition.Type switch
            {
                "GroundBuiltCondition" => Enumerable.Repeat(Gravel, target),
                "EnclosureBuiltCondition" => [Enclosures.First(home => home.Type == type)],
                "AnimalInParkCondition" when Animals.FirstOrDefault(species => species.Id == id) is { } species => House(species, target),
                "AnimalVarietyInParkCondition" => Animals.Where(species => species.Level <= level && HomesFor(species).Any()).Except(Housed)
                    .TakeWhile(_ => Housed.Count() < target).SelectMany(species => House(species, 1)),
                "BuildingBuiltCondition" => [Buildings.First(house => house.BuildingType == type)],
                "StoreVarietyInParkCondition" => Buildings.Where(house => house.BuildingType == "store" && !built.Contains(house))
                    .TakeWhile(_ => built.OfType<Building>().Distinct().Count(static house => house.BuildingType == "store") < target),
                "ItemBuiltCondition" or "ItemInParkCondition" => Buildings.Concat<Ware>(Decorations).Where(ware => ware.Id == id),
                "DecorationBuiltCondition" => Plants(plant => plant.Subtype == type).Take(target),
                "DecorationVarietyInParkCondition" => Plants(plant => !built.Contains(plant))
                    .TakeWhile(_ => built.OfType<Decoration>().Distinct().Count() < target),
                "DecorationPopularityInParkCondition" => Plants(static _ => true)
                    .TakeWhile(_ => built.OfType<Decoration>().Sum(static plant => plant.Popularity) < target),
                _ => [],
            };
        }

        /// <summary>
        /// Never ends by itself, so callers have to limit it with Take or TakeWhile. At least one
        /// plant must suit at each draw, because picking from an empty choice throws.
        /// </summary>
        private IEnumerable<Decoration> Plants(Func<Decoration, bool> suits)
        {
            while (true) yield return Any(Decorations.Where(plant => plant.Level <= level && plant.Event is null && suits(plant)));
        }

        /// <summary>Takes them in where there is room, or else builds the smallest home in which there is.</summary>
        private IEnumerable<Ware> House(Species species, int number)
        {
            // Place has to handle the home before the sequence goes on, since it adds the new home
            // to the end of homes, where the line after this looks for it. The first home in table
            // order with enough space is chosen, so it is the smallest only as long as the table
            // is sorted that way. If none is big enough, the last one is used. The number is the
            // total for the species in that home and replaces an earlier one.
            if (homes.Find(home => home.Takes(species, number)) is null)
                yield return HomesFor(species).FirstOrDefault(home => home.Space >= species.NeededSpace * number) ?? HomesFor(species).Last();
            (homes.Find(home => home.Takes(species, number)) ?? homes[^1]).Lodgers[species] = number;
        }

        /// <summary>
        /// Keeps the order of the table and leaves out homes whose park he has not entered yet.
        /// </summary>
        private IEnumerable<Enclosure> HomesFor(Species species) =>
            Enclosures.Where(home => home.Type == species.EnclosureType && home.Level <= level && parks.ContainsKey(home.BuffedPark));

        private bool Place(Ware ware)
        {
            built.Add(ware);
            if (ware is Enclosure home) homes.Add(new(home));
            // Some buildings open a further park, which he enters at once, so that its enclosures
            // can be chosen from then on.
            foreach (var inside in Tables.Read<ParkRow>("parks").Where(park => park.OpenedBy == ware.Id)) Enter(inside.Id);
            // An enclosure goes into the park it is meant for, which must have been entered or the
            // lookup throws. Other wares go into the main park.
            var plot = parks[(ware as Enclosure)?.BuffedPark ?? ParkTemplates.Main];
            // Tries the free cells first, then clears debris, and buys land only when there is
            // none to clear. The loop ends because clearing leaves no debris behind and each
            // purchase uses up a piece of land.
            while (!plot.TryPlace(ware, dice))
                if (!plot.TryClear() && !(findsLand && plot.TryBuyLand(level, dice))) return false;
            return true;
        }

        private void Enter(string park)
        {
            // A second visit changes nothing. On the first, the enclosure that already stands in
            // the park becomes one of his homes.
            if (parks.TryAdd(park, new(park))) homes.Add(new(parks[park].FirstHome));
        }

        private T Any<T>(IEnumerable<T> choice) => dice.GetItems(choice.ToArray(), 1)[0];
    }

    private sealed class Home(Enclosure kind)
    {
        public Dictionary<Species, int> Lodgers { get; } = [];

        /// <summary>
        /// Different species may live together only where SharedInPark is not empty. The species'
        /// own earlier number is left out of the sum because the new one replaces it. With space 10
        /// and three others that need 2 each, two more that need 2 still fit: 6 + 4 = 10.
        /// </summary>
        public bool Takes(Species species, int number) => kind.Type == species.EnclosureType
            && (Lodgers.Keys.All(other => other == species) || kind.SharedInPark is not [])
            && Lodgers.Where(other => other.Key != species).Sum(static other => other.Key.NeededSpace * other.Value)
                + species.NeededSpace * number <= kind.Space;
    }

    /// <summary>What is free in one of his parks.</summary>
    private sealed class Plot
    {
        private static readonly HashSet<string> Waters =
            [.. Tables.Read<TerrainRow>("terrain").Where(static terrain => terrain.IsWater).Select(static terrain => terrain.Id)];

        /// <summary>
        /// A cell in free can be built on. Ponds are kept apart so that land bought later doesn't
        /// offer them, and debris holds the cells under piles on bought land, which become free
        /// only through TryClear.
        /// </summary>
        private readonly HashSet<(int X, int Y)> free = [], ponds = [], debris = [];
        private readonly List<ExtensionRow> forSale;

        public Plot(string park)
        {
            var land = Tables.Read<ExtensionRow>("extensions").Where(land => land.Park == park).ToLookup(static land => land.InitiallyUnlocked);
            forSale = [.. land[false]];
            // Has to be set before the plan is read, because SizeOf uses it as the size of ground
            // tiles.
            var tile = Tables.Read<ParkRow>("parks").Single(row => row.Id == park).Type.NavRectSize();
            var things = new ParkPlan(Path.Combine(Options.ContentFolder, "parks", $"{park}.txt")).Read(SizeOf).ToList();
            // The plan must contain exactly one kind of enclosure, or Single throws.
            FirstHome = Enclosures.Single(home => things.Exists(thing => thing.Template == home.Id));
            // Must come before the land is added, since Add leaves out the ponds known by then.
            ponds.UnionWith(things.Where(static cell => Waters.Contains(cell.Template)).Select(static cell => (cell.X, cell.Y)));
            foreach (var piece in land[true]) Add(piece);
            // Takes away what the plan has already put on the land, so this follows the adding. A
            // quarter turn swaps the sides: a thing of 4 by 2 covers 2 by 4. Things of unknown
            // size block nothing, and debris from the plan is not recorded as clearable.
            foreach (var (id, x, y, rotation) in things)
                if (SizeOf(id) is var (width, height))
                    free.ExceptWith(rotation % 180 == 0 ? Cells(x, y, width, height) : Cells(x, y, height, width));

            (int Width, int Height)? SizeOf(string id) => id.StartsWith("ground_", StringComparison.Ordinal) ? (tile, tile)
                : Enclosures.Concat<Ware>(Buildings).Concat(Decorations).Concat(Debris).FirstOrDefault(ware => ware.Id == id) is { } ware
                    ? (ware.Width, ware.Height) : null;
        }

        /// <summary>The enclosure that waits there.</summary>
        public Enclosure FirstHome { get; }

        public bool TryPlace(Ware ware, Random dice) => Occupy(ware, free, dice) is not [];

        /// <returns>Whether any debris was left.</returns>
        public bool TryClear()
        {
            // Clears all piles at once. The result tells Place whether another try is worthwhile.
            free.UnionWith(debris);
            var any = debris.Count > 0;
            debris.Clear();
            return any;
        }

        /// <summary>The first piece that is for sale.</summary>
        public bool TryBuyLand(int level, Random dice)
        {
            // Takes the first piece in table order that his level allows, not the cheapest or the
            // nearest. Removing it keeps it from being bought twice.
            if (forSale.Find(land => land.Level <= level) is not { } land) return false;
            forSale.Remove(land);
            Add(land);
            // The land is already free at this point, as Occupy needs it to be. Piles keep one
            // cell away from the edge: on land 10 wide starting at 0, a pile 2 wide gets corners 1
            // to 7 and so covers cell 8 at most. A pile that finds no room is left out.
            foreach (var pile in land.Debris.SelectMany(static sort => Enumerable.Repeat(Debris.Single(pile => pile.Id == sort.Key), sort.Value)))
                debris.UnionWith(
                    Occupy(pile, Cells(land.CellX + 1, land.CellY + 1, land.Width - pile.Width - 1, land.Height - pile.Height - 1), dice));
            return true;
        }

        /// <returns>The cells that it has taken; none if there is no room.</returns>
        private (int X, int Y)[] Occupy(Ware ware, IEnumerable<(int X, int Y)> corners, Random dice)
        {
            // Paths lie in a grid.
            var choice = corners.Where(corner => ware != Gravel || (corner.X % Gravel.Width, corner.Y % Gravel.Height) == (0, 0)).ToArray();
            // The choice is an array of its own, so shuffling it and then changing free doesn't
            // disturb the set that the corners may have come from.
            dice.Shuffle(choice);
            // Takes the first corner in the shuffled order from which the whole rectangle is free.
            // If there is none, nothing is taken and the empty result means no room.
            var cells = choice.Select(corner => Cells(corner.X, corner.Y, ware.Width, ware.Height)).FirstOrDefault(cells => cells.All(free.Contains));
            (int X, int Y)[] taken = [.. cells ?? []];
            free.ExceptWith(taken);
            return taken;
        }

        private void Add(ExtensionRow land) => free.UnionWith(Cells(land.CellX, land.CellY, land.Width, land.Height).Except(ponds));

        /// <summary>
        /// Lists a rectangle from its lower left corner, with the far edges excluded: 2, 3, 2, 1
        /// gives (2, 3) and (3, 3). A negative size makes Range throw.
        /// </summary>
        private static IEnumerable<(int X, int Y)> Cells(int left, int bottom, int width, int height) =>
            from x in Enumerable.Range(left, width)
            from y in Enumerable.Range(bottom, height)
            select (x, y);
    }

    private sealed record Species(string Id, int Level, string EnclosureType, int NeededSpace);
    /// <summary>
    /// Being a record, it is compared by its values, which built.Contains and the check for gravel
    /// rely on.
    /// </summary>
    private record Ware(string Id, int Width, int Height);
    private sealed record Enclosure(
        string Id, string Type, int Level, int Space, IReadOnlyList<ParkType> SharedInPark, string BuffedPark, int Width, int Height)
        : Ware(Id, Width, Height);
    private sealed record Building(string Id, string BuildingType, int Width, int Height) : Ware(Id, Width, Height);
    /// <summary>
    /// Plants leaves out decorations with an Event, so he never counts on them for a condition
    /// about plants.
    /// </summary>
    private sealed record Decoration(string Id, string Subtype, int Level, int Popularity, int Width, int Height, string? Event = null)
        : Ware(Id, Width, Height);
}
