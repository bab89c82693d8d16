using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Pays for items of a shop. Each kind of shop adds what the player gets for it.</summary>
/// <param name="item">What is bought.</param>
/// <param name="amount">How many.</param>
/// <param name="modifiedPrice">Takes the place of the item's own.</param>
public abstract class BuyItemCommand(IShopItem item, int amount, IPrice? modifiedPrice)
    : BasePaymentRequest(() => modifiedPrice ?? item.Price, amount)
{
    public override string CommandName => "buyItem";

    protected IShopItem Item => item;

    public override PaymentFailure ValidatePrice()
    {
        if (IsOffered) return base.ValidatePrice();

        ShowFailure(PaymentFailure.Invalid);
        return PaymentFailure.Invalid;
    }

    /// <summary>The shop sells the player that many, if he can pay.</summary>
    protected virtual bool IsOffered => Amount > 0;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Sounds.PlaySound("buy");
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("id", item.Id);
        data.Add("amount", Amount);
        data.Add("shop_type", item.Type);
    }
}
