using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player pays to have a need of a patient met at once. That doesn't make it any healthier.</summary>
public class AccelerateAnimalNeedRequest(AnimalDataProvider animal, NeedType needType, IBasePrice price) : NeedRequest(price)
{
    public override string CommandName => "accelerateAnimalNeedRehab";

    protected override NeedModule? Need => animal.Owner is null ? null : animal.GetNeedModuleByNeedType(needType);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        animal.IsHandlingNeed = false;
        Rewarding.Skip(Home.Around(animal), needType, animal);
        Need!.Accelerate();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("animal_instance_id", animal.Id);
        data.Add("need_type", needType);
    }
}
