/*
 * Shares the staff out over the enclosures that have animals, first for zookeepers, then for
 * veterinarians. In the hospital each patient has its own timers and TreatPatients goes through
 * them one by one; elsewhere the timers belong to the enclosure and LookAfter serves whole groups.
 * Both end in Fulfil, which reckons XP and statistics and adds the XP to a dictionary that the
 * rounds of one profession share. Care divides that sum among the employees at the end.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Zookeepers and veterinarians care for the animals.</summary>
public sealed class UpdateParkNeedEmployeeSubModule(IInstanceManager instances, IEmployeeManager employees, IStatistics statistics)
    : BaseUpdateParkEmployeeSubModule(instances, employees, statistics)
{
    private static readonly NeedType[] Usual = [NeedType.Care, NeedType.Food, NeedType.Play];
    private static readonly NeedType[] OfPatients = [NeedType.Care_Rehab, NeedType.Food_Rehab, NeedType.Play_Rehab, NeedType.Pet_Rehab];
    /// <summary>
    /// Fulfil gives these no XP of their own; only an object that serves the need can bring some.
    /// </summary>
    private static readonly NeedType[] OfTheSick = [NeedType.Drug_Rehab, NeedType.Heal_Rehab];

    private readonly Charging charging = new(static name => Const.Get(name));

    private static bool InHospital => BaseParkManager.CurrentParkType == ParkType.Rehab;

    public void Update(int absentSeconds)
    {
        Care(EmployeeType.Zookeeper, InHospital ? OfPatients : Usual, EmployeeManager.CalcRequiredZookeepersCount(), absentSeconds);
        Care(EmployeeType.Veterinarian, OfTheSick, EmployeeManager.CalcRequiredDoctorsCount(), absentSeconds);
    }

    private void Care(EmployeeType profession, NeedType[] needs, int required, int absentSeconds)
    {
        var people = EmployeeManager.GetEmployees(profession);
        var animals = Find<AnimalDataProvider>(GameEntityTypeZaz.ANIMALS).ToLookup(static animal => animal.Data.EnclosureInstanceId);
        // Empty enclosures are left out, so they neither use up staff nor reach LookAfter, where
        // Max would throw on an empty list.
        var homes = Find<EnclosureDataProvider>(GameEntityTypeZaz.ENCLOSURES).FindAll(home => animals.Contains(home.Id));
        if (people.Count == 0 || homes.Count == 0) return;

        var objects = Find<EnclosureObjectDataProvider>(GameEntityTypeZaz.ENCLOSURE_OBJECTS)
            .ToLookup(static thing => thing.Data.EnclosureInstanceId);
        var earned = new Dictionary<NeedType, int>();
        // What is left counts enclosures in an ordinary park, but single fulfilled needs in the
        // hospital.
        var left = Staffing.Share(homes.Count, people.Count, required);
        // TakeWhile asks again before each enclosure and so sees what the body has taken off. With
        // 2 left and three ordinary enclosures, the third is not visited.
        foreach (var home in homes.TakeWhile(_ => left > 0))
        {
            // An enclosure without objects gets an empty list, as a lookup returns no null for a
            // missing key.
            var round = new Round(home, [.. objects[home.Id]], absentSeconds, earned);
            if (InHospital) left -= TreatPatients([.. animals[home.Id]], needs, left, round);
            else
            {
                LookAfter([.. animals[home.Id]], needs, round);
                left--;
            }
        }
        // Whole division, with the remainder for the first employee: 17 XP among 5 people gives 5
        // to the first and 3 to each other. Of 2 XP the first gets both, and the rest, with a
        // share of 0, get no entry in the log.
        foreach (var (need, xp) in earned)
            for (var person = 0; person < people.Count; person++)
                if (xp / people.Count + (person == 0 ? xp % people.Count : 0) is > 0 and var share)
                    EmployeeManager.UpdateWorkLog(people[person], WorkFor(need), share, 1);
    }

    /// <summary>Each patient has needs of its own.</summary>
    /// <returns>How many were fulfilled.</returns>
    private int TreatPatients(List<AnimalDataProvider> patients, NeedType[] needs, int most, Round round)
    {
        var treated = 0;
        foreach (var patient in patients)
        foreach (var need in patient.Template.Needs.Where(need => needs.Contains(need.NeedType)))
        {
            if (treated == most) return treated;
            // A need without a timer counts as due here, unlike in LookAfter, where a missing time
            // means that nothing is done.
            if (patient.Data.Needs.GetValueOrDefault(need.NeedType)?.isPast() == false) continue;
            Fulfil([patient], need, round);
            patient.Data.Needs[need.NeedType] = EpochTime.FromDelta(need.Duration);
            treated++;
        }
        return treated;
    }

    /// <summary>All animals of a home eat, wash and play together; where species share it, each by itself.</summary>
    private void LookAfter(List<AnimalDataProvider> animals, NeedType[] needs, Round round)
    {
        var home = round.Home;
        // One group for each species if they share the home, otherwise a single group under the
        // empty key. The first animal's template then speaks for its whole group.
        foreach (var group in animals.GroupBy(animal => home.Template.SharedInCurrentPark ? animal.TemplateName : ""))
        foreach (var need in group.First().Template.Needs.Where(need => needs.Contains(need.NeedType)))
            if (home.Data.TimeOf(need.NeedType)?.isPast() == true) Fulfil([.. group], need, round);
        // Only after all groups: they share one timer for each need, and setting it within the
        // loop would leave later species with nothing due. The longest duration among the animals
        // counts, so 600 and 900 give 900. For the needs of the sick the intersection is empty and
        // no time is set.
        foreach (var need in needs.Intersect(Usual))
            home.Data.SetTime(need, EpochTime.FromDelta(animals.Max(animal => DurationOf(animal, need))));
    }

    private void Fulfil(List<AnimalDataProvider> group, VOAnimalNeed need, Round round)
    {
        var boosted = group.Count(static animal => animal.Data.IsBoosted);
        // Boosted animals are left out of the times: 5 animals, 2 of them boosted, with 4 times
        // each in the absence, make 12.
        var times = (group.Count - boosted) * NeedXp.Times(round.AbsentSeconds, group.Max(animal => DurationOf(animal, need.NeedType)));
        var xp = OfTheSick.Contains(need.NeedType) ? 0 : NeedXp.OfGroup(need.Xp, group.Count, boosted, Const.Get("rehab_xp_factor"));
        var food = "free";
        // The first object that serves the need is used, and what charging returns replaces the
        // XP. Without one, the XP stays as reckoned and the food counts as free.
        if (round.Objects.Find(thing => thing.Serves(need.NeedType)) is { } thing)
        {
            food = charging.FoodIn(thing.Data);
            xp = charging.Use(
                thing.Data, thing.Template.Type == EnclosureObjectType.Feeding, InHospital, thing.Template.BonusXPFactor, xp, times);
        }
        // Without XP nothing is earned or counted, though the callers still set their timers.
        if (xp < 1) return;
        round.Earned[need.NeedType] = round.Earned.GetValueOrDefault(need.NeedType) + xp;
        Count(group[0].TemplateName, need.NeedType, round.Home.Template.Type, food, times);
    }

    private void Count(string species, NeedType need, EnclosureType home, string food, int times)
    {
        var name = need.ToString().ToLowerInvariant();
        StatisticsManager.IncrementStat("animal_need_fulfilled");
        StatisticsManager.IncrementStat($"specific_animal_need_{species}_{name}");
        StatisticsManager.IncrementStat($"specific_animal_need_{name}");
        // Only Food itself goes on to the feeding statistics. Food_Rehab is another value, so
        // patients' meals stop here.
        if (need != NeedType.Food) return;
        StatisticsManager.IncrementStat($"{food}_total_fed", times);
        StatisticsManager.IncrementStat($"{home.ToString().ToLowerInvariant()}_{food}_fed", times);
        StatisticsManager.IncrementStat($"{species}_{food}_fed", times);
    }

    /// <summary>
    /// 0 if the animal has no such need, so it can't raise the maximum of a group.
    /// </summary>
    private static int DurationOf(AnimalDataProvider animal, NeedType type) =>
        animal.Template.Needs.Find(need => need.NeedType == type)?.Duration ?? 0;

    /// <summary>
    /// Food becomes SatisfyNeedFood. Parse throws if there is no such work type, so a new need that
    /// earns XP must have its counterpart there.
    /// </summary>
    private static EmployeeWorkType WorkFor(NeedType need) => Enum.Parse<EmployeeWorkType>($"SatisfyNeed{need}", ignoreCase: true);

    /// <summary>What is the same for all animals of a home.</summary>
    private sealed record Round(
        EnclosureDataProvider Home, List<EnclosureObjectDataProvider> Objects, int AbsentSeconds, Dictionary<NeedType, int> Earned);
}
