using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Buys one piece of something in the season's shop.</summary>
/// <param name="product">What it is.</param>
/// <param name="from">Where it flies from, seen from the middle of the canvas.</param>
public sealed class BuySeasonPassShopItemRequest(VOSeasonPassShopProduct product, Vector2 from)
    : BasePaymentRequest(new VOPrice(product.Price, Currency.Season_pass))
{
    private List<Dictionary<string, object?>> made = [];

    public override string CommandName => "buySeasonPassShopItem";

    private static ISeasonPassManager Season => ServiceLocator.GetService<ISeasonPassManager>();

    /// <summary>The next season may have begun, and some things go with theirs.</summary>
    protected override bool IsStillPossible => Season.Sells(product);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        made = product.Actions.ExecuteAll();
        (product.Actions.FirstOrDefault() as IVisualizableAction)?.PlayExecuteEffect(from);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("shop_product_id", product.ID);
        data.Add("season_pass_id", Season.GetSeasonPassID());
        data.Add("action_params", made);
    }
}
