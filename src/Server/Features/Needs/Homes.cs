/*
 * Puts an enclosure, its animals and its troughs, toys and baths together into a Home, on which
 * the rules of care work. Public lookups by enclosure, animal or object all end in the private Of,
 * which joins the park's records with the tables read at start. Patient and Furnishing first find
 * the enclosure that holds the given id, then pick it out of the finished Home. A Home is built
 * anew for each call and isn't kept here.
 */
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Needs;

/// <summary>Shows the enclosures of a park and who lives in them to the rules of care.</summary>
internal sealed class Homes(Tables tables, Patients patients) : IFeature
{
    /// <summary>
    /// Ids must be unique in each of these tables, or ToDictionary throws while the server starts.
    /// </summary>
    private readonly Dictionary<string, SpeciesRow> species = tables.Read<SpeciesRow>("species").ToDictionary(row => row.Id);
    private readonly Dictionary<string, EnclosureRow> enclosures = tables.Read<EnclosureRow>("enclosures").ToDictionary(row => row.Id);
    private readonly Dictionary<string, EnclosureObjectRow> objects =
        tables.Read<EnclosureObjectRow>("objects").ToDictionary(row => row.Id);

    /// <summary>The same for all species.</summary>
    public IReadOnlyList<CareNeed> PatientNeeds { get; } =
    [
        .. tables.Read<PatientNeed>("needs").Select(static need => new CareNeed(
            need.NeedType, need.Minutes * 60, need.Xp, need.BasePrice, need.NeedType == "play_rehab" ? "product_object_toy_rehab" : "")),
    ];

    /// <summary>In the park of the deed.</summary>
    public Home Of(Player player, string? enclosureId) => Of(player, player.Park, enclosureId);

    /// <summary>
    /// Empty enclosures are left out, so callers may rely on Residents[0].
    /// </summary>
    public IEnumerable<Home> Inhabited(Player player, Park park) =>
        park.Seen<Enclosure>().Select(enclosure => Of(player, park, enclosure.Id)).Where(static home => home.Animals.Count > 0);

    /// <summary>The animals of a species have a need from now on.</summary>
    [Action]
    public void ActivateNeed(Player player, string needType, string animalId)
    {
        // The names of needs in the code are in lower case, so "Food" has to become "food" before
        // it is compared. A need that enclosures don't have is passed over without a refusal.
        var need = needType.ToLowerInvariant();
        if (!CareRound.EnclosureNeeds.Contains(need)) return;
        // The first resident's species stands for the whole home. Zero seconds makes the need due
        // at this moment. A home that already has the need keeps its earlier time.
        foreach (var home in Inhabited(player, player.Park))
            if (!home.IsHospital && home.Residents[0].Species == animalId && !home.HasNeed(need)) home.ResetNeed(need, 0);
    }

    /// <summary>An animal of the Animal Hospital.</summary>
    public (Resident Patient, Home Home) Patient(Player player, string animalId)
    {
        // An unknown animal, or one without an enclosure, gives null here, which Of refuses as an
        // enclosure that doesn't exist.
        var home = Of(player, player.Park.Seen<Animal>().FirstOrDefault(animal => animal.Id == animalId)?.EnclosureInstanceId);
        return home.IsHospital
            ? (home.Residents.First(patient => patient.Id == animalId), home)
            : throw new Refusal($"\"{animalId}\" is no patient.");
    }

    /// <summary>A trough, a toy or a bath, to be changed.</summary>
    public (Furnishing Thing, Home Home) Furnishing(Player player, string objectId)
    {
        // Objects whose template has no need never become furnishings, so such an id finds its
        // home but is refused below.
        var home = Of(player, player.Park.Seen<EnclosureObject>().FirstOrDefault(thing => thing.Id == objectId)?.EnclosureInstanceId);
        var found = home.Furnishings.FirstOrDefault(thing => thing.Record.Id == objectId);
        return (found ?? throw new Refusal($"\"{objectId}\" has no charges."), home);
    }

    /// <summary>
    /// Tables give minutes while needs count in seconds: 30 minutes become 1800. Each species gets
    /// the patients' needs as well, since any animal may be asked for them.
    /// </summary>
    public IReadOnlyList<CareNeed> NeedsOf(SpeciesRow kind) =>
    [
        new("food", kind.FoodMinutes * 60, kind.FoodXp, kind.FoodPrice),
        new("care", kind.CareMinutes * 60, kind.CareXp),
        new("play", kind.PlayMinutes * 60, kind.PlayXp, ToyId: $"product_object_toy_{kind.EnclosureType}"),
        .. PatientNeeds,
    ];

    private Home Of(Player player, Park park, string? enclosureId)
    {
        if (park.One<Enclosure>(enclosureId ?? "") is not { } enclosure) throw new Refusal("There is no such enclosure in the park.");
        // Animals whose species isn't in the table are left out instead of failing the whole home.
        var residents =
            from animal in park.Seen<Animal>()
            where animal.EnclosureInstanceId == enclosure.Id && species.ContainsKey(animal.TemplateId)
            let kind = species[animal.TemplateId]
            select new Resident(player, park, animal, kind.EnclosureType, NeedsOf(kind), patients);
        // This query runs again whenever the furnishings are gone through, while the residents are
        // fixed in a list below. One fetches the record that is handed on, because Home and others
        // change its charges.
        var things = park.Seen<EnclosureObject>()
            .Where(thing => thing.EnclosureInstanceId == enclosure.Id && objects.GetValueOrDefault(thing.TemplateId)?.Need is not null)
            .Select(thing => new Furnishing(park.One<EnclosureObject>(thing.Id)!, objects[thing.TemplateId]));
        return new(player, park.State, enclosure, enclosures[enclosure.TemplateId], [.. residents], things);
    }

    private sealed record PatientNeed(string NeedType, int Minutes, int Xp, int BasePrice);
}
