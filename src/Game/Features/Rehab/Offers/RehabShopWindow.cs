/*
 * Draws the current offer and passes the player's clicks on to the shop service, without changing
 * the offer itself. Refresh fills the three places and the buttons whenever the service announces
 * a change, and a timer keeps the remaining time and the reroll price up to date in between.
 * Everything is read through Offer, which is null as soon as the offer is incomplete or over, so
 * an expired one looks the same as none.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>The three patients on offer, how long they wait, and what it costs to take all or to see others.</summary>
public class RehabShopWindow : BaseWindow<RehabShopWindowAction>
{
    private IRehabShopService service = null!;

    public RehabShopItem ExclusiveSlot = null!, ShopSlot = null!, PersonalSlot = null!;
    public PriceButton BuyAllButton = null!, RerollButton = null!;
    public Text TimeText = null!, BuyAllBonusText = null!;
    public SceneObject DiscountDisplay = null!, TimeDisplay = null!;

    /// <summary>None unless it can be bought from.</summary>
    private VORehabShopOffer? Offer => service.HasValidOffer ? service.CurrentOffer : null;

    [Operation]
    public void OnBuyAllClicked() => service.BuyAllItems();

    [Operation]
    public void OnRerollClicked() => service.RerollOffer();

    [Operation]
    public void OnInfoClicked() => Bus.Publish(new ShowTipMessage(this, "tip_rehab_station_offers"));

    /// <summary>It leads back to the shop.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        Services.GetService<IShopManager>().OpenShop(null);
    }

    /// <summary>The shop would push the menu away again.</summary>
    protected override void MakeRoom(ShowContextMenuMessage opened) => base.OnClosed();

    protected override void registerServices()
    {
        base.registerServices();
        // Offer reads this field, so it has to be set before the first Refresh.
        service = Services.GetService<IRehabShopService>();
    }

    protected override void Init()
    {
        base.Init();
        // A purchase isn't drawn by the click: the service announces it, and this brings the
        // places up to date.
        ListenTo<RehabShopOfferChangedMessage>(_ => Refresh());
        Refresh();
        StartTimer(1);
        Services.GetService<IStatistics>().Raise(Tallies.WindowOpened("rehab_shop"));
    }

    protected override void OnTimerTick()
    {
        // No message comes when the time runs out, so the tick has to notice it. TimeDisplay is
        // still on from the last Refresh, which turns it off; later ticks therefore don't refresh
        // again.
        if (Offer is null && TimeDisplay.ActiveSelf) Refresh();
        else ShowTime();
    }

    private void Refresh()
    {
        var offer = Offer;
        // Each place is looked up by its category, not by its position in the list. Without an
        // offer all three get null and go empty.
        ExclusiveSlot.DisplayData(offer?.Offers.ExclusiveItem);
        ShopSlot.DisplayData(offer?.Offers.ShopItem);
        PersonalSlot.DisplayData(offer?.Offers.PersonalItem);
        BuyAllButton.Amount = StringUtils.FormatNumber(offer?.PriceAmount ?? 0);
        BuyAllBonusText.Content = $"-{StringUtils.FormatPercent(offer?.Discount ?? 0)}";
        // The clock, the discount and the reroll button go together with the offer. OnTimerTick
        // also reads the state of the clock to see whether the end has been drawn.
        TimeDisplay.ActiveSelf = DiscountDisplay.ActiveSelf = RerollButton.Interactable = offer is not null;
        // Taking all is possible only while none has been bought. Without an offer the left side
        // is null, and null == false gives false, so the button is off then too.
        BuyAllButton.Interactable = offer?.Offers.Exists(static item => item.WasBought) == false;
        ShowTime();
    }

    /// <summary>
    /// The reroll price depends on the time left, so it is worked out again at each tick together
    /// with the clock; without an offer both read 0.
    /// </summary>
    private void ShowTime() => (TimeText.Content, RerollButton.Amount) = Offer is { } offer
        ? (DateUtils.timeSpanString(offer.OfferEnd.GetRemainingSeconds()), $"{offer.CalculateRerollCost()}") : ("0", "0");
}
