/*
 * Ends the wait of a running breeding for a price that SkipWaitRequest works out from the time
 * left.
 */
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>The young of a pair come at once, if any come.</summary>
public sealed class AccelerateBreedingRequest(VOBreedingSlot slot)
    : SkipWaitRequest("accelerate_breeding_base", () => slot.CurrentBreeding?.BreedingTime)
{
    public override string CommandName => "accelerateBreeding";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // With the end set to now, IsOver holds. The breeding stays in the slot to be collected,
        // and an empty slot is left alone.
        slot.CurrentBreeding?.BreedingTime = EpochTime.NOW();
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("slot_id", slot.Id);
    }
}
