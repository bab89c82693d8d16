/*
 * Fills a popup with the next level, its bonuses and its price, and starts the purchase when the
 * player agrees. ProcessData takes everything from the premium account manager, and the price from
 * the same static methods that BuyPremiumAccountLevelRequest uses for itself. Buy then creates
 * that request, which asks for confirmation before the payment manager executes it.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Offers the next level of the premium account for diamonds.</summary>
public sealed class BuyPremiumLevelUpNotification : AbstractNotification<StandardNotificationData>
{
    public Text BubbleText = null!, SwipeListLabel = null!, OldLevelText = null!, NewLevelText = null!;
    public ListConfig BonusList = null!;
    public PriceDisplayConfig PriceDisplay = null!;

    private IPremiumAccountManager Premium => Services.GetService<IPremiumAccountManager>();

    [Operation]
    public void Buy()
    {
        // A click that comes after the popup has closed must not start another purchase.
        if (!IsOpen) return;
        // The request notes the wanted level as it is created. If the player reaches that level
        // while the confirmation waits, the request is no longer possible.
        var request = new BuyPremiumAccountLevelRequest(Premium.GetPremiumAccount(), Premium.GetLevelManager());
        request.ShowConfirmationPopup(
            Loca.Get("buy_pma_level_confirm_title"), Loca.Get("buy_pma_level_confirm_text"),
            _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request), "icon_pma_premium_account_xp");
        Close();
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        var (account, levels) = (Premium.GetPremiumAccount(), Premium.GetLevelManager());
        var next = account.CurrentLevel + 1;
        var bonuses = Premium.GetBonusManager().GetBonusesForLevelOnly(next);
        BubbleText.Content = Loca.Get("popup_pma_buy_levelup_bubble_text", "level", $"{next}");
        SwipeListLabel.Content = levels.IsBeyondTier(next)
            ? Loca.Get("window_pma_level_buy_level_not_enough_text") : Loca.Get("popup_pma_buy_levelup_bonus_label", "level", $"{next}");
        (OldLevelText.Content, NewLevelText.Content) = ($"{account.CurrentLevel}", $"{next}");
        // A level without bonuses hides the label together with the list, whichever text the label
        // has.
        SwipeListLabel.Object.ActiveSelf = BonusList.Object.ActiveSelf = bonuses.Count > 0;
        BonusList.Show(bonuses, static (PremiumAccountBonusViewModel row, IPremiumAccountBonus bonus) => row.Bonus = bonus);
        // With 120 experience and a next level that needs 200, this is the price of 80.
        PriceDisplay.Price = BuyPremiumAccountLevelRequest.CalcPrice(BuyPremiumAccountLevelRequest.CalcNeededXp(levels, account));
    }
}
