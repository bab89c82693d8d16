namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The base of requests by which the player pays to have a need of a whole enclosure met at once.</summary>
public abstract class AccelerateEnclosureNeedRequest(EnclosureNeedModule module) : NeedRequest(PriceAtOnce(module.NeedType))
{
    protected override NeedModule? Need => module.Owner is null ? null : module;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Rewarding.Skip(new(module.EnclosureDataProvider), module.NeedType);
        module.Accelerate();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", module.EnclosureDataProvider.Id);
    }
}
