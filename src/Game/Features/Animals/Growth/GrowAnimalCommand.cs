using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>A baby that has come of age is an adult from now on.</summary>
public class GrowAnimalCommand(AnimalDataProvider animal) : AbstractCommand, IUnasked
{
    public override string CommandName => "growAnimal";

    protected override void ExecuteCommand() => animal.Data.AdultTime = null;

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("id", animal.Data.Id);
}
