/*
 * Checks the drawn park plans in the content folder against the tables, without starting a server.
 * Static fields load the tables once, and the theory data built from them gives one case for each
 * park, nursery park or neighbour. Start parks and neighbours' parks both go through Check, which
 * differs only in the land that counts as owned. The nursery test instead works cell by cell to
 * find free ground beside a path.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Server.Parks;

public sealed class ParkPlanTests
{
    /// <summary>
    /// Static initialisers run from top to bottom, and the later ones read the earlier: Tables
    /// needs Options, and Nurseries needs Nursery. Moved out of order, they would find null.
    /// </summary>
    private static readonly ServerOptions Options = new() { DataFolder = "" };
    private static readonly Tables Tables = new(Options);
    private static readonly IObjectTemplate[] Things =
    [
        .. Tables.Read<BuildingRow>("buildings"), .. Tables.Read<DecorationRow>("decorations"), .. Tables.Read<EnclosureRow>("enclosures"),
        .. Tables.Read<DebrisRow>("debris"),
    ];

    /// <summary>
    /// Reads the buildings table a second time through a smaller record, for the sake of the Parks
    /// column.
    /// </summary>
    private static readonly House Nursery = Tables.Read<House>("buildings").Single(house => house.Id == "building_breeding");

    public static TheoryData<string> Parks { get; } = [.. Tables.Read<ParkRow>("parks").Select(park => park.Id)];

    /// <summary>
    /// The column is searched as text for the park type's name in lower case.
    /// </summary>
    public static TheoryData<string> Nurseries { get; } =
        [.. Tables.Read<ParkRow>("parks").Where(park => Nursery.Parks.Contains($"{park.Type}".ToLowerInvariant())).Select(park => park.Id)];

    /// <summary>
    /// Column 2 of a neighbour names a taste, and one taste may have several layouts, so a
    /// neighbour gives a case for each of them. The number is the neighbour's level.
    /// </summary>
    public static TheoryData<string, string, int> Neighbours { get; } =
    [
        .. from neighbour in Tables.Cells("neighbours").Rows
           join taste in Tables.Cells("neighbour_parks").Rows on neighbour[2] equals taste[0]
           select (taste[0], taste[1], int.Parse(neighbour[1])),
    ];

    [Theory, MemberData(nameof(Parks))]
    public void A_start_park_can_be_walked_and_stands_on_its_own_land(string park) =>
        Check(new ParkPlan(FileOf(park)), park, extension => extension.InitiallyUnlocked);

    /// <summary>Tasks ask for young ones in parks that the player has just come to.</summary>
    [Theory, MemberData(nameof(Nurseries))]
    public void There_is_room_for_a_nursery_beside_a_path(string park)
    {
        var plan = new ParkPlan(FileOf(park)).Read(name => SizeOf(name)).ToList();
        // What has no size is painted terrain, one entry per cell, and is grouped by its kind.
        var painted = plan.Where(thing => SizeOf(thing.Template) is null).ToLookup(cell => cell.Template, cell => (cell.X, cell.Y));
        var land = Tables.Read<ExtensionRow>("extensions").Where(row => row.Park == park && row.InitiallyUnlocked)
            .SelectMany(piece => Cells(piece.CellX, piece.CellY, piece.Width, piece.Height)).Except(painted["terrain_water"]).ToHashSet();
        // In a park with ocean sand only the sand can be built on, so the other land is dropped.
        if (painted.Contains("terrain_ocean_sand")) land.IntersectWith(painted["terrain_ocean_sand"]);
        foreach (var (name, x, y, rotation) in plan)
            if (SizeOf(name) is var (width, height))
                land.ExceptWith(rotation % 180 == 0 ? Cells(x, y, width, height) : Cells(x, y, height, width));

        var paths = plan.Where(thing => thing.Template.StartsWith("ground_")).ToList();
        // Tries each free cell as the lower left corner of an unturned nursery. The whole
        // rectangle must be free, and a path must share part of an edge with it.
        Assert.Contains(land, corner => Cells(corner.Item1, corner.Item2, Nursery.Width, Nursery.Height).All(land.Contains)
            && paths.Exists(tile => Touch(tile.X, tile.Y, 4, 4, corner.Item1, corner.Item2, Nursery.Width, Nursery.Height)));

        static (int Width, int Height)? SizeOf(string name) =>
            name.StartsWith("ground_") ? (4, 4) : Things.SingleOrDefault(thing => thing.Id == name)?.Size;

        static IEnumerable<(int, int)> Cells(int left, int bottom, int width, int height) =>
            from x in Enumerable.Range(left, width)
            from y in Enumerable.Range(bottom, height)
            select (x, y);
    }

    [Theory, MemberData(nameof(Neighbours))]
    public void So_does_the_park_of_a_neighbour(string taste, string layout, int level)
    {
        var (columns, rows) = Tables.Cells("neighbour_parks");
        // Pairs the headings with the cells of the taste's row, so that the plan can look up by
        // name what this neighbour prefers.
        var choice = columns.Zip(rows.Single(row => row[0] == taste)).ToDictionary(cell => cell.First, cell => cell.Second);
        Check(new ParkPlan(FileOf($"neighbours/{layout}"), choice), ParkTemplates.Main, extension => extension.Level <= level);
    }

    private static string FileOf(string plan) => Path.Combine(Options.ContentFolder, "parks", $"{plan}.txt");

    private static void Check(ParkPlan drawn, string park, Func<ExtensionRow, bool> isOwn)
    {
        // The size of a path tile depends on the type of the park.
        var tile = Tables.Read<ParkRow>("parks").Single(row => row.Id == park).Type.NavRectSize();
        var plan = drawn.Read(name =>
            name.StartsWith("ground_") ? (tile, tile) : Things.SingleOrDefault(thing => thing.Id == name)?.Size).ToList();
        var land = Tables.Read<ExtensionRow>("extensions").Where(row => row.Park == park && isOwn(row)).ToList();
        var tiles = plan.Where(thing => thing.Template.StartsWith("ground_")).Select(thing => (thing.X, thing.Y)).ToHashSet();

        // The forecourt lies right before the ticket office, whatever the size of the tiles.
        var office = plan.Single(thing => thing.Template == "building_ticket_office");
        // The tile right below the office is the one exception to the grid.
        Assert.All(tiles.Where(place => place != (office.X, office.Y - tile)), place => Assert.Equal((0, 0), (place.X % tile, place.Y % tile)));
        var walked = new HashSet<(int, int)>();
        Walk((0, 0));
        // The walk starts at (0, 0), so a plan without a tile there fails, as does one with a path
        // cut off from the rest.
        Assert.Equal(tiles.Count, walked.Count);

        foreach (var (name, x, y, rotation) in plan)
        {
            if (Things.SingleOrDefault(thing => thing.Id == name) is not { } thing) continue;
            // Width and height change places at 90 and 270 degrees.
            var (width, height) = rotation % 180 == 0 ? thing.Size : (thing.Size.Height, thing.Size.Width);
            // All land of the hospital is meadow, so its staff house stands at the gate too.
            if (name != "building_ticket_office" && (park, name) != ("park_zaz_rehab", "building_employees"))
                Assert.All([(x, y), (x + width - 1, y + height - 1)], corner => Assert.Contains(land, piece =>
                    corner.Item1 >= piece.CellX && corner.Item1 < piece.CellX + piece.Width &&
                    corner.Item2 >= piece.CellY && corner.Item2 < piece.CellY + piece.Height));
            // Decorations, debris and enclosures of the hospital's type may stand away from paths.
            if (thing is BuildingRow or EnclosureRow { Type: not "rehab" })
                Assert.Contains(tiles, place => Touch(place.X, place.Y, tile, tile, x, y, width, height));
        }
        Assert.Contains(plan, thing => thing.Template.StartsWith("enclosure_"));

        void Walk((int X, int Y) from)
        {
            // Adding fails for a tile already visited, which ends the recursion on paths that run
            // in a circle.
            if (!tiles.Contains(from) || !walked.Add(from)) return;
            foreach (var next in tiles.Where(next => Touch(from.X, from.Y, tile, tile, next.X, next.Y, tile, tile))) Walk(next);
        }
    }

    /// <summary>
    /// True when two rectangles share part of an edge. Meeting at a corner is not enough: tiles of
    /// 4 at (0, 0) and (4, 0) touch, those at (0, 0) and (4, 4) do not, because the other
    /// comparisons are strict.
    /// </summary>
    private static bool Touch(int x, int y, int width, int height, int otherX, int otherY, int otherWidth, int otherHeight) =>
        (x == otherX + otherWidth || otherX == x + width) && y < otherY + otherHeight && otherY < y + height ||
        (y == otherY + otherHeight || otherY == y + height) && x < otherX + otherWidth && otherX < x + width;

    private sealed record House(string Id, int Width, int Height, string Parks);
}
