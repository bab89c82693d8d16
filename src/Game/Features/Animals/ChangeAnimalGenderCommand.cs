/*
 * Flips the gender in the animal's data and then has the growth module refresh the figure, in that
 * order because an adult's render state is read from the gender. A baby keeps its baby look.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Animals.Growth;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Makes a female of a male, or the other way round.</summary>
public class ChangeAnimalGenderCommand(AnimalDataProvider animal) : AbstractCommand
{
    public override string CommandName => "changeAnimalGender";

    protected override void ExecuteCommand()
    {
        animal.Data.Gender = animal.Data.Gender.Opposite();
        animal.Owner.GetModule<AnimalGrowthModule>()!.RefreshRenderState();
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("id", animal.Data.Id);
}
