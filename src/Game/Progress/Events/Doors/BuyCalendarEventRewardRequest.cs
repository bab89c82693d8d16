/*
 * Buys a missed calendar door, with OpenedDoor doing the checking, the opening and the reporting
 * around the base class's payment.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>Pays for a door whose day was missed.</summary>
public sealed class BuyCalendarEventRewardRequest(string eventId, VOCalendarEventReward reward, IPrice price) : BasePaymentRequest(price)
{
    private readonly OpenedDoor door = new(eventId, reward);

    public override string CommandName => "buyCalendarEventReward";

    /// <summary>
    /// Once the door no longer counts as missed, the purchase is not possible any more.
    /// </summary>
    protected override bool IsStillPossible => door.IsStill(Door.Missed);

    protected override void ExecuteCommand()
    {
        // The base command runs before the door is opened.
        base.ExecuteCommand();
        door.Open();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        door.Tell(data);
    }
}
