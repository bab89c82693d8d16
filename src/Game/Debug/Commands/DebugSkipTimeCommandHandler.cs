/*
 * Shortens the waits in the player's own park by a number of minutes. ExecuteCommand gathers the
 * times of animals, buildings, decorations, enclosures, employee contracts and breeding slots
 * through Waits and moves them in place, while AddTransferData tells the server the same span.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>
/// All waiting in the player's park takes less time by some minutes. What its visitors do meanwhile isn't made up for.
/// </summary>
public sealed class DebugSkipTimeCommandHandler(int minutes) : AbstractDebugCommandHandler
{
    /// <summary>
    /// One span for both sides: 10 minutes move a wait from 12:30 to 12:20 here and go to the
    /// server as 600.
    /// </summary>
    private readonly TimeSpan skipped = TimeSpan.FromMinutes(minutes);

    public override string CommandName => "debugSkipTime";

    public override void ExecuteCommand()
    {
        ServiceLocator.GetService<ParkSimulator>().GetCurrentParkState().LastSimUpdate.Add(skipped);
        // Things may share a moment, which must not move twice.
        foreach (var time in Waits().OfType<EpochTime>().ToHashSet()) time.Subtract(skipped);
    }

    public override void AddTransferData(Dictionary<string, object?> data) => data.Add("time_to_skip", skipped.TotalSeconds);

    /// <summary>
    /// Yields null for what isn't waiting; the caller's OfType drops it. A new kind of wait has to
    /// be added here, or it keeps its full length in the game.
    /// </summary>
    private static IEnumerable<EpochTime?> Waits()
    {
        foreach (var animal in DataOf<AnimalDataProvider>(GameEntityTypeZaz.ANIMALS).Select(static animal => animal.Data))
            foreach (var time in (EpochTime?[])[animal.BreedingCooldown, animal.AdultTime]) yield return time;
        foreach (var building in DataOf<BuildingDataProvider>(GameEntityTypeZaz.BUILDINGS).Select(static building => building.Data))
        {
            // The building's own time is followed by that of the first upgrade that has one;
            // without a list or such an upgrade the second is null.
            yield return building.CompletionTime;
            yield return building.Upgrades?.Find(static upgrade => upgrade.CompletionTime is not null)?.CompletionTime;
        }
        foreach (var decoration in DataOf<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS).Select(static decoration => decoration.Data))
            foreach (var time in (EpochTime?[])[decoration.WaterTime, decoration.EventCurrencyDropTime]) yield return time;
        foreach (var enclosure in DataOf<EnclosureDataProvider>(GameEntityTypeZaz.ENCLOSURES).Select(static enclosure => enclosure.Data))
            foreach (var time in (EpochTime?[])[enclosure.CompletionTime, enclosure.CareTime, enclosure.FoodTime, enclosure.PlayTime])
                yield return time;
        foreach (var team in ServiceLocator.GetService<IEmployeeManager>().EmployeeTeams) yield return team.ContractTime;
        // Without a breeding manager there are no slots to go through; a slot without a current
        // breeding still yields its cleaning time.
        foreach (var slot in IBreedingManager.Current?.BreedingSlots ?? [])
            foreach (var time in (EpochTime?[])[slot.CleaningTime, slot.CurrentBreeding?.BreedingTime]) yield return time;
    }

    /// <summary>
    /// Each entity of the given type must carry a module T, since the callers read Data from it at
    /// once.
    /// </summary>
    private static IEnumerable<T> DataOf<T>(GameEntityType type) where T : class, IGameEntityModule =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(type).Select(static entity => entity.GetModule<T>()!);
}
