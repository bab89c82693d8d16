/*
 * Pays for the offer beside a shell's reward, puts the product into the warehouse and adds the
 * details to the command's data. ExecuteCommand has to run before AddTransferData, which needs the
 * id of the product just added.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>Buys what lies beside the reward of a shell.</summary>
public sealed class BuyShellgameOfferRequest : BasePaymentRequest
{
    private readonly int shellId;
    private readonly AddProductAction offer;
    /// <summary>
    /// Null until ExecuteCommand has run.
    /// </summary>
    private IUserProduct? bought;

    public BuyShellgameOfferRequest(int shellId, AddProductAction offer, IBasePrice price, int count) : base(price, count)
    {
        (this.shellId, this.offer) = (shellId, offer);
        BatchCategory = BatchType.Instant;
    }

    private static IShellgameManager Game => ServiceLocator.GetService<IShellgameManager>();

    public override string CommandName => "buyShellGameOffer";

    /// <summary>
    /// The offer must still belong to a shell of the active game and not be bought yet. Without an
    /// active game the comparison yields null == true, which is false.
    /// </summary>
    protected override bool IsStillPossible =>
        Game.ActiveShellgame?.Shells.Exists(shell => shell.Offer == offer) == true && !Game.OfferHasBeenBought(shellId);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // The product is added without raising the XP count.
        bought = ServiceLocator.GetService<IProductManager>().GetWarehouse()
            .AddProduct(offer.ProductId, offer.Amount, increaseXpCount: false);
        offer.PlayExecuteEffect(default);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("shell_id", shellId);
        data.Add("product_id", offer.ProductId);
        data.Add("user_product_id", bought!.Id);
        data.Add("amount", offer.Amount);
    }
}
