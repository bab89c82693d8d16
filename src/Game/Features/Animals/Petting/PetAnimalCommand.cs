/*
 * Raises one statistics tally for a petting, made from the animal's template name, its allowed
 * enclosure type and the template id of the current park, and adds the animal's id to the transfer
 * data.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Animals.Petting;

/// <summary>The player has petted an animal, which is counted.</summary>
public class PetAnimalCommand(AnimalDataProvider animal) : AbstractCommand
{
    public override string CommandName => "petAnimal";

    /// <summary>
    /// The park is looked up when the command executes, not when it is made.
    /// </summary>
    protected override void ExecuteCommand() => ServiceLocator.GetService<IStatistics>().Raise(Tallies.Petted(
        animal.TemplateName, $"{animal.Template.AllowedEnclosureType}",
        $"{ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate.Id}"));

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", animal.Data.Id);
}
