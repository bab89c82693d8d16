/*
 * Lets one player live through a year of events in the order of their start. For each event he
 * quits, the clock moves to two hours after its start, and he returns; then the test compares the
 * modifiers of game and server and does what that kind of event offers. The field owed carries the
 * words about a cashback from one round to the next, where they are expected after the start. At
 * the end a day without events must show nothing left over.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.Events.Cashbacks;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Progress.Events.Doors;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Events;

/// <summary>A player looks in during each event of a year.</summary>
public sealed class YearTests : PlayTest
{
    /// <summary>What he is to hear after a cashback.</summary>
    private string? owed;

    /// <summary>
    /// One decoration for each hunt of the year. They are placed at the start, and Use picks the
    /// one whose event id fits, so exactly one must match each hunt.
    /// </summary>
    private static readonly string[] Eggs = ["deco_event_spring_egg", "deco_event_summer_castle", "deco_event_pumpkin", "deco_event_snowman"];

    [Fact]
    public void Each_event_begins_can_be_used_and_ends_and_leaves_nothing_behind()
    {
        game.Events = true;
        game.Start(player => player.Level(20).Coins(100_000).Diamonds(500).Watered().Place(Eggs[0], 28, 28).Place(Eggs[1], 30, 28)
            .Place(Eggs[2], 33, 28).Place(Eggs[3], 28, 31));
        var templates = game.Server.Services.GetRequiredService<EventTemplates>();
        // Templates without a start date are left out. Sorting by it lets the clock move forward
        // from one event to the next.
        var year = templates.GetEventTemplates().Where(template => template["start_date"] is not null)
            .OrderBy(template => (long)template["start_date"]!).Select(template => (string)template["_id"]!).ToList();
        // Guards against a list so short that the loop would prove little.
        Assert.True(year.Count > 30);
        var seasons = new HashSet<long>();

        foreach (var id in year)
        {
            game.Quit();
            game.PassUntil(id, hours: 2);
            game.Start();
            // What was spent in a cashback is announced at a later start, so the round after it
            // looks for the words. This must happen before the popups are closed below.
            if (owed is { } words) game.Until(() => IsTold(words), "he is told what he gets back");
            owed = null;
            game.ClosePopups();
            Assert.True(game.CurrentEvents.IsEventActive(id), id);
            // Both sides work out their modifiers on their own, and a difference would mean that
            // the player is shown something other than the server reckons with.
            Assert.Equal(
                Effects.Of(game.OnServer(player => game.Server.Services.GetRequiredService<PlayerModifiers>().For(player))),
                Effects.Of(ModifierProvider.Current));
            Use(id);
            seasons.Add(game.Service<ISeasonPassManager>().UserData.ExpireStandard.ToLong());
        }
        // The set holds the different end dates of the season pass met on the way, so its size is
        // the number of seasons.
        Assert.InRange(seasons.Count, 4, 5);

        // A quiet day
        game.Quit();
        // The day before the first event comes round again, after the last one of the year.
        game.PassUntil(year[0], hours: -24);
        game.Start();
        game.Run(1);
        Assert.Empty(game.CurrentEvents.CurrentEvents);
        Assert.Empty(game.CurrentEvents.EventShop);
        Assert.Empty(game.Service<IUserManager>().User.RedeemedEventCalendarDays);
        Assert.All(Eggs, egg => Assert.Null(game.Thing(egg).GetModule<DecorationDataProvider>()!.Data.EventCurrencyDropTime));
    }

    private void Use(string id)
    {
        var template = game.CurrentEvents.GetUserEvent(id)!.Template!;
        // Kinds without a case here need no more than to be active, which the caller has checked.
        switch (template)
        {
            case CashbackEvent:
                var before = game.Balance(Currency.Premium);
                Buy(item => item is { Price: IPrice { Currency: Currency.Premium, Amount: > 0 and < 30 } });
                var spent = before - game.Balance(Currency.Premium);
                // A tenth, rounded up: for 25 diamonds (25 + 9) / 10 gives 3, for 20 it gives 2.
                owed = $"You have spent {spent} diamonds and get {(spent + 9) / 10} back.";
                break;
            case CalendarEvent:
                game.SeeWindow(nameof(CalendarEventWindow));
                game.ClosePopups();
                game.Click("1");
                Assert.Equal([1], game.Service<IUserManager>().User.RedeemedEventCalendarDays);
                break;
            case DecoEvent:
                game.SeeWindow(nameof(DecoEventWindow));
                game.CloseWindow();
                game.ClosePopups();
                var egg = game.Thing(Eggs.Single(egg => game.Thing(egg).GetModule<DecorationDataProvider>()!.Template.EventInfo!.EventId == id));
                // A season may have ended, too.
                game.Run(4);
                game.ClosePopups();
                game.ClickPin(egg);
                // One drop gives 4. As the balance must be exactly that, nothing may be left from
                // the hunt before.
                Assert.Equal(4, game.Balance(Currency.Event));
                break;
            case DiscountEvent sale when sale.GetDiscountsOfType<ShopCategoryDiscount>().FirstOrDefault() is { } discount:
                Buy(item => item.Categories.Contains(discount.ShopCategory) && item.Price is { Discounted: true });
                break;
        }
        game.SendBatch();
    }

    /// <summary>
    /// Asked again and again by Until. The words are looked for first, and only if they are missing
    /// is the popup in front closed, so that the next one can come up.
    /// </summary>
    private bool IsTold(string words)
    {
        if (game.Shows(words)) return true;
        if (TestGame.FrontPopup is { IsOpen: true } other) other.Close();
        return false;
    }

    private void Buy(Predicate<ProductShopInfo> wanted)
    {
        // Items that belong to an event or are still locked are passed over. First throws if
        // nothing fits, so an event with nothing to buy fails the test.
        var item = game.Shop.GetItems().OfType<ProductShopInfo>().First(item =>
            wanted(item) && item.EventId is null && item.GetLockedState() == ShopItemLockedReason.Unlocked);
        var bought = false;
        game.Shop.BuyItem(item, 1, onBuyHandled: done => bought = done);
        Assert.True(bought, item.Translation);
    }
}
