using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>
/// Lays out the neighbours' parks. There are a few plans, and the table "neighbour_parks" says for each taste which one it is and what
/// grows, stands and lives in it.
/// </summary>
internal sealed class NeighbourParks(
    Tables tables, StartParks parks, ParkTemplates templates, AnimalKind animals, EnclosureKind enclosures, NpcKind guests,
    ServerOptions options) : IFeature
{
    private const int MostInOneHome = 4;

    private readonly Dictionary<string, Dictionary<string, string>> tastes = ReadTastes(tables);

    public IReadOnlyCollection<string> Themes => tastes.Keys;

    /// <summary>The picture of the animal that somebody with this taste likes best.</summary>
    public string PortraitFor(string theme) => $"icon_product_{tastes[theme]["favourites"].Split(' ')[0]}";

    public void LayOut(Player player, int level, string theme)
    {
        var taste = tastes[theme];
        var plan = new ParkPlan(Path.Combine(options.ContentFolder, "parks", "neighbours", $"{taste["layout"]}.txt"), taste);
        var park = parks.Create(player, ParkTemplates.Main, plan);
        var land = templates.ExtensionsOf(ParkTemplates.Main).ToLookup(extension => extension.Level <= level, extension => extension.Id);
        (park.State.UnlockedExtensions, park.State.AvailableExtensions) = ([.. land[true]], [.. land[false]]);

        if (taste["guest"] is not "" and var guest) guests.Place(player, park, guest, 0, 0, 0);
        var favourites = taste["favourites"].Split(' ');
        foreach (var homes in park.Enclosures.GroupBy(home => enclosures[home.TemplateId].Type))
        {
            var species = animals.Templates.Where(species => species.EnclosureType == homes.Key)
                .Where(species => species.Level <= level || favourites.Contains(species.Id))
                .OrderByDescending(species => favourites.Contains(species.Id)).ToList();
            foreach (var (index, home) in homes.Index()) MoveIn(player, park, home, species[index % species.Count]);
        }
    }

    /// <summary>They are hungry, since they wait for a visitor who helps.</summary>
    private void MoveIn(Player player, Park park, Enclosure home, SpeciesRow species)
    {
        var (width, height) = enclosures[home.TemplateId].Size;
        for (var i = 0; i < Math.Clamp(home.Space / species.NeededSpace, 1, MostInOneHome); i++)
        {
            var (x, y) = (home.CellX + width * (1 + i % 2) / 3, home.CellY + height * (1 + i / 2) / 3);
            var animal = animals.Place(player, park, species.Id, x, y, 90 * i);
            (animal.EnclosureInstanceId, animal.Gender) = (home.Id, i % 2 == 0 ? Gender.Female : Gender.Male);
        }
        (home.FoodTime, home.CareTime, home.PlayTime, home.ConnectedToEntrance) = (player.Now, player.Now, player.Now, true);
    }

    private static Dictionary<string, Dictionary<string, string>> ReadTastes(Tables tables)
    {
        var (columns, rows) = tables.Cells("neighbour_parks");
        return rows.ToDictionary(row => row[0], row => columns.Zip(row).ToDictionary(cell => cell.First, cell => cell.Second));
    }
}
