/*
 * Ends the cleaning of a slot for a price that SkipWaitRequest works out from the time left.
 * CleaningTime is set to now, which makes IsCleaned false, as that needs more than 0 seconds left.
 */
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>A place of the nursery is clean at once.</summary>
public sealed class RefreshBreedingSlotRequest(VOBreedingSlot slot) : SkipWaitRequest("refresh_breeding_slot_base", () => slot.CleaningTime)
{
    public override string CommandName => "accelerateBreedingSlotCleaning";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        slot.CleaningTime = EpochTime.NOW();
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("slot_id", slot.Id);
    }
}
