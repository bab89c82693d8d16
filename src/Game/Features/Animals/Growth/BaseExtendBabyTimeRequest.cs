/*
 * Holds what paying for one baby or for several has in common: the price, the check and the new
 * adult time. Subclasses add the command name and the ids to send.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>The player pays for babies to stay small a while longer.</summary>
public abstract class BaseExtendBabyTimeRequest(IReadOnlyList<AnimalDataProvider> animals) : BasePaymentRequest(() => PriceOf(animals))
{
    protected IReadOnlyList<AnimalDataProvider> Animals => animals;

    /// <summary>A discount is taken off the sum.</summary>
    protected static IPrice PriceOf(IEnumerable<AnimalDataProvider> animals) =>
        new VOPrice(new Growing(Const.Number).ExtensionPrice(animals.Select(static baby => baby.Data.AdultTimeExtended)), Currency.Premium)
            .Less(ModifierProvider.Current.ExtendBabyTime);

    /// <summary>
    /// One baby that has grown up or lost its owner rules out the request for all of them.
    /// </summary>
    protected override bool IsStillPossible => animals.All(static baby => baby is { Owner: not null, Data.AdultTime: not null });

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        foreach (var baby in animals)
        {
            // Counted from now, so time still left is not added on top.
            baby.Data.AdultTime = new(EpochTime.NOW().ToLong() + new Growing(Const.Number).ExtensionSeconds);
            baby.Data.AdultTimeExtended++;
            // UpdateSimulation passes over queued animals, and queues this one again when the new
            // time is up.
            AnimalQueue<AnimalGrownNotification>.Current.Remove(baby);
        }
    }
}
