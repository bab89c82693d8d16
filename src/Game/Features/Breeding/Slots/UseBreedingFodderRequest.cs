/*
 * Feeds the pair of a slot with usual or fine fodder and has the window redrawn. The price is
 * passed as a function, so it follows the portions already used.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>A pair gets something that raises its chance.</summary>
/// <param name="premium">Fine fodder, for diamonds.</param>
public sealed class UseBreedingFodderRequest(VOBreedingSlot slot, bool premium) : BasePaymentRequest(() => PriceOf(slot, premium))
{
    public override string CommandName => "useBreedingFodder";

    /// <summary>
    /// While the server still has to answer a command for this slot, its pair can't be fed.
    /// </summary>
    protected override bool IsStillPossible => slot is { CommandPending: false, CurrentBreeding: not null };

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Needs a running breeding, as IsStillPossible demands. Fine fodder is counted by the
        // portion, while usual fodder is just a flag.
        if (premium) slot.CurrentBreeding!.UsedPremiumFodderAmount++;
        else slot.CurrentBreeding!.DefaultFodderUsed = true;
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("slot_id", slot.Id);
        data.Add("premium", premium);
    }

    /// <returns>None if nobody is there to eat it.</returns>
    private static VOPrice? PriceOf(VOBreedingSlot slot, bool premium)
    {
        // No price can be given without a parent, since the fodder prices come from its species.
        if (slot.CurrentBreeding is not { } pair || IBreedingManager.Current?.GetParent(pair) is not { Template: var species }) return null;
        var usual = premium
            ? new VOPrice(new Fodder(Const.Number).FinePrice(species.PremiumFodderPrice, pair.UsedPremiumFodderAmount), Currency.Premium)
            : new VOPrice(species.DefaultFodderPrice, Currency.Default);
        // The modifier's reduction applies to both kinds of fodder.
        return usual.Less(ModifierProvider.Current.BreedingFodder);
    }
}
