/*
 * Both commands go through Water, which checks that the plant is due, sets its next time and
 * counts the deed. They differ in who gets the experience. By hand it goes to the player at once,
 * raised by his modifiers, while a gardener's goes unraised into his work log, where it waits to
 * be collected.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Decorations;

/// <summary>Waters thirsty plants, by the player's hand or a gardener's.</summary>
internal sealed class Watering(DecorationKind decorations, EmployeeTeams teams, PlayerModifiers modifiers) : IFeature
{
    [Command]
    public void WaterPlant(Player player, string instanceId) =>
        player.Get<Experience>().Xp += modifiers.For(player).Raised(Perk.WateringXp, Water(player, instanceId).WaterXp);

    [Command]
    public void EmployeeWaterPlant(Player player, string instanceId, string employeeInstanceId) =>
        teams.Worker(player.Park, EmployeeType.Gardener, employeeInstanceId).Log(EmployeeWorkType.Water, 1, Water(player, instanceId).WaterXp);

    private DecorationRow Water(Player player, string id)
    {
        var plant = player.Park.Decorations.Find(decoration => decoration.Id == id);
        // A plant without a WaterTime is refused like an unknown id or one whose time is still to
        // come.
        if (plant?.WaterTime is not { } due || !player.HasCome(due)) throw new Refusal($"\"{id}\" is no thirsty plant.");

        var template = decorations[plant.TemplateId];
        // The next time counts from now and not from when the plant was due.
        plant.WaterTime = player.Now + template.WaterDuration;
        player.Get<PlayerStatistics>().Raise(Tallies.PlantsWatered(1));
        return template;
    }
}
