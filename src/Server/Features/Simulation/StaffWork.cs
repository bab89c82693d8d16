/*
 * Makes up for the work of cleaners, gardeners, keepers and vets over a span of seconds. For each
 * profession, Work gathers the employees and what they look after, lets a round from the rules
 * share out the work, and logs the shares with the employees. Bin and Plant show park objects to
 * those rules and write changes straight back to them. The rounds also raise the player's
 * statistics, and the litter that was handled goes back to the caller.
 */
using Halvorn.Fennic.Rules.Decorations;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Simulation;

/// <summary>What the staff of a park does while its player is away.</summary>
internal sealed class StaffWork(
    EmployeeTeams teams, Homes homes, DecorationKind decorations, BuildingKind buildings, GameConstants constants) : IFeature
{
    /// <summary>
    /// Lets the rules look up constants by name without knowing GameConstants.
    /// </summary>
    private readonly Func<string, double> numbers = name => constants[name];

    /// <returns>How much of the litter is gone afterwards, in hundredths of a piece.</returns>
    public int Work(Player player, Park park, int seconds, int visitors, int litter)
    {
        // The rounds get this method as a delegate, so what they count lands in this player's
        // statistics.
        var count = player.Get<PlayerStatistics>().Raise;
        var cleaners = teams.WorkersOf(park, EmployeeType.Garbageman);
        var bins = park.Buildings.Where(building => buildings[building.TemplateId].BuildingType == "waste_bin")
            .Select(building => new Bin(building, buildings[building.TemplateId].WasteCap)).ToList();
        var cleaning = new CleaningRound(bins, cleaners.Count, numbers, count);
        // Log runs through all shares before Handled is read at the end, so that figure is
        // complete even if Walk does its work only while it is enumerated.
        Log(cleaners, cleaning.Walk(litter, visitors));

        var gardeners = teams.WorkersOf(park, EmployeeType.Gardener);
        var plants = park.Decorations.Where(decoration => decorations[decoration.TemplateId].IsPlant)
            .Select(plant => new Plant(plant, decorations[plant.TemplateId], player.Now)).ToList();
        Log(gardeners, new WateringRound(plants, gardeners.Count, numbers, count).Walk(seconds));

        // A rehab park counts as a hospital, which changes the needs that keepers see to and how
        // many keepers are required.
        var (inHospital, demand) = (park.State.Type == ParkType.Rehab, new StaffDemand(numbers));
        var (animals, enclosures) = (park.Seen<Animals.Animal>().Count, park.Seen<Enclosures.Enclosure>().Count);
        LookAfterAnimals(EmployeeType.Zookeeper, CareRound.KeeperNeeds(inHospital), demand.Keepers(inHospital, animals, enclosures));
        LookAfterAnimals(EmployeeType.Veterinarian, CareRound.DoctorNeeds, demand.Doctors(animals));
        return cleaning.Handled;

        void LookAfterAnimals(EmployeeType profession, IReadOnlyList<string> needs, int required)
        {
            // Without anyone in the profession there is no round and nothing is logged.
            if (teams.WorkersOf(park, profession) is not { Count: > 0 } people) return;
            var round = new CareRound(needs, inHospital, seconds, numbers, count);
            Log(people, round.Walk([.. homes.Inhabited(player, park)], people.Count, required));
        }
    }

    /// <summary>
    /// The person in a share is an index into this list, so it must be the same list, in the same
    /// order, whose count was given to the round.
    /// </summary>
    private static void Log(List<Employee> people, IEnumerable<WorkShare> shares)
    {
        foreach (var (person, work, xp, amount) in shares) people[person].Log(work, amount, xp);
    }

    private sealed class Bin(Building building, int cap) : IBin
    {
        public string Id => building.Id;
        public int CurrentWaste { get => building.CurrentWaste; set => building.CurrentWaste = value; }
        public int WasteCap => cap;
    }

    /// <summary>
    /// The time is fixed when the plant is wrapped, so one round judges and waters all plants by
    /// the same moment.
    /// </summary>
    private sealed class Plant(Decoration plant, DecorationRow template, DateTimeOffset now) : IPlant
    {
        public string Id => plant.Id;
        /// <summary>
        /// WaterTime is when the water runs out; a plant whose time is exactly now isn't thirsty
        /// yet.
        /// </summary>
        public bool Thirsty => plant.WaterTime < now;
        public int WaterDuration => (int)template.WaterDuration.TotalSeconds;
        public int WaterXp => template.WaterXp;
        /// <summary>
        /// Counted from now and not from the old time: a plant dry since 9:00 and watered at 12:00
        /// for one hour lasts until 13:00.
        /// </summary>
        public void Water() => plant.WaterTime = now + template.WaterDuration;
    }
}
