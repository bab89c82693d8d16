/*
 * Opens a free door through one OpenedDoor, which checks that the door is still Door.Free, runs
 * the reward and records its day. The reward's results are in the transfer data only if
 * ExecuteCommand has run before AddTransferData.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>Opens today's door.</summary>
public sealed class RedeemCalendarEventRewardCommand : AbstractCommand
{
    private readonly OpenedDoor door;

    public RedeemCalendarEventRewardCommand(string eventId, VOCalendarEventReward reward) =>
        (door, BatchCategory) = (new(eventId, reward), BatchType.Instant);

    public override string CommandName => "redeemCalendarEventReward";

    protected override bool IsStillPossible => door.IsStill(Door.Free);

    protected override void ExecuteCommand() => door.Open();

    protected override void AddTransferData(Dictionary<string, object?> data) => door.Tell(data);
}
