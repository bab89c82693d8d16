/*
 * Fills the popup from its data: first title and text, then the present, whose currencies and
 * products are turned into actions because the reward list takes those.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Promos;

/// <summary>The popup that shows an invited player his present.</summary>
public sealed class RefRewardNotification : AbstractNotification<RefRewardNotificationData>
{
    public ListConfig Rewards = null!;

    protected override void ProcessData(RefRewardNotificationData data)
    {
        (Frame.Title, Content!.Content) = (Loca.Get("ref_reward_title"), Loca.Get("ref_reward_text"));
        var present = data.PromoReward;
        // Currencies come before products. The actions are made to be shown, and this method
        // doesn't execute them.
        IAction[] rewards =
        [
            .. present.GrantedCurrencies.Select(grant => new GrantBalanceAction { Currency = grant.Currency, Amount = grant.Amount }),
            .. present.GrantedProducts.Select(entry => new AddProductAction { ProductId = entry.ProductId, Amount = entry.Amount }),
        ];
        Rewards.ShowRewards(rewards);
    }
}
