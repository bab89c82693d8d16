/*
 * Rewards the player for the pieces in a bin, empties it, and reports the bin's id with the XP
 * granted. WasteBinModule.CollectWaste runs it for bins that hold something.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Waste.Bins;

/// <summary>The player empties a bin.</summary>
public class CollectWasteBinCommand(WasteBinModule wasteBin) : AbstractCommand
{
    private int xpGain;

    public override string CommandName => "collectWasteBin";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<ISoundManager>().PlaySound(Sounds.EMPTY_DUSTBIN);
        // Must come before the reset, which wipes the count it pays for. The field carries the
        // result over to AddTransferData.
        xpGain = WasteReward.Grant(wasteBin.CurrentWaste, wasteBin.Owner);
        wasteBin.CurrentWaste = 0;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("instance_id", wasteBin.Id);
        data.Add("granted_xp", xpGain);
    }
}
