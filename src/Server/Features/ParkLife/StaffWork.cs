/*
 * Does the work of cleaners, gardeners, keepers and doctors for an absence that ParkRefresh has
 * measured. Work runs Clean, Water and two rounds of AnimalCare, and returns the litter removed so
 * that the caller can subtract it. The rules reckon how much the people manage; the methods here
 * write the result to bins, plants, statistics and employees.
 */
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.ParkLife;

/// <summary>What the staff of a park does while its player is away.</summary>
internal sealed class StaffWork(
    EmployeeTeams teams, AnimalCare care, DecorationKind decorations, BuildingKind buildings, GameConstants constants) : IFeature
{
    /// <returns>How much of the litter is gone afterwards, in hundredths of a piece.</returns>
    public int Work(Player player, Park park, int seconds, int visitors, int litter)
    {
        var cleaned = Clean(player, park, visitors, litter);
        Water(player, park, seconds);
        // Rehab changes both the needs that keepers see to and, in Keepers, whether animals or
        // enclosures decide how many are required.
        var keeperNeeds = CareRound.KeeperNeeds(park.State.Type == ParkType.Rehab);
        care.Look(player, park, seconds, teams.WorkersOf(park, "zookeeper"), keeperNeeds, Keepers(park));
        care.Look(player, park, seconds, teams.WorkersOf(park, "veterinarian"), CareRound.DoctorNeeds, Doctors(park));
        return cleaned;
    }

    private int Clean(Player player, Park park, int visitors, int litter)
    {
        var cleaners = teams.WorkersOf(park, "garbageman");
        var bins = park.Buildings.Where(building => buildings[building.TemplateId].BuildingType == "waste_bin").ToList();
        var caps = bins.Select(bin => buildings[bin.TemplateId].WasteCap).ToArray();
        // Bins, caps and contents belong together by position, so none of them may be reordered or
        // filtered alone. FillBins works on this array, and the loop after it writes the contents
        // back.
        var contents = bins.Select(bin => bin.CurrentWaste).ToArray();
        var (forBins, forLitter) = Staffing.Cleaners((float)constants["waste_per_minute_per_visitor"], visitors, bins.Count,
            caps.Sum() * Litter.Piece, (float)constants["simulation_garbagemen_wastebins_per_day"],
            (float)constants["simulation_garbagemen_waste_per_day"]);

        var round = Litter.FillBins(contents, caps, Staffing.Share(bins.Count, cleaners.Count, forBins), litter);
        foreach (var (bin, content) in bins.Zip(contents)) bin.CurrentWaste = content;
        var xp = (int)constants["xp_per_collected_waste"];
        if (round.Emptied > 0) Book(cleaners, WorkType.Wastebin, round.Collected * xp, round.Emptied);

        // Only litter that did not go through the bins is left for sweeping.
        var swept = Litter.Swept(litter - round.Handled, cleaners.Count, forLitter);
        // Only whole pieces earn experience: 250 hundredths swept count as 2 pieces, though all
        // 250 are returned as removed.
        var pieces = swept / Litter.Piece;
        if (pieces > 0) Book(cleaners, WorkType.Waste, pieces * xp, pieces);
        if (round.Collected + pieces > 0) player.Get<Statistics>().Raise(Tallies.WasteCollected(round.Collected + pieces));
        return round.Handled + swept;
    }

    private void Water(Player player, Park park, int seconds)
    {
        var gardeners = teams.WorkersOf(park, "gardener");
        var plants = park.Decorations.Where(decoration => decorations[decoration.TemplateId].IsPlant).ToList();
        var required = Staffing.Required(plants.Count, (float)constants["simulation_gardener_plants_per_day"]);
        var reached = Staffing.PlantsReached(plants.Count, gardeners.Count, required);
        var (watered, xp) = (0, 0);
        // Take comes before Where, so a plant that is not yet due still uses up a place: with 3
        // reached and one of them not due, 2 are watered.
        foreach (var plant in plants.Take(reached).Where(plant => plant.WaterTime < player.Now))
        {
            var template = decorations[plant.TemplateId];
            // The next watering counts from now, not from the missed time. Experience for a long
            // absence comes from the factor that NeedXp.Times gives for the seconds.
            plant.WaterTime = player.Now + template.WaterDuration;
            xp += template.WaterXp * NeedXp.Times(seconds, (int)template.WaterDuration.TotalSeconds);
            watered++;
        }
        // Without a watered plant there is nothing to tally or to divide.
        if (watered == 0) return;
        player.Get<Statistics>().Raise(Tallies.PlantsWatered(watered));
        Book(gardeners, WorkType.Water, xp, watered);
    }

    private int Keepers(Park park) => park.State.Type == ParkType.Rehab
        ? Staffing.Required(park.Animals.Count, (float)constants["simulation_zookeeper_animals_per_day"])
        : Staffing.Required(park.Enclosures.Count, (float)constants["simulation_zookeeper_enclosures_per_day"]);

    private int Doctors(Park park) => Staffing.Required(park.Animals.Count, (float)constants["simulation_doctors_animals_per_day"]);

    /// <summary>
    /// Divide names people by their position in this list and gives experience before count, while
    /// Log takes the count first.
    /// </summary>
    private static void Book(List<Employee> people, WorkType type, int xp, int count)
    {
        foreach (var (person, share, amount) in Staffing.Divide(people.Count, xp, count)) people[person].Log(type, amount, share);
    }
}
