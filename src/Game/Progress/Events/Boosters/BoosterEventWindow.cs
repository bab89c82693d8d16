/*
 * Shows an event's pack bundles with its two bonus texts and sells them. Init fills the texts and
 * the list; OnBuyBooster checks the buying limit, then lets a BuyEventBoosterRequest ask for
 * confirmation and hands it to the payment manager. The card service is looked up anew at each
 * use, and the list can be drawn without it.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>Sells card packs in bundles, and tells what else the event brings to collectors.</summary>
public sealed class BoosterEventWindow : EventWindow<BoosterEventWindowAction>
{
    public Text DustText = null!, PartsText = null!;
    public ListConfig BoosterListConfig = null!;

    protected override BoosterEvent Event => WindowAction!.CurrentEvent;

    /// <summary>None in a game without cards.</summary>
    private static IBoosterManager? Boosters =>
        ServiceLocator.HasService<IBoosterManager>() ? ServiceLocator.GetService<IBoosterManager>() : null;

    [Operation]
    public void OnBuyBooster(IBoosterEventShopItem item)
    {
        // The limit is only quoted in the popup; CheckIfBuyable decides, for the whole bundle at
        // once.
        var (boosters, limit) = (Boosters!, (int)Const.Get("booster_limit"));
        var template = boosters.GetTemplate(item.BoosterId);
        if (!boosters.CheckIfBuyable(item.BoosterId, (uint)item.BoosterAmount))
        {
            var owned = boosters.GetBoosterAmount(item.BoosterId);
            ShowPopup(
                Loca.Get("booster_buylimit_reached_text", "limit", $"{limit}", "count_booster", $"{owned}",
                    "count_booster_product", $"{boosters.GetOpenableAmount(template) - owned}"),
                Loca.Get("booster_buylimit_reached_title"), Icons.ATTENTION);
            return;
        }

        // The event's id goes along so that the request can ask later whether the event is still
        // open.
        var request = new BuyEventBoosterRequest(boosters, item, $"{Event.Id}");
        request.ShowConfirmationPopup(
            Loca.Get("popup_buy_booster_title"),
            Loca.Get("popup_buy_booster_text", "content_desc", template.ContentDescriptionTranslation),
            _ =>
            {
                // Runs on confirmation, and redraws the list only if the payment went through.
                if (Services.GetService<IPaymentManager>().ExecuteRequest(request)) Refresh();
            }, template.IconSmall);
    }

    protected override void Init()
    {
        base.Init();
        // The bonus is stored with 100 as its base, so 150 is shown as 50.
        DustText.Content = Loca.Get("booster_event_dust_bonus", "bonus", $"{Event.DustBonus - 100}");
        // Stored as what remains to be paid: 80 is shown as a discount of 20.
        PartsText.Content = Loca.Get("booster_part_completion_discount", "discount", $"{100 - Event.PartCompletionDiscount}");
        Refresh();
    }

    private void Refresh() => BoosterListConfig.Show<IBoosterEventShopItem, BoosterEventShopItemViewModel>(
        Event.Boosters, static (cell, item) => cell.SetData(item, Boosters?.FindTemplate(item.BoosterId)));
}
