using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>
/// Lays out the neighbours' parks. There are a few plans, and the table "neighbour_parks" says for each taste which one it is and what
/// grows, stands and lives in it.
/// </summary>
internal sealed class NeighbourParks(
    Tables tables, StartParks parks, ParkTemplates templates, NeighbourHomes homes, NpcKind guests, ServerOptions options) : IFeature
{
    private readonly Dictionary<string, Dictionary<string, string>> tastes = ReadTastes(tables);

    public IReadOnlyCollection<string> Themes => tastes.Keys;

    /// <summary>The picture of the animal that somebody with this taste likes best.</summary>
    public string PortraitFor(string theme) => $"icon_product_{tastes[theme]["favourites"].Split(' ')[0]}";

    /// <summary>Does nothing if the park is there already. One that was laid out from an older plan makes room for the new one.</summary>
    /// <param name="layout">Another plan than that of the taste.</param>
    public void LayOut(Player player, int level, string theme, string? layout = null)
    {
        var taste = tastes[theme];
        var plan = Path.Combine(options.ContentFolder, "parks", "neighbours", $"{layout ?? taste["layout"]}.txt");
        var (design, version) = (player.Get<Design>(), ObjectId.Of($"{level} {string.Join(' ', taste.Values)} {File.ReadAllText(plan)}"));
        if (design.Version == version) return;
        design.Version = version;

        player.ParkOf(ParkTemplates.Main)?.Clear();
        var park = parks.Create(player, ParkTemplates.Main, new ParkPlan(plan, taste));
        var land = templates.ExtensionsOf(ParkTemplates.Main).ToLookup(extension => extension.Level <= level, extension => extension.Id);
        (park.State.UnlockedExtensions, park.State.AvailableExtensions) = ([.. land[true]], [.. land[false]]);

        if (taste["guest"] is not "" and var guest) guests.Place(player, park, guest, 0, 0, 0);
        homes.MoveIn(player, park, level, taste["favourites"].Split(' '));
    }

    private static Dictionary<string, Dictionary<string, string>> ReadTastes(Tables tables)
    {
        var (columns, rows) = tables.Cells("neighbour_parks");
        return rows.ToDictionary(row => row[0], row => columns.Zip(row).ToDictionary(cell => cell.First, cell => cell.Second));
    }

    /// <summary>From what a park was laid out.</summary>
    [Document("NeighbourDesign")]
    internal sealed class Design
    {
        public string Version { get; set; } = "";
    }
}
