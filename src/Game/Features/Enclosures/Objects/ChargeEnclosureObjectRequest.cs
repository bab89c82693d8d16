using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player pays to have a toy mended or a bath filled.</summary>
public class ChargeEnclosureObjectRequest(IBasePrice? price, EnclosureObjectChargeModule module) : BasePaymentRequest(price)
{
    public override string CommandName => "chargeEnclosureObject";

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
