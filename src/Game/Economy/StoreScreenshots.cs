/*
 * Lists the shop windows and reward popups to be shown for screenshots. A window is given by its
 * type alone, while a popup comes with a lambda that makes its data. The private members below
 * build the sample rewards and payment that several of these lambdas share. The special offer is
 * the exception that takes real content, from the config of its manager.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.BonusCodes;
using Halvorn.Fennic.Economy.LoginRewards;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Integrations.CrossPromotion;
using Halvorn.Fennic.Integrations.Rating;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy;

/// <summary>Shows what is sold and given for its pictures.</summary>
internal sealed class StoreScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// Each read builds a new list, but services and texts are asked for only when a lambda runs.
    /// The special offer takes the first bundle whether or not its period is running, so the config
    /// must hold at least one by then.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(PremiumShopWindow)),
        new(typeof(BankWindow)),
        new(typeof(BonusCodeWindow)),
        new(typeof(PiggyBankWindow)),
        new(typeof(PersonalizedOffersWindow)),
        Popup<ChoosePaymentRewardsNotification>(static () => new ChoosePaymentRewardsNotificationData { UserPayment = Sample() }),
        Popup<ExternalRewardReceivedNotification>(static () => new ExternalRewardReceivedNotificationData
        {
            Title = Loca.Get("popup_payment_successful_title"), Content = Loca.Get("popup_payment_successful_content"),
            ExternalRewardData = Sample(),
        }, "alert_button_ok"),
        Popup<FirstPaymentItemNotification>(static () => new FirstPaymentItemNotificationData
        {
            Item = new("welcome_gift", "icon_gift", SampleAction, null, null),
        }, "alert_button_premium_shop"),
        Popup<SpecialOffersNotification>(static () => new SpecialOffersNotificationData
        {
            Bundle = ServiceLocator.GetService<ISpecialOffersManager>().Bundles[0],
        }),
        Popup<LoginRewardNotification>(static () => new LoginRewardNotificationData { Rewards = [SampleAction] }, "alert_button_ok"),
        Popup<RewardCalendarNotification>(static () => new RewardCalendarNotificationData(), "button_redeem"),
        Popup<CrossPromotionNotification>(
            static () => new CrossPromotionNotificationData
            {
                Id = MongoId.CreateNew(), Background = IconUtils.GetIcon("icon_park_main_cardimage")!,
            }, "alert_button_ok"),
        Popup<RatingNotification>(
            static () => new RatingNotificationData { Title = Loca.Get("label_ratingtitle") }, "button_rating", "alert_button_not_now"),
    ];

    /// <summary>
    /// A new action at each read, so no two entries hold the same object.
    /// </summary>
    private static AddBoosterAction SampleAction => new() { BoosterId = "booster_friend", Amount = 1 };

    /// <summary>
    /// A payment that is already paid, with two choices of two items each: amounts 1 or 5, then 2
    /// or 4. The popup for choosing and the one for a received reward each get their own.
    /// </summary>
    private static VOUserPayment Sample() =>
        new() { Amount = 2, Payed = true, PaymentItemChoices = [[Item(1), Item(5)], [Item(2), Item(4)]] };

    /// <summary>
    /// The amount belongs to the item and not to the action inside: Item(5) still wraps an action
    /// that gives one booster.
    /// </summary>
    private static VOPaymentItemAmount Item(int amount) =>
        new() { Id = "payment_bongo_1x", Amount = amount, PaymentItem = new(SampleAction) };
}
