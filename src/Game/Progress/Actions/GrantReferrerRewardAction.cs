/*
 * Looks up a promo reward by its identifier, announces it in a popup and then books its currencies
 * and products. The ids of the warehouse stacks are collected along the way, and AddParams reports
 * them, so it has to run after Execute.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Promos;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives a player the present that he was promised in his invitation.</summary>
public class GrantReferrerRewardAction : VOAction
{
    private List<string> stackIds = [];

    [ExcelField("promo_rewards", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string PromoRewardId { get; set; } = "";

    public override bool IsSupported => ServiceLocator.HasService<IPromoManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        // Cleared before the lookup, so that an unknown reward reports an empty list and a
        // repeated run doesn't carry over earlier ids.
        stackIds = [];
        if (ServiceLocator.GetService<IPromoManager>().GetPromoReward(PromoRewardId) is not { } reward) return;
        Bus.Show(new ShowPopupMessage(
            this, typeof(RefRewardNotification), [new(Loca.Get("alert_button_ok"), null)],
            new RefRewardNotificationData { PromoReward = reward }));
        // Currencies are gathered first, so the balance is updated once for the whole reward.
        var change = new BalanceChange();
        foreach (var (currency, amount) in reward.GrantedCurrencies) change[currency] = amount;
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(change);
        foreach (var entry in reward.GrantedProducts)
            stackIds.Add($"{Warehouse.AddProduct(entry.ProductId, entry.Amount, increaseXpCount: true).Id}");
    }

    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["user_product_ids"] = stackIds;
}
