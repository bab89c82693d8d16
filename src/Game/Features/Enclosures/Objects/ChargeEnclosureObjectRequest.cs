using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player pays to have a toy mended or a bath filled.</summary>
public class ChargeEnclosureObjectRequest(IBasePrice? price, EnclosureObjectChargeModule module) : BasePaymentRequest(price)
{
    public override string CommandName => "chargeEnclosureObject";

    /// <summary>A keeper may have seen to it.</summary>
    protected override bool IsStillPossible => module is { Owner: not null, WantsCharges: true };

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        module.SetCharges(module.DataProvider.GetChargeGain());
        module.UpdateServedNeeds();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", module.Id);
    }
}
