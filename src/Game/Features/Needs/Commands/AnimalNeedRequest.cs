/*
 * Charges for one need of one patient. NeedRequest goes on after the price check only while Need
 * still waits; ExecuteCommand then lets Rewarding reset the timer, treat the animal and grant the
 * XP.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player has given a patient food, medicine or a plaster.</summary>
public class AnimalNeedRequest(
    IBasePrice price, PriceOptionType priceOptionType, AnimalDataProvider animal, NeedType needType, long amount = 1)
    : NeedRequest(price, amount)
{
    public override string CommandName => "satisfyAnimalNeedPayed";

    /// <summary>
    /// Null once the patient has no owner, which IsWaiting takes as nobody waiting.
    /// </summary>
    protected override NeedModule? Need => animal.Owner is null ? null : animal.GetNeedModuleByNeedType(needType);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Rewarding.Complete(this, animal, needType, priceOptionType);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("animal_instance_id", animal.Id);
        data.Add("need_quality", priceOptionType);
        data.Add("need_type", needType);
    }
}
