/*
 * Moves a baby's coming of age to the present for a price, then has the growth module notice it at
 * once. The baby does not grow here: it is queued for the popup, where the player lets it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Animals;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>The player pays for a baby to come of age now.</summary>
public class AnimalInstantGrowUpRequest(AnimalGrowthModule growth) : BasePaymentRequest(GetPrice)
{
    private readonly VOAnimal baby = growth.Animal.Data;

    public override string CommandName => "instantGrowUp";

    public static IPrice GetPrice() =>
        ServiceLocator.GetService<IPaymentManager>().GetBuyOption(Growing.InstantPrice).Less(ModifierProvider.Current.InstantGrowUp);

    /// <summary>One that has come of age grows for nothing.</summary>
    protected override bool IsStillPossible => growth.Owner is not null && baby.AdultTime?.isPast() == false;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        baby.AdultTime = EpochTime.NOW();
        // Must come before UpdateSimulation, which may start the coroutine that waits this many
        // seconds. The adult time is set before both, or the module would find nothing due.
        growth.GrowthDelay = 0;
        growth.UpdateSimulation();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", baby.Id);
    }
}
