using Halvorn.Core.Cells;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Brings to the warehouse what is stored as being in an enclosure that the game couldn't show it in.</summary>
internal sealed class Strays(EnclosureContents contents, AnimalKind animals, EnclosureObjectKind objects, EnclosureDecoKind decos) : IFeature
{
    /// <summary>
    /// An animal only needs its enclosure, in which the game finds it a place. All else also has to lie within it, which it may not if
    /// the enclosure has lost its shape.
    /// </summary>
    public void Gather(Player player, Park park)
    {
        var homes = park.Seen<Enclosure>().Where(enclosure => contents.TypeOf(enclosure) is not null)
            .DistinctBy(enclosure => enclosure.Id).ToDictionary(enclosure => enclosure.Id, enclosure => contents.CellsOf(park, enclosure));

        animals.Evict(player, park, animal => !homes.ContainsKey(animal.EnclosureInstanceId ?? ""));
        objects.Evict(player, park, thing => IsOutside(thing, thing.EnclosureInstanceId));
        decos.Evict(player, park, deco => IsOutside(deco, deco.EnclosureInstanceId));

        bool IsOutside(ParkObject thing, string? home) =>
            homes.GetValueOrDefault(home ?? "")?.Contains(Cell.GetCell(thing.CellX, thing.CellY)) != true;
    }
}
