/*
 * Asks the server to finish a layer and changes the debris only in ActionDone. Until then
 * AwaitsReply hides the pins and blocks further steps.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The player takes away a layer of debris whose time is over. The last one brings experience, and perhaps a find.</summary>
public class FinishCleanDebrisCommand : AbstractCommand
{
    private readonly DebrisDataProvider debris;

    public FinishCleanDebrisCommand(DebrisDataProvider debris) => (this.debris, BatchCategory) = (debris, BatchType.Instant);

    public override string CommandName => "finishCleanDebris";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // Must be null before AwaitsReply is lifted, because that refreshes the pins, and they
        // show the start of the next layer only without a time.
        debris.Data.Time = null;
        // From 2 layers to 1 the debris stays; from 1 to 0 it grants experience and goes.
        if (--debris.Data.Layer < 1)
        {
            ServiceLocator.GetService<IUserLevelProvider>().GrantXp(debris.Template.Xp, debris.Middle);
            debris.Remove();
        }
        else debris.OnFinishCleanCommandDone();
        DebrisFinds.Grant(result.Data, debris.Middle);
    }

    protected override void ExecuteCommand() => debris.AwaitsReply = true;

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", debris.Id);
}
