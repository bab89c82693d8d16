/*
 * Moves one piece from a visitor's hands into a bin: the bin's count rises, the manager's pending
 * sum falls and the visitor's reservation is freed. It tests nothing itself;
 * WasteBinActionSpot.AddWaste makes sure beforehand of litter and space.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Waste.Bins;

/// <summary>A visitor throws his litter into a bin.</summary>
public class AddWasteToBinCommand(WasteBinModule wasteBin, VisitorWasteModule wasteProvider) : AbstractCommand, IUnasked
{
    public override string CommandName => "addWasteToBin";

    protected override void ExecuteCommand()
    {
        wasteBin.CurrentWaste++;
        ServiceLocator.GetService<IWasteManager>().DroppedWasteToBin();
        wasteProvider.WasteDropped();
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", wasteBin.Id);
}
