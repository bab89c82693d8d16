using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Sees to it that what belongs into an enclosure is inside its fence, and stays there when the enclosure is moved.</summary>
internal sealed class EnclosureContents(Tables tables, Sites sites) : IFeature
{
    private readonly Dictionary<string, EnclosureRow> enclosures = tables.Read<EnclosureRow>("enclosures").ToDictionary(row => row.Id);
    private readonly Dictionary<string, EnclosureObjectRow> objects =
        tables.Read<EnclosureObjectRow>("objects").ToDictionary(row => row.Id);

    /// <summary>
    /// Refuses unless the enclosure is built and the thing is in it: an animal anywhere, all else clear of the fence and of each other.
    /// Whether the enclosure takes such a thing is up to its kind.
    /// </summary>
    public Enclosure CheckPlace(Park park, ParkObject thing, string enclosureId)
    {
        var enclosure = park.EnclosureWith(enclosureId);
        if (enclosure.CompletionTime is not null) throw new Refusal("The enclosure is still being built.");

        var ground = CellsOf(park, enclosure);
        if (thing is Animal)
            return ground.Contains(Cell.GetCell(thing.CellX, thing.CellY)) ? enclosure : throw new Refusal("That is outside of it.");

        if (!PlacementRule.IsRotation(thing.Rotation)) throw new Refusal("Things are turned by quarters.");
        var cells = sites.CellsOf(park, thing);
        ground.Remove(ground.GetInnerRimCells());
        if (!ground.Contains(cells)) throw new Refusal($"{thing.TemplateId} is not inside the fence.");
        if (park.State.Type == ParkType.Rehab) sites.CheckMeadow(park, enclosure, cells);
        if (Furnishings(park, enclosure.Id).Any(other => other.Id != thing.Id && sites.CellsOf(park, other).Intersects(cells)))
            throw new Refusal($"Something is in the way of {thing.TemplateId}.");
        return enclosure;
    }

    /// <summary>The cells of the park that it covers, with those of its fence.</summary>
    public CellSet CellsOf(Park park, Enclosure enclosure)
    {
        if (park.State.Type != ParkType.Rehab) return sites.CellsOf(park, enclosure);

        var meadow = new CellSet(0, 0, 0, 0);
        foreach (var land in sites.OwnLand(park.State).Where(land => !land.ExcludeEnclosure))
            meadow.Add(land.CellX, land.CellY, land.Width, land.Height);
        return meadow;
    }

    /// <summary>In the Animal Hospital, the enclosure has the room that all of the land brings.</summary>
    public void FitMeadowToLand(Park park)
    {
        if (park.State.Type != ParkType.Rehab) return;

        var land = sites.OwnLand(park.State).ToList();
        foreach (var meadow in park.Enclosures)
        {
            meadow.Space = land.Sum(piece => piece.SpaceIncrease);
            meadow.DecoSpace = land.Sum(piece => piece.DecoSpaceIncrease);
            meadow.ObjectSpace = land.Sum(piece => piece.ObjectSpaceIncrease);
        }
    }

    /// <summary>Moves and turns all that is in an enclosure as that has been.</summary>
    /// <param name="before">The cells that it covered.</param>
    /// <param name="turn">By how many degrees.</param>
    public void Carry(Park park, Enclosure enclosure, CellSet before, int turn)
    {
        var radians = turn * Math.PI / 180;
        var (from, to) = (before.RotatedAround(0, 0, radians).Bounds, sites.CellsOf(park, enclosure).Bounds);
        foreach (var animal in park.Animals.Where(animal => animal.EnclosureInstanceId == enclosure.Id)) Shift(animal, 1, 1);
        foreach (var thing in park.EnclosureObjects.Where(thing => thing.EnclosureInstanceId == enclosure.Id)) Turn(thing);
        foreach (var deco in park.EnclosureDecos.Where(deco => deco.EnclosureInstanceId == enclosure.Id)) Turn(deco);

        void Turn(ParkObject thing)
        {
            var size = sites.CellsOf(park, thing).Bounds;
            Shift(thing, Math.Max(1, size.Width), Math.Max(1, size.Height));
            thing.Rotation = PlacementRule.WithinOneTurn(thing.Rotation + turn);
        }

        void Shift(ParkObject thing, int width, int height)
        {
            var turned = new CellSet(thing.CellX, thing.CellY, width, height).RotatedAround(0, 0, radians).Bounds;
            (thing.CellX, thing.CellY) = (turned.X + to.X - from.X, turned.Y + to.Y - from.Y);
        }
    }

    public bool IsAnythingIn(Park park, string enclosureId) =>
        park.Seen<Animal>().Any(animal => animal.EnclosureInstanceId == enclosureId) || Furnishings(park, enclosureId).Any();

    /// <summary>As the tables call it: "grass", "terra_forest".</summary>
    public string? TypeOf(Enclosure enclosure) => enclosures.GetValueOrDefault(enclosure.TemplateId)?.Type;

    /// <summary>The room that an object or a decoration takes. What the tables no longer know takes none.</summary>
    public int SpaceOf(ParkObject thing) => objects.GetValueOrDefault(thing.TemplateId)?.NeededSpace ?? 0;

    /// <summary>Its objects and decorations.</summary>
    public static IEnumerable<ParkObject> Furnishings(Park park, string enclosureId) =>
        park.Seen<EnclosureObject>().Where(thing => thing.EnclosureInstanceId == enclosureId)
            .Concat<ParkObject>(park.Seen<EnclosureDeco>().Where(deco => deco.EnclosureInstanceId == enclosureId));
}
