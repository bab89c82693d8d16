/*
 * Sells full health for a patient, and adulthood with it if it is a baby. The command sets the
 * data first, then lets the growth module end babyhood and the health module announce the cure.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>The player pays for a patient to be well now. A baby grows up by it.</summary>
public class AnimalInstantHealedRequest : BasePaymentRequest
{
    private readonly AnimalDataProvider animal;

    public AnimalInstantHealedRequest(AnimalDataProvider animal) : base(() => GetPrice(animal.Data)) =>
        (this.animal, BatchCategory) = (animal, BatchType.Instant);

    public override string CommandName => "instantHealed";

    public static IPrice GetPrice(VOAnimal patient)
    {
        // Only a baby whose time is still to come adds the price of growing up. An adult has no
        // adult time, which is not equal to false, and adds 0.
        var growUp = patient.AdultTime?.isPast() == false ? AnimalInstantGrowUpRequest.GetPrice().Amount : 0;
        return new VOPrice(new Healing(Const.Number).InstantPrice(patient.Health, growUp), Currency.Premium);
    }

    /// <summary>A keeper may have been quicker.</summary>
    protected override bool IsStillPossible => animal is { Owner: not null, Data.IsHealed: false };

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        (animal.Data.Health, animal.Data.AdultTime) = (new Healing(Const.Number).Target, null);
        // Changes looks, popularity and queue only; the reward for growing up is not collected.
        animal.Owner.GetModule<AnimalGrowthModule>()!.StopBeingBaby();
        // IsHealed is still false here, so Cure counts the patient in the statistics.
        animal.Owner.GetModule<AnimalHealthModule>()!.Cure();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", animal.Data.Id);
    }
}
