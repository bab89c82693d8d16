/*
 * Works out a park's popularity from what is in it and turns that into a number of visitors by the
 * steps of the popularity table. Of is the way in for the visitors and calls PopularityOf for the
 * sum. Nothing is stored: each call counts the park afresh.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Popularity;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures.Decorations;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Popularity;

/// <summary>How many visitors a park draws.</summary>
internal sealed class VisitorCapacity(
    Tables tables, GameConstants constants, AnimalKind animals, DecorationKind decorations, EnclosureDecoKind enclosureDecos,
    NpcKind guests) : IFeature
{
    /// <summary>
    /// The client is sent these same steps, so both sides count from one table.
    /// </summary>
    private readonly IReadOnlyList<PopularityRow> levels = tables.Read<PopularityRow>("popularity");

    [Templates("park")]
    public IEnumerable<object> GetPopularityTemplates() => levels;

    /// <summary>The server counts the visitors itself.</summary>
    [Command]
    public void VisitorsChanged() { }

    /// <summary>
    /// A rehab park draws nobody, whatever stands in it, and its popularity isn't even summed.
    /// </summary>
    public int Of(Park park) => park.State.Type == ParkType.Rehab ? 0 : Attraction.Visitors(levels, PopularityOf(park));

    /// <summary>
    /// Guests that aren't found, or aren't an NpcRow, count 0, and animals without a known template
    /// are filtered out before the indexer is asked for them. Decorations have no such filter and
    /// go straight to their indexers. Each part is widened to long before it is added, so that
    /// large parks don't overflow an int.
    /// </summary>
    public long PopularityOf(Park park) =>
        park.Decorations.Sum(decoration => (long)decorations[decoration.TemplateId].Popularity) +
        park.EnclosureDecos.Sum(deco => (long)enclosureDecos[deco.TemplateId].Popularity) +
        park.Guests.Sum(guest => (long?)(guests.Find(guest.NpcId) as NpcRow)?.Popularity ?? 0) +
        park.Animals.Where(animal => animals.Find(animal.TemplateId) is not null).Sum(animal => (long)Attraction.OfAnimal(
            animals[animal.TemplateId].Popularity, animal.Level, animal.AdultTime is not null, animal.IsHealed,
            (float)constants["animal_level_popularity_factor"], (float)constants["animal_baby_popularity_factor"],
            (float)constants["rehab_popularity_factor"]));

    private sealed record PopularityRow(int Visitors, int NeededPopularity) : IPopularityStep;
}
