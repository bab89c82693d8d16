/*
 * Takes the payment for a further park and unlocks that park when the command runs. The price
 * comes from a delegate, so the unlock modifier is read when the price is evaluated, and a park
 * without a price yields null.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Park.Commands;

/// <summary>The player buys a further park.</summary>
public sealed class BuyParkRequest : BasePaymentRequest
{
    private readonly IParkTemplate park;

    public BuyParkRequest(IParkTemplate park) : base(() => park.Price?.Less(ModifierProvider.Current.ParkUnlock(park.Type))) =>
        (this.park, BatchCategory) = (park, BatchType.Instant);

    public override string CommandName => "buyPark";

    /// <summary>
    /// Available and unlocked parks are looked up by id as text, hence the interpolation; a park in
    /// both lists can't be bought.
    /// </summary>
    protected override bool IsStillPossible => ServiceLocator.GetService<IAllParksManager>() is var parks
        && parks.AvailableParks.Contains($"{park.Id}") && !parks.UnlockedParks.Contains($"{park.Id}");

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Comes after the base call because it shows PaidPrice, the amount in fact paid.
        Bus.Publish(new ShowScrollingMessageMessage(
            this, $"-{StringUtils.FormatNumber(PaidPrice!.Amount)}", SKColors.Red, ParkInputComponent.Instance.GetCurrentCell(), icon: PaidPrice.GetIcon(),
            overrideSorting: true));
        ServiceLocator.GetService<IAllParksManager>().UnlockPark(park.Id.ToString());
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("template_id", park.Id);
    }
}
