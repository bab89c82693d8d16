/*
 * Pays for a pack and, once executed, has the booster manager create it on the client. The id of
 * that new pack then goes to the server, so ExecuteCommand has to run before AddTransferData,
 * which reads the pack it kept.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Boosters.Commands;

/// <summary>Buys an unopened pack, or makes one of the product that stands for it.</summary>
public sealed class BuyBoosterRequest : BasePaymentRequest
{
    private readonly IBoosterManager boosters;
    private readonly IBoosterTemplate template;
    private IBooster? bought;

    public BuyBoosterRequest(IBoosterManager boosters, IBoosterTemplate template, IBasePrice? price, uint amount) : base(price, amount)
    {
        (this.boosters, this.template) = (boosters, template);
        OpenPremiumShopOnShortage = true;
    }

    public override string CommandName => "buyBooster";

    /// <summary>
    /// A selected money price is worked out again for the player's level at the moment of asking,
    /// so a level gained meanwhile counts. Otherwise the prices of the base class stand.
    /// </summary>
    protected override IEnumerable<IBasePrice> PricesNow =>
        SelectedPrice is IPrice && template.GetPrice(UserLevelProvider.Level!.Level, noProductPrice: true) is { } price
            ? [price] : base.PricesNow;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        bought = boosters.AddBooster($"{template.Id}");
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("template_id", template.Id);
        data.Add("booster_instance_id", bought!.Id);
        data.Add("is_product", SelectedPrice!.Type == PriceType.Product);
    }
}
