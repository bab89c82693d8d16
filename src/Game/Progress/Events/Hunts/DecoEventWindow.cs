/*
 * Runs the reward shop of a DecoEvent, both while its currency is collected and afterwards, when
 * it can only be spent. Init settles which of the two phases it is, and the deadline and texts
 * follow from that. Refresh redraws the balance and the reward cells, and runs again after a
 * purchase or a change of the event currency. A click on a cell checks the limit first and the
 * balance second, before it asks for an amount.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Here the player spends what the decorations of an event have dropped.</summary>
public class DecoEventWindow : EventWindow<DecoEventWindowAction>
{
    private IEventManager events = null!;
    private IBalanceProvider balances = null!;

    public Text Description = null!, CurrencyAmount = null!;
    public Image CurrencyIcon = null!;
    public Image? CharacterIcon;
    public Text? CurrencySpeechbubble;
    public SwipeListConfig RewardListConfig = null!;

    /// <summary>
    /// The action carries the player's event, and its template must be a DecoEvent or the cast
    /// throws.
    /// </summary>
    protected override DecoEvent Event => (DecoEvent)WindowAction!.CurrentEvent.Template!;

    /// <summary>Each season has its own.</summary>
    protected override string PictureName => $"{Event.ShopCategory}";

    /// <summary>The player still collects. He sees the end of that, and then how long he can spend it.</summary>
    private bool Collecting { get; set; }

    protected override EpochTime? Deadline => Collecting ? Event.EndDate : Event.RemoveDate;

    protected override string TimeLeftKey =>
        Collecting ? "window_event_deco_phase_collection_time_text" : "window_event_deco_phase_redeem_time_text";

    [Operation]
    public void RewardClicked(EventRewardViewModel cell)
    {
        // Empty cells have no reward. A reward without a record can't be bought either, and
        // Refresh has marked its cell with PreventBuying.
        if (cell.Reward is not { } reward || events.EventShop.Find(record => record.RewardId == reward.Id.Value) is not { } record) return;
        // Worked out once per click; the tests below and the question for the amount share it.
        var affordable = balances.GetMaxPossibleBuyAmount(reward.BasePrice);
        if (record.BuyAmount >= reward.BuyLimit)
            ShowPopup(Loca.Get("popup_event_buy_limit_reached_text"), Loca.Get("popup_buy_limit_reached_title"), Icons.ATTENTION);
        else if (affordable < 1) Services.GetService<IShopManager>().BuyItem(reward, 1, showConfirmation: true);
        else ParkQuestion.Ask(reward.Actions, AskHowMany);

        // The smaller of money and remaining limit counts: with money for 10, a limit of 5 and 2
        // already bought, the player can choose up to 3.
        void AskHowMany() => Bus.Show(new ShowPopupMessage(this, typeof(BuyItemNotification), null, new BuyItemNotificationData(reward)
        {
            Title = Loca.Get("buy_item_popup_how_many"), MaxBuyAmount = Math.Min(affordable, reward.BuyLimit - record.BuyAmount),
            BuyCommandAddedCallback = _ => Refresh(),
        }));
    }

    [Operation]
    public void ShowErrorMessage() => ShowPopup(Loca.Get("popup_portal_connection_error_content"));

    /// <summary>The Animal Hospital sells no decorations.</summary>
    [Operation]
    public void GotoShopClicked()
    {
        var (shop, category) = (Services.GetService<IShopManager>(), Event.ShopCategory);
        // False means that the journey doesn't take over, so the shop opens at once. Otherwise
        // OpenShop is left to the journey, and a second call here would be one too many.
        if (!OwnParkJourney.Offer(this, static park => park.Type != ParkType.Rehab, OpenShop)) OpenShop();

        void OpenShop() => shop.OpenShop(new([category]));
    }

    [Operation]
    public void ShowCurrencyShop() => Bus.Publish(new Navigate(
        this, typeof(EventShopWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance,
        windowAction: new EventShopWindowAction(Event)));

    /// <summary>
    /// Init ends in Refresh, which reads both services, so they must be fetched before it runs.
    /// </summary>
    protected override void registerServices()
    {
        base.registerServices();
        (events, balances) = (Services.GetService<IEventManager>(), Services.GetService<IBalanceProvider>());
    }

    protected override void Init()
    {
        // Deadline and TimeLeftKey depend on the phase, so it is settled before the base class
        // sets up the window.
        Collecting = WindowAction!.CurrentEvent.Active;
        base.Init();
        // Each event needs two texts of its own, one under "desc" for collecting and one under
        // "redeem_desc" for spending.
        Description.Content = Loca.Get($"{Event.Id}_{(Collecting ? "desc" : "redeem_desc")}");
        CurrencySpeechbubble?.Content = Loca.Get("window_event_deco_currency_ad_text", "currency", Event.GetCurrencyTranslation());
        CurrencyIcon.ShowIcon(Event.CurrencyIcon);
        CharacterIcon?.ShowIcon(Event.CharIcon);
        // Changes of other currencies are passed over, as neither the balance nor the cells here
        // depend on them.
        ListenTo<CurrencyChangedMessage>(change =>
        {
            if (change.Currency == Currency.Event) Refresh();
        });
        Refresh();
    }

    private void Refresh()
    {
        var balance = balances.GetBalance(Currency.Event);
        CurrencyAmount.Content = StringUtils.FormatNumber(balance);
        // Rewards whose First is null get no cell, and the dearest come first. The page is kept,
        // so that a purchase doesn't throw the player back to the start.
        RewardListConfig.Show(
            Event.Rewards.Where(static reward => reward.First is not null).OrderByDescending(static reward => reward.Price), (EventRewardViewModel cell, VOEventRewardTemplate reward) =>
            {
                // The record holds how many the player has bought. Without one the cell shows 0
                // and is then barred from buying, after its Refresh.
                var record = events.EventShop.Find(record => record.RewardId == reward.Id.Value);
                cell.Reward = reward;
                cell.Refresh(Event, balance, record?.BuyAmount ?? 0);
                if (record is null) cell.PreventBuying();
            }, static cell =>
            {
                // Clears a cell that has no reward to show, so that RewardClicked ignores it
                // instead of selling what it showed before.
                cell.Reward = null;
                cell.Refresh(null, 0, 0);
            }, keepPage: true);
    }
}
