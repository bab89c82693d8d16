/*
 * Lists the priced packs of the current offer, each in a BoosterViewModel that calls back here to
 * buy. A purchase goes through the limit check, a confirmation popup and then the payment manager;
 * the message about changed packs redraws the list. The window also notes which pack is to be
 * opened next, and shows either the event button or a tip.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters.Commands;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Boosters;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>Sells the card packs of the player's park, and opens those that he has.</summary>
public sealed class BoosterWindow : BaseWindow<BoosterWindowAction>
{
    private const string HintType = "booster_window", HintText = "booster_window_hint";

    private IBoosterManager boosters = null!;

    public SwipeListConfig BoosterList = null!;
    public HintViewModel Hint = null!;
    public SceneObject EventButton = null!, TipText = null!;

    private BoosterEvent? CardEvent => Services.GetService<IEventManager>().GetActiveEventTemplate<BoosterEvent>();

    [Operation]
    public void OnBuyBooster(IBoosterTemplate template)
    {
        // Asked before a request is made, so a player at the limit gets the explanation instead of
        // a purchase.
        if (!boosters.CheckIfBuyable($"{template.Id}", 1))
        {
            ExplainLimit(template);
            return;
        }
        var request = new BuyBoosterRequest(
            boosters, template, template.GetPrice(Services.GetService<IUserLevelProvider>().Level!.Level, noProductPrice: true), 1);
        // Nothing is paid yet: the request is executed only in the callback of the popup.
        request.ShowConfirmationPopup(
            Loca.Get("popup_buy_booster_title"), Loca.Get("popup_buy_booster_text", "content_desc", template.ContentDescriptionTranslation),
            _ => Services.GetService<IPaymentManager>().ExecuteRequest(request), template.IconSmall);
    }

    [Operation]
    public void OpenEventWindow()
    {
        // Asked again at the click, as the event may have ended since the button was shown.
        if (CardEvent is { } running) Services.GetService<IEventManager>().GetEventWizard(running).OpenEventPopup();
    }

    protected override void registerServices()
    {
        base.registerServices();
        boosters = Services.GetService<IBoosterManager>();
    }

    protected override void Init()
    {
        base.Init();
        // Buying or opening a pack leaves the player on his page; only the first fill starts
        // afresh.
        ListenTo<BoosterAmountChangedMessage>(_ => Refresh(keepPage: true));
        Refresh(keepPage: false);
        SetEventInfo();
    }

    protected override void LateInit()
    {
        base.LateInit();
        Hint.Config = new(HintType, Loca.Get(HintText));
        Hint.Refresh();
    }

    protected override void OnWindowActionChanged()
    {
        base.OnWindowActionChanged();
        // An action without a pack, or no action, clears the earlier choice.
        boosters.CurrentBoosterToUnpack = WindowAction?.Booster;
        SetEventInfo();
    }

    /// <summary>
    /// Sorted by the template's own order. The last callback empties a cell that has no template,
    /// which hides it.
    /// </summary>
    private void Refresh(bool keepPage) => BoosterList.Show(
        boosters.AvailableTemplates.Where(static template => template.Prices.Count > 0).OrderBy(static template => template.Order),
        static (BoosterViewModel cell, IBoosterTemplate template) => cell.SetData(template), static cell => cell.SetData(null), keepPage);

    private void SetEventInfo()
    {
        EventButton.ActiveSelf = CardEvent is not null;
        // Just one of the two is seen at a time.
        TipText.ActiveSelf = !EventButton.ActiveSelf;
    }

    private void ExplainLimit(IBoosterTemplate template)
    {
        // The openable amount contains the packs themselves, so they are taken off to get the
        // products: 5 openable with 3 packs leaves 2 products.
        var (packs, limit) = (boosters.GetBoosterAmount($"{template.Id}"), Services.GetService<IGameConstants>().GetNumber("booster_limit"));
        ShowPopup(
            Loca.Get(
                "booster_buylimit_reached_text", "limit", $"{limit}", "count_booster", $"{packs}",
                "count_booster_product", $"{boosters.GetOpenableAmount(template) - packs}"),
            Loca.Get("booster_buylimit_reached_title"), Icons.ATTENTION);
    }
}
