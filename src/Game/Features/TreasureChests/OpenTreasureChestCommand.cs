/*
 * Carries the opening of a chest to the server and brings its contents back. Executing it raises
 * the count and the time of opening at once, so the chest begins to fill again before any answer
 * comes. The answer holds the treasure as an action, which is carried out and then announced to
 * the popup with the wheel.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>The player opens a full treasure chest. What was in it, the server says.</summary>
public sealed class OpenTreasureChestCommand : AbstractCommand
{
    private readonly TreasureChestModule chest;

    public OpenTreasureChestCommand(TreasureChestModule chest) => (this.chest, BatchCategory) = (chest, BatchType.Instant);

    public override string CommandName => "openTreasureChest";

    /// <summary>The player has it from here on, whatever becomes of the wheel.</summary>
    public override void ActionDone(ExecutionBatchResult result)
    {
        // An answer without a readable action ends here, with nothing carried out or announced.
        if (result.Data?.Read<IAction>() is not { } treasure) return;
        new[] { treasure }.ExecuteReply();
        Bus.Publish(new TreasureChestOpenedMessage(this, treasure, success: true));
    }

    protected override void ExecuteCommand()
    {
        var data = chest.Building.Data;
        // Count and time together decide NextCollectTime of the module.
        data.TreasureChestsOpened++;
        data.LastTreasureChestOpened = EpochTime.NOW();
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ChestOpened($"{chest.Template!.Id}"));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", chest.Building.Id);
}
