/*
 * Carries out a watering by the player: it restarts the plant's water time, plays two sounds,
 * grants experience and counts one plant. The experience is the template's WaterXp after the
 * WateringXp perk.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>The player waters a plant.</summary>
public sealed class WaterPlantCommand(DecorationDataProvider plant) : AbstractCommand
{
    public override string CommandName => "waterPlant";

    protected override void ExecuteCommand()
    {
        plant.Water();
        Sounds.PlaySound(Sounds.HANDLE_WATER);
        Sounds.PlaySound("plant_grow");
        var levels = ServiceLocator.GetService<IUserLevelProvider>();
        var xp = ModifierProvider.Current.Raised(Perk.WateringXp, plant.Template.WaterXp);
        levels.GrantXp(xp);
        // The call above grants the experience, and this one shows the same amount at the plant's
        // cell. Without onlyVisualize an amount of 10 would be granted twice.
        levels.GrantXp(xp, plant.Owner.Spatial.Cell.ToWorldPos(), onlyVisualize: true);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.PlantsWatered(1));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", plant.Id);
}
