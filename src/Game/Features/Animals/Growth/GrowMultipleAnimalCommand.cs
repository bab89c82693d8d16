/*
 * Clears the adult time of several animals in one command. Looks, reward and popularity are left
 * to ChangeToAdult.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>Babies that have come of age are adults from now on.</summary>
public class GrowMultipleAnimalCommand(IEnumerable<AnimalDataProvider> animals) : AbstractCommand, IUnasked
{
    /// <summary>
    /// Copied at once, so the ids sent belong to the babies that were changed.
    /// </summary>
    private readonly List<VOAnimal> babies = [.. animals.Select(static animal => animal.Data)];

    public override string CommandName => "growAnimalMany";

    protected override void ExecuteCommand() => babies.ForEach(static baby => baby.AdultTime = null);

    protected override void AddTransferData(Dictionary<string, object?> data) =>
        data.Add("instance_ids", babies.ConvertAll(static baby => baby.Id));
}
