using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The base of commands by which the player has met a need of a whole enclosure for nothing.</summary>
/// <typeparam name="T">The module that times the need.</typeparam>
public abstract class AbstractEnclosureNeedCommand<T>(EnclosureDataProvider enclosure) : AbstractCommand where T : EnclosureNeedModule
{
    public abstract NeedType NeedType { get; }

    protected override void ValidateExecution()
    {
        if (enclosure.Owner?.GetModule<T>().IsWaiting(CommandName) == true) ExecutionValidated();
    }

    protected override void ExecuteCommand() => Rewarding.Complete(this, enclosure, NeedType, PriceOptionType.Free);

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", enclosure.Id);
}
