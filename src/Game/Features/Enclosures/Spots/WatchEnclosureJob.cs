using System.Numerics;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Enclosures.Spots;

/// <summary>A visitor watches the animal that is nearest to him for a few seconds.</summary>
/// <param name="enclosure">Where it lives.</param>
/// <param name="actionSpot">Where he stands.</param>
/// <param name="happy">The animals lack nothing.</param>
public class WatchEnclosureJob(EnclosureContainerModule enclosure, EnclosureActionSpot actionSpot, bool happy)
    : LingerJob(Dice.Shared.Next(ShortestSeconds, LongestSeconds + 1))
{
    private const int ShortestSeconds = 2, LongestSeconds = 5;

    protected override Vector3 Sight => enclosure.GetContainedObjectsByModule<AnimalDataProvider>()
        .Select(static animal => animal.Spatial?.Cell).MinBy(cell => cell?.DistanceSqr(actionSpot.Cell))?.CenterWorldPos()
        ?? actionSpot.OwnerPos;

    public override string PrintDebugInfo() =>
        $"Watch Time: {WatchTime} Passed Time: {PassedTime} Action Running: {ActionRunning} Happy: {happy}";

    protected override string ChooseGesture(float luck) => luck switch
    {
        > 0.8f => "default_show",
        > 0.6f => happy ? "default_happy" : "default_angry",
        > 0.4f => "default_wonder",
        _ => "default_idleVar02",
    };
}
