/*
 * Lists the event windows and popups to be photographed, each with the data it needs.
 * InitializeWindows prepares the user's opened doors, balance and event shop; Sample then fetches
 * a template by id and moves its dates around the present, and Joined wraps it for windows that
 * want a user event. The templates must have been received before, as Sample reads them from the
 * event manager.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Events.Boosters;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Progress.Events.Cashbacks;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Progress.Events.Donations;
using Halvorn.Fennic.Progress.Events.Doors;
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Rules.Economy;
using System.Collections;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Shows the windows of the events for their pictures, as if one of each kind had begun three days ago.</summary>
internal sealed class EventScreenshots : ScreenshotCatalogue
{
    private const int Day = 24 * 60 * 60;
    private const string Hunt = "19_10_se_halloween", Twins = "19_01_me_breeding";

    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Window<AddBreedingChanceEventWindow>(
            static () => new AddBreedingChanceEventWindowAction(Sample<AddBreedingChanceEvent>("19_02_me_love"))),
        Window<BoosterEventWindow>(static () => new BoosterEventWindowAction(Sample<BoosterEvent>("19_10_me_booster"))),
        Window<BreedingEventSpecialWindow>(static () => new BreedingEventWindowAction(Sample<BreedingEvent>(Twins))),
        Window<BreedingEventWindow>(static () =>
        {
            // The same event as for the special window, but without animals or an enclosure type,
            // so that it favours none in particular.
            var forAll = Sample<BreedingEvent>(Twins);
            (forAll.AnimalIds, forAll.EnclosureType) = (null, null);
            return new BreedingEventWindowAction(forAll);
        }),
        Window<CalendarEventWindow>(static () => new CalendarEventWindowAction(Joined(Sample<CalendarEvent>("winter_cal_2018")))),
        Window<CashbackEventWindow>(static () =>
        {
            // The threshold is worked out from the wizard's template, so SetTemplate has to come
            // first.
            var (cashback, wizard) = (Sample<CashbackEvent>("19_03_cb_ice"), new CashbackEventWizard());
            wizard.SetTemplate(cashback);
            return new CashbackEventWindowAction(cashback, wizard.GetCurrentThreshold());
        }),
        Window<DecoEventWindow>(static () => new DecoEventWindowAction(Joined(Sample<DecoEvent>(Hunt)))),
        Window<DecoEventEndWindow>(static () => new DecoEventWindowAction(Joined(Sample<DecoEvent>(Hunt), active: false))),
        Window<DiscountEventWindow>(static () => new DiscountEventWindowAction(Sample<DiscountEvent>("19_02_me_mayor_upgrades"))),
        Window<EventShopWindow>(static () => new EventShopWindowAction(Sample<DecoEvent>(Hunt))),
        Window<GuildDonationEventWindow>(
            static () => new GuildDonationEventWindowAction(Sample<GuildDonationEvent>("guild_event_donation"))),
        Window<XpEventWindow>(static () => new XpEventWindowAction(Sample<XpEvent>("19_05_me_exp_turtle"))),
        Popup<BoostedAnimalsListNotification>(
            static () => new BoostedAnimalsListNotificationData(FavouredAnimals.Of(null, EnclosureType.Savanna)) { Title = FavouredTitle }),
        Popup<BoostedVariantsListNotification>(static () =>
        {
            // The variants list below reads Variants[0] of each animal, which would throw for one
            // without variants. At most three are taken.
            var animals = FavouredAnimals.Templates.Where(static animal => animal.Variants.Count > 0).Take(3).ToList();
            return new BoostedVariantsListNotificationData(animals, [.. animals.Select(static animal => animal.Variants[0])])
            {
                Title = FavouredTitle,
            };
        }),
    ];

    private static string FavouredTitle => Loca.Get("breeding_chance_description_title_event");

    private static IEventManager Events => ServiceLocator.GetService<IEventManager>();

    public override IEnumerator? InitializeWindows()
    {
        // Changes the current user's own record. Day 2 is left out, so the calendar has an
        // unopened past door between two opened ones.
        ServiceLocator.GetService<IUserManager>().User.RedeemedEventCalendarDays = [1, 3];
        Do(new GrantBalanceAction { Currency = Currency.Event, Amount = 250 });
        // GetBuyAmount finds an entry by comparing RewardId with the item's id as text, hence the
        // conversion to a string.
        Events.EventShop.AddRange(Sample<DecoEvent>(Hunt).Rewards.Select(static reward => new VOEventReward { RewardId = $"{reward.Id}" }));
        return null;
    }

    /// <summary>
    /// Starts 259200 seconds ago, ends in 432000 and is removed in 691200: three days back, five
    /// and eight ahead. An id that isn't found, or that belongs to another kind of event, makes the
    /// step fail.
    /// </summary>
    private static T Sample<T>(string id) where T : VOEventTemplate => (T)((T)Events.GetEventTemplate(id)!)
        .At(EpochTime.FromDelta(-3 * Day), EpochTime.FromDelta(5 * Day), EpochTime.FromDelta(8 * Day));

    /// <summary>
    /// Builds the user event by hand, without a command and without adding it to the manager, so
    /// GetUserEvent doesn't know it.
    /// </summary>
    private static VOUserEvent Joined(IEventTemplate template, bool active = true) =>
        new() { EventId = $"{template.Id}", Active = active, Template = template };
}
