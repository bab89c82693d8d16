/*
 * Grants experience by the animal's level, at its cell, and marks it as granted. The command does
 * not test that mark itself: ChangeToAdult does so before running it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>The player gets the experience for an animal that has grown up.</summary>
public class CollectAnimalGrownRewardCommand(AnimalDataProvider animal) : AbstractCommand, IUnasked
{
    public override string CommandName => "collectAnimalGrownReward";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IUserLevelProvider>().GrantXp(
            animal.Template.CalculateGrowUpRewardXp(animal.Data.Level), animal.Owner.Spatial.Cell.ToWorldPos());
        // This also keeps HasComeOfAge false from now on.
        animal.Data.AdultRewardGranted = true;
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("id", animal.Data.Id);
}
