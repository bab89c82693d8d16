using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Needs;

/// <summary>The round that the people of one profession make through the enclosures while the player is away.</summary>
/// <param name="handledNeeds">What they see to.</param>
/// <param name="inHospital">Each animal is a patient with needs of its own.</param>
/// <param name="absentSeconds">How long he was away.</param>
/// <param name="constants">The game's numbers by their names.</param>
/// <param name="count">Raises the player's statistics.</param>
public sealed class CareRound(
    IReadOnlyList<string> handledNeeds, bool inHospital, int absentSeconds, Func<string, double> constants, Action<Tally[]> count)
{
    private readonly Charging charging = new(constants);
    private readonly Dictionary<string, int> earned = [];

    public static IReadOnlyList<string> EnclosureNeeds { get; } = ["care", "food", "play"];
    public static IReadOnlyList<string> DoctorNeeds { get; } = ["drug_rehab", "heal_rehab"];

    public static IReadOnlyList<string> KeeperNeeds(bool inHospital) =>
        inHospital ? ["care_rehab", "food_rehab", "play_rehab", "pet_rehab"] : EnclosureNeeds;

    /// <param name="homes">The enclosures in which animals live.</param>
    /// <param name="people">How many are at work.</param>
    /// <param name="required">How many the park would need.</param>
    /// <returns>What goes into their work logs.</returns>
    public List<WorkShare> Walk(IReadOnlyList<ICaredHome> homes, int people, int required)
    {
        // All patients share one meadow, so there each of their needs counts.
        var work = inHospital ? homes.Sum(home => home.Animals.Sum(patient => HandledOf(patient).Count())) : homes.Count;
        var budget = Staffing.Share(work, people, required);
        foreach (var home in homes.InOrder().TakeWhile(_ => budget > 0)) budget -= inHospital ? TreatPatients(home, budget) : LookAfter(home);
        return [.. handledNeeds.SelectMany(need => Staffing.DivideNeed(WorkLogs.WorkFor(need), people, earned.GetValueOrDefault(need)))];
    }

    /// <returns>How much of the budget it took: one for each need that was looked at, due or not.</returns>
    private int TreatPatients(ICaredHome home, int budget)
    {
        var visits = home.Animals.InOrder().SelectMany(patient => HandledOf(patient).Select(need => (patient, need))).Take(budget).ToList();
        foreach (var (patient, need) in visits)
        {
            var due = patient.HasNeed(need.Type);
            Serve(home, [patient], need, due, helpings: 1);
            if (due) patient.ResetNeed(need.Type, need.Duration);
        }
        return visits.Count;
    }

    /// <summary>All animals of a home eat, wash and play together; where species share it, each by itself.</summary>
    private int LookAfter(ICaredHome home)
    {
        var needs = handledNeeds.Intersect(EnclosureNeeds).ToList();
        var groups = home.Animals.InOrder().GroupBy(animal => home.IsShared ? animal.Species : "").ToList();
        foreach (var group in groups)
        foreach (var need in group.First().Needs.Where(need => needs.Contains(need.Type)))
            Serve(home, [.. group], need, home.HasNeed(need.Type), helpings: group == groups[^1] ? 1 : 0);
        foreach (var need in needs)
            if (NeedTimes.Longest(home.Animals, need) is { } seconds) home.ResetNeed(need, seconds);
        return 1;
    }

    /// <summary>Also when the need isn't due, its object is made ready and what lay there is taken along.</summary>
    /// <param name="helpings">Of bought food: one is enough for a whole enclosure, and brings its experience once.</param>
    private void Serve(ICaredHome home, List<ICaredAnimal> group, CareNeed need, bool due, int helpings)
    {
        var (species, xp, times, food) = (group[0].Species, 0, 0, PriceOptionType.Free);
        if (due)
        {
            var boosted = inHospital ? 0 : group.Count(static animal => animal.IsHealed);
            times = (group.Count - boosted) * NeedXp.Times(absentSeconds, Math.Max(1, NeedTimes.Longest(group, need.Type) ?? 0));
            if (!DoctorNeeds.Contains(need.Type)) xp = NeedXp.OfGroup(need.Xp, group.Count, boosted, (float)constants("rehab_xp_factor"));
        }
        if (home.ObjectFor(need.Type) is { } used)
        {
            food = charging.FoodIn(used.Thing);
            xp = charging.Use(used, species, xp, due ? helpings : 0);
        }
        if (xp < 1) return;

        earned[need.Type] = earned.GetValueOrDefault(need.Type) + xp;
        count(Tallies.NeedFulfilled(species, need.Type, 1));
        if (need.Type == "food" && times > 0) count(Tallies.Fed(species, home.Type, $"{food}", times));
    }

    private IEnumerable<CareNeed> HandledOf(ICaredAnimal animal) => animal.Needs.Where(need => handledNeeds.Contains(need.Type));
}
