/*
 * Ends an animal's rest at once, as a request to skip a wait. The wait is read anew at each call,
 * and there is none once the animal has no owner.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Slots;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>An animal has rested enough at once.</summary>
public sealed class RefreshAnimalRequest(AnimalDataProvider animal)
    : SkipWaitRequest("refresh_animal_base", () => animal.Owner is null ? null : animal.Data.BreedingCooldown)
{
    public override string CommandName => "refreshAnimal";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Set before the message goes out, so that its listeners find the new time.
        animal.Data.BreedingCooldown = EpochTime.NOW();
        Bus.Publish(new AnimalRefreshedMessage(this, animal));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("animal_id", animal.Data.Id);
    }
}
