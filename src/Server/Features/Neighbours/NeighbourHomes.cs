using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>Furnishes the enclosures of players whom the server has made up, and lets families of animals move in.</summary>
internal sealed class NeighbourHomes(
    Tables tables, AnimalKind animals, EnclosureKind enclosures, EnclosureObjectKind objects, EnclosureDecoKind decos) : IFeature
{
    private const int MostInOneHome = 6;

    private readonly ILookup<string, EnclosureObjectRow> furniture =
        tables.Read<EnclosureObjectRow>("objects").ToLookup(thing => thing.EnclosureType);

    /// <summary>The largest enclosures are for the animals that need most room. His favourites are there in any case.</summary>
    public void MoveIn(Player player, Park park, int level, IReadOnlyCollection<string> favourites)
    {
        foreach (var homes in park.Enclosures.GroupBy(home => enclosures[home.TemplateId].Type))
        {
            var species = animals.Templates.Where(species => species.EnclosureType == homes.Key)
                .Where(species => species.Level <= level || favourites.Contains(species.Id))
                .OrderByDescending(species => favourites.Contains(species.Id)).ThenByDescending(species => species.Level)
                .Take(homes.Count()).OrderByDescending(species => species.NeededSpace).ToList();
            foreach (var (index, home) in homes.OrderByDescending(home => home.Space).Index())
            {
                if (species.Count > 0) MoveIn(player, park, home, species[index % species.Count]);
                Furnish(player, park, home);
            }
        }
    }

    /// <summary>They are hungry, since they wait for a visitor who helps.</summary>
    private void MoveIn(Player player, Park park, Enclosure home, SpeciesRow species)
    {
        var (width, height) = enclosures[home.TemplateId].Size;
        for (var i = 0; i < Math.Clamp(home.Space / species.NeededSpace, 1, MostInOneHome); i++)
        {
            var (x, y) = (home.CellX + width * (1 + i % 3) / 4, home.CellY + height * (1 + i / 3) / 3);
            var animal = animals.Place(player, park, species.Id, x, y, 90 * i);
            (animal.EnclosureInstanceId, animal.Gender) = (home.Id, i % 2 == 0 ? Gender.Female : Gender.Male);
            // Two parents have young ones that never seem to grow.
            if (i > 2) animal.AdultTime = player.Now.AddYears(10);
        }
        (home.FoodTime, home.CareTime, home.PlayTime, home.ConnectedToEntrance) = (player.Now, player.Now, player.Now, true);
    }

    /// <summary>One of each kind of objects along the fence as far as there is room, and something green between them.</summary>
    private void Furnish(Player player, Park park, Enclosure home)
    {
        var (template, room, decoRoom) = (enclosures[home.TemplateId], home.ObjectSpace, home.DecoSpace);
        var (width, height) = template.Size;
        // From the back to the front, where they hide nobody.
        var corners = new Queue<(int X, int Y)>([(1, height - 3), (width - 3, height - 3), (width - 3, 1), (1, 1)]);
        var gaps = new Queue<(int X, int Y)>([(width / 2, height - 2), (width / 2 - 1, 1), (1, height / 2), (width - 2, height / 2)]);
        foreach (var thing in furniture[template.Type].OrderBy(thing => thing.Type != "lair"))
        {
            var places = thing.IsDecoration ? gaps : corners;
            if (thing.NeededSpace > (thing.IsDecoration ? decoRoom : room) || !places.TryDequeue(out var place)) continue;
            var (x, y) = (home.CellX + place.X, home.CellY + place.Y);
            if (thing.IsDecoration)
            {
                decoRoom -= thing.NeededSpace;
                decos.Place(player, park, thing.Id, x, y, 0).EnclosureInstanceId = home.Id;
            }
            else
            {
                room -= thing.NeededSpace;
                objects.Place(player, park, thing.Id, x, y, 0).EnclosureInstanceId = home.Id;
            }
        }
    }
}
