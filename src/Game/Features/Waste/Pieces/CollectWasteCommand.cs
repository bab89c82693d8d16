/*
 * Rewards the player for one piece, removes its entity and lowers the manager's sum of lying
 * litter. For the server, each command counts 1, and Merge adds further ones to the data of the
 * command before.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>The player picks up a piece of litter. Several in a row reach the server as one.</summary>
public class CollectWasteCommand(WasteDataProvider waste, IWasteManager wasteManager) : AbstractCommand
{
    private const string Collected = "collected_waste";

    public override string CommandName => "collectWaste";

    public override bool CanBeMerged(ICommand? command) => command is CollectWasteCommand;

    /// <summary>
    /// Data that holds 2 becomes 3. The cast needs a boxed int, which is what AddTransferData puts
    /// in.
    /// </summary>
    public override void Merge(Dictionary<string, object?> previousData) => previousData[Collected] = (int)previousData[Collected]! + 1;

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<ISoundManager>().PlaySound(Sounds.REMOVE_TRASH);
        WasteReward.Grant(1, waste.Owner);
        waste.Owner.EntityManager.RemoveEntity(waste.Owner);
        // Entity and sum go together: without this, the removed piece would still count towards
        // the limit.
        wasteManager.WasteRemoved(Litter.Piece);
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add(Collected, 1);
}
