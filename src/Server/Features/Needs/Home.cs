using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Needs;

/// <summary>An enclosure with all that is in it, at the moment of a deed.</summary>
internal sealed class Home(
    Player player, ParkState park, Enclosure enclosure, EnclosureRow template, IReadOnlyList<Resident> residents,
    IEnumerable<Furnishing> furnishings) : ICaredHome
{
    public string Id => enclosure.Id;
    public string Type => template.Type;
    public bool IsShared => template.SharedInPark.Contains(park.Type);
    public bool IsBuffed => template.BuffedPark == park.TemplateId;
    public bool IsHospital => park.Type == ParkType.Rehab;
    public IReadOnlyList<Resident> Residents => residents;
    public IReadOnlyList<ICaredAnimal> Animals => residents;

    /// <summary>Its troughs, toys and baths.</summary>
    public IEnumerable<Furnishing> Furnishings => furnishings;

    public CareObject? ObjectFor(string need) =>
        furnishings.Where(thing => thing.Serves(need, this)).MinBy(static thing => thing.Record.Id, StringComparer.Ordinal)?.CareObject;

    public bool HasNeed(string need) => TimeOf(need) < player.Now;

    public void ResetNeed(string need, int seconds) => SetTime(need, player.Now.AddSeconds(seconds));

    /// <summary>A need of all its animals is met. Refuses unless they have it.</summary>
    public void Meet(string need)
    {
        if (IsHospital || TimeOf(need) is not { } due || !player.HasCome(due) || NeedTimes.Longest(residents, need) is not { } seconds)
            throw new Refusal($"Nobody in \"{enclosure.Id}\" waits for {need}.");
        ResetNeed(need, seconds);
    }

    /// <summary>An animal has moved in. It eats, washes and plays with the others, and doesn't want another species' food.</summary>
    public void Welcome()
    {
        if (IsHospital) return;
        foreach (var need in CareRound.EnclosureNeeds)
        {
            var left = (long)((TimeOf(need) - player.Now)?.TotalSeconds ?? 0);
            if (NeedTimes.Longest(residents, need) is { } seconds && NeedTimes.Restarts(left, seconds, IsShared)) ResetNeed(need, seconds);
        }
        foreach (var thing in furnishings) ThrowStaleFoodAway(thing);
    }

    /// <summary>Nobody eats what was meant for another species. Toys and baths have none.</summary>
    public void ThrowStaleFoodAway(Furnishing thing)
    {
        var trough = thing.Record;
        if (thing.CareObject.Feeds && Charging.IsStale(trough.ChargedAnimalId, this))
            (trough.Charges, trough.XpFactor, trough.ChargedAnimalId) = (0, 1, residents[0].Species);
    }

    private DateTimeOffset? TimeOf(string need) =>
        need switch { "food" => enclosure.FoodTime, "care" => enclosure.CareTime, _ => enclosure.PlayTime };

    private void SetTime(string need, DateTimeOffset time)
    {
        if (need == "food") enclosure.FoodTime = time;
        else if (need == "care") enclosure.CareTime = time;
        else enclosure.PlayTime = time;
    }
}
