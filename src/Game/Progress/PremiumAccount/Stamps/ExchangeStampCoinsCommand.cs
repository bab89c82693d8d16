/*
 * Exchanges stamp coins for a product in the warehouse. The base class drives the steps: the tier
 * must still be covered and the coins must suffice before ExecuteCommand pays and adds the
 * product. The data for the server is gathered last, as it needs the stack that came of it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>Pays for a product with stamp coins. Without enough of them, nothing happens.</summary>
public sealed class ExchangeStampCoinsCommand : AbstractCommand
{
    private readonly StampOffer offer;
    private readonly int amount;
    /// <summary>
    /// Null until ExecuteCommand has run; AddTransferData relies on it being set.
    /// </summary>
    private IUserProduct? stack;

    public ExchangeStampCoinsCommand(StampOffer offer, int amount) =>
        (this.offer, this.amount, BatchCategory) = (offer, amount, BatchType.Instant);

    public override string CommandName => "exchangeStampCoins";

    private static IBalanceProvider Balances => ServiceLocator.GetService<IBalanceProvider>();

    /// <summary>The account may have come to its end.</summary>
    protected override bool IsStillPossible =>
        ServiceLocator.GetService<IPremiumAccountManager>().GetLevelManager().Covers(offer.TierId);

    protected override void ValidateExecution()
    {
        // Checks the price for the whole amount. If it falls short, execution is never validated,
        // and ExchangeStampCoins reports false.
        if (Balances.HasSufficientBalance(offer.Price, amount) == PaymentFailure.None) ExecutionValidated();
    }

    protected override void ExecuteCommand()
    {
        Balances.PayPrice(offer.Price, amount);
        // A product had for coins earns no experience.
        stack = ServiceLocator.GetService<IProductManager>().GetWarehouse().AddProduct(offer.ProductId, amount, increaseXpCount: false);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("product_id", offer.ProductId);
        data.Add("user_product_id", stack!.Id);
        data.Add("amount", amount);
        data.Add("premium_tier", offer.TierId);
    }
}
