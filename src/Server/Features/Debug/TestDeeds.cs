using System.Text.Json;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Simulation;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Debug;

/// <summary>Does for testers what players can only wait or work for.</summary>
internal sealed class TestDeeds(ConditionChecks checks, Rewards rewards, ParkRefresh parks) : IFeature
{
    /// <summary>What only the game can tell.</summary>
    private const long Unknown = -1;

    /// <summary>How far each condition is here, in their order.</summary>
    [Command, Developer]
    public IEnumerable<long> GetConditionProgress(Player player, Entry[] conditions) => conditions.Select(condition =>
        checks.Knows(condition) && checks.Count(player, condition) is { } count ? count - Math.Max(0, condition.Whole("start_count")) : Unknown);

    /// <summary>Any of the actions that rewards are made of.</summary>
    /// <param name="clientParams">The ids that the game has given to what was created.</param>
    [Command, Developer]
    public void ExecuteAction(Player player, [AsParameters] Entry action, JsonElement clientParams) =>
        rewards.Grant(player, [action], Wire.Element(new[] { clientParams }));

    /// <summary>All waiting in the park takes less time by this many seconds. What its visitors do meanwhile isn't made up for.</summary>
    [Command, Developer]
    public void DebugSkipTime(Player player, double timeToSkip)
    {
        var (park, skipped) = (ParkOf(player), TimeSpan.FromSeconds(timeToSkip));
        park.State.LastSimUpdate += skipped;
        foreach (var animal in park.Animals)
            (animal.BreedingCooldown, animal.AdultTime) = (animal.BreedingCooldown - skipped, animal.AdultTime - skipped);
        foreach (var building in park.Buildings)
        {
            building.CompletionTime -= skipped;
            building.Upgrades.Find(static upgrade => upgrade.CompletionTime is not null)?.CompletionTime -= skipped;
            foreach (var slot in building.BreedingSlots ?? [])
            {
                slot.CleaningTime -= skipped;
                slot.CurrentBreeding?.BreedingTime -= skipped;
            }
        }
        foreach (var decoration in park.Decorations)
        {
            decoration.WaterTime -= skipped;
            decoration.EventCurrencyDropTime -= skipped;
        }
        foreach (var enclosure in park.Enclosures)
        {
            enclosure.CompletionTime -= skipped;
            (enclosure.CareTime, enclosure.FoodTime, enclosure.PlayTime) =
                (enclosure.CareTime - skipped, enclosure.FoodTime - skipped, enclosure.PlayTime - skipped);
        }
        foreach (var team in park.State.EmployeeTeams) team.ContractTime -= skipped;
    }

    /// <summary>Reckons the park as if it had last been looked at then.</summary>
    [Command, Developer]
    public void DebugSimulation(Player player, DateTimeOffset debugNewSimUpdate)
    {
        ParkOf(player).State.LastSimUpdate = debugNewSimUpdate;
        parks.UpdateParkSimulation(player);
    }

    private static Park ParkOf(Player player) => player.ParkOf(player.Get<OwnParks>().Current) ?? throw new Refusal("The player has no park.");
}
