/*
 * Pays for a breeding and starts it in a slot. While the answer is awaited the slot is marked as
 * pending and holds the requested pair. A good answer fills in the pair and makes it the slot's
 * current breeding; a revert only takes the marks away. Both ways end in Answered, which tells the
 * listeners.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>A pair is to have young. The server says when, and how good their chances are.</summary>
public sealed class BreedingStartRequest : BasePaymentRequest
{
    private readonly VOBreedingProcess pair;
    private readonly VOBreedingSlot slot;

    public BreedingStartRequest(EnclosureDataProvider enclosure, AnimalDataProvider male, AnimalDataProvider female, VOBreedingSlot slot)
        : base(male.Template.BreedingPrice)
    {
        this.slot = slot;
        // Only the ids are kept, so the request doesn't depend on what the window has chosen
        // afterwards.
        pair = new() { EnclosureId = enclosure.Data.Id, MaleId = male.Data.Id, FemaleId = female.Data.Id };
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "breedingStart";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        (slot.CommandPending, slot.Requested) = (true, pair);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("enclosure_id", pair.EnclosureId);
        data.Add("male_id", pair.MaleId);
        data.Add("female_id", pair.FemaleId);
        data.Add("slot_id", slot.Id);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        // Only result 0 with data starts the breeding. A pity of null counts as 0, while the other
        // two values have to be there.
        if (response is not { Result: 0, Data: { } begun }) return;
        (pair.BreedingTime, pair.BonusChance, pair.Pity) =
            (new((long)begun["breeding_time"]!), (int)begun["bonus_chance"]!, (int?)begun["pity"] ?? 0);
        // The pair gets its time and chances first, so that nobody finds a half-filled breeding in
        // the slot.
        slot.CurrentBreeding = pair;
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.BreedingStarted());
        Answered();
    }

    /// <summary>The place is free again.</summary>
    protected override bool RevertExecution()
    {
        Answered();
        return true;
    }

    /// <summary>
    /// The marks go before the message, as its listeners will look at the slot.
    /// </summary>
    private void Answered()
    {
        (slot.CommandPending, slot.Requested) = (false, null);
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }
}
