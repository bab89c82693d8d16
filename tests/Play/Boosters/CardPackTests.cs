/*
 * Buys, opens and plays card packs in a running game, with packs put into the player's account
 * through the server's BoosterPacks where a test needs them. A test usually opens a pack from the
 * menu, lets DealCards click the chest and wait for the cards, and uncovers some with Turn. Pack
 * then tells what the game has recorded and Cards what lies on the table. Three cards of a pack
 * are free and a further one costs a key, which is why Turn(3) so often comes before the step that
 * matters.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Boosters;

/// <summary>The player buys card packs, opens them and turns their cards over.</summary>
public sealed class CardPackTests : PlayTest
{
    private const string Key = "booster_key";

    /// <summary>
    /// Collected anew at each use, because a restart or a reopened window brings other views. The
    /// game window has to exist, or this throws.
    /// </summary>
    private List<BoosterItemViewModel> Cards =>
        [.. game.Host.World.Find<BoosterGameWindow>()!.ItemList.Object.FindAllBelow<BoosterItemViewModel>()];

    /// <summary>
    /// Single makes it a condition that exactly one pack is in play. Reading it before a pack is
    /// opened, or after its cards were taken, throws.
    /// </summary>
    private VOBooster Pack => game.Service<IBoosterManager>().GetCurrentUserBooster().Single(static pack => pack.IsInPlay);

    [Fact]
    public void A_pack_is_bought_and_its_cards_are_the_same_after_a_crash()
    {
        game.Start(player => player.Level(12).Diamonds(30).Features("booster").Stock(Key));
        game.ChooseFromMenu("Card packs");
        game.Picture("boosters-shop");
        game.Click("12");
        game.Picture("boosters-buy");
        game.Answer("Yes");
        // The pack costs 12 of the 30 diamonds.
        Assert.Equal(18, game.Balance(Currency.Premium));
        game.Click("Open (1)");
        game.Run(2);
        game.Picture("boosters-chest");
        game.Click("ChestViewModel");
        game.Run(0.6);
        game.Picture("boosters-burst");
        Until(Shown);
        // Identity and product are noted without the opened state, which changes with the turns
        // that follow. The order counts too, as the lists are compared item by item.
        var drawn = Pack.Items.ConvertAll(static card => $"{card.Id} {card.ProductId}");
        Turn(3);
        game.Picture("boosters-cards");
        // The three turns have to reach the server before the game is killed, or they could be
        // lost and Revealed would not be 3 afterwards.
        game.SendBatch();

        game.Kill();
        game.Start();
        game.Until(() => game.Shows("Click the chest!"), "the pack is back on the table");
        Assert.Equal(drawn, Pack.Items.ConvertAll(static card => $"{card.Id} {card.ProductId}"));
        Assert.Equal(3, Pack.Revealed);
        DealCards();
        game.Run(2);
        // The fourth card, and so the first that takes a key: Revealed goes from 3 to 4 and the
        // one key is gone.
        Turn(1);
        game.Picture("boosters-key");
        Assert.Equal((4, 0), (Pack.Revealed, game.Held(Key)));

        // Noted while the pack still exists, as it is gone once the cards are taken.
        List<string> won = [.. Pack.Items.Where(static card => card.Opened).Select(static card => $"{card.ProductId}")];
        game.Click("ButtonPhotoShare");
        game.Popup<PhotoShareNotification>();
        game.Picture("boosters-photo");
        game.Popup<PhotoShareNotification>().Close();
        game.Run(1);
        game.Click("Take the cards");
        game.Until(() => !game.Shows("Take the cards"), "the game is over");
        game.Run(5);
        Assert.NotEqual(SoundList.BG_LOADINGSCREEN, game.Service<IMusicManager>().GetCurrentSoundLoop());
        game.Restart();
        // Counts equal products together: if two of the four cards show the same product, he must
        // hold 2 of it, not 1. Held wants the id without its leading "product_".
        Assert.All(won.CountBy(static id => id), product => Assert.Equal(product.Value, game.Held(product.Key["product_".Length..])));
        Assert.Empty(game.Service<IBoosterManager>().GetCurrentUserBooster());
    }

    [Fact]
    public void Who_turns_over_card_after_card_spends_no_key_before_he_has_seen_the_locks()
    {
        game.Start(player => player.Level(12).Features("booster").Stock(Key, 5)
            .With(owner => player.Feature<BoosterPacks>().AddBooster(owner, "booster_ingame", ReportedIds.None)));
        game.ChooseFromMenu("Card packs");
        game.Click("Open (1)");
        DealCards();
        // The clicks follow each other without waiting for a card to turn, unlike in Turn. Five
        // clicks on closed cards must open three and leave all five keys, so the last two are
        // without effect.
        foreach (var card in Cards.Take(5)) game.Click(card.Button!);
        game.Run(2);
        Assert.Equal((3, 5), (Pack.Revealed, game.Held(Key)));
        Turn(1);
        Assert.Equal((4, 4), (Pack.Revealed, game.Held(Key)));
        game.Click("Take the cards");
    }

    [Fact]
    public void A_stored_pack_opens_and_a_full_cupboard_takes_no_more()
    {
        // Hides the property of the same name within this test, where Pack is the product's id and
        // not the pack in play.
        const string Pack = "booster_ingame";
        game.Start(player => player.Level(12).Diamonds(100).Features("booster").Stock(Pack, 2).With(owner =>
        {
            for (var i = 0; i < 48; i++) player.Feature<BoosterPacks>().AddBooster(owner, Pack, ReportedIds.None);
        }));
        game.ChooseFromMenu("Card packs");
        game.Click("12");
        game.Popup<StandardNotification>();
        game.Picture("boosters-limit");
        game.Answer("OK");
        // The same purchase goes straight to the server, past the window that has just refused it,
        // so the limit is shown to hold there as well.
        game.Refuses("as many packs", player => game.Server.Services.GetRequiredService<BoosterPacks>()
            .BuyBooster(player, Pack, MongoId.CreateNew().Value!, isProduct: false, new BalancePrice(12, Currency.Premium)));

        // The 50 are 2 packs from the stock and 48 that were added as boosters. Opening takes one
        // from the stock first, which leaves 1 and 48.
        game.Click("Open (50)");
        game.Until(() => game.Shows("Click the chest!"), "the chest is there");
        Assert.Equal((1, 48), (game.Held(Pack), game.Service<IBoosterManager>().GetBoosterAmount(Pack)));

        DealCards();
        Turn(3);
        game.Click(Cards.First(static card => !card.Item!.Opened).Button!);
        game.Answer("Buy");
        // The key cost 4 of the 100 diamonds and is still in hand: buying it does not turn the
        // card. The turn that follows uses it up.
        Assert.Equal((1, 96), (game.Held(Key), game.Diamonds));
        Turn(1);
        Assert.Equal(0, game.Held(Key));
    }

    [Fact]
    public void Cards_that_are_taken_do_not_come_back_after_a_window_that_lay_over_them()
    {
        game.Start(player => player.Level(12).Features("booster")
            .With(owner => player.Feature<BoosterPacks>().AddBooster(owner, "booster_ingame", ReportedIds.None)));
        game.ChooseFromMenu("Card packs");
        game.Click("Open (1)");
        game.Until(() => game.Shows("Click the chest!"), "the chest is there");
        game.Run(1);
        // Sent by hand, although no bank window was opened here. Whatever brings the pack back
        // after such a window is thereby set going while the chest is on the table, and must not
        // reopen it once the cards are taken.
        game.Service<IMessageBus>().Publish(new WindowClosedMessage(this, typeof(BankWindow)));
        game.TakeCards();
        game.Run(2);
        Assert.Null(game.Service<INavigator>().CurrentNavigate);
    }

    [Fact]
    public void Who_lacks_the_diamonds_for_a_key_is_led_to_them_and_finds_the_same_cards_afterwards()
    {
        game.Start(player => player.Level(12).Diamonds(0).Features("booster")
            .With(owner => player.Feature<BoosterPacks>().AddBooster(owner, "booster_ingame", ReportedIds.None)));
        game.ChooseFromMenu("Card packs");
        game.Click("Open (1)");
        DealCards();
        Turn(3);
        // Here the opened state is compared as well, since no card is turned between the two
        // readings.
        var drawn = Pack.Items.ConvertAll(static card => $"{card.Id} {card.Opened}");
        game.Click(Cards.First(static card => !card.Item!.Opened).Button!);
        game.Answer("Not enough money");
        game.Until(() => game.Window is PremiumShopWindow, "the diamond shop is open", 1);
        game.Picture("boosters-diamonds");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        // The pack comes back with its chest closed, so it has to be clicked again although the
        // cards were already drawn and three of them turned.
        DealCards();
        Assert.Equal(drawn, Pack.Items.ConvertAll(static card => $"{card.Id} {card.Opened}"));
        game.Picture("boosters-again");
        game.Click("Take the cards");
        game.Run(2);
        Assert.Null(game.Service<INavigator>().CurrentNavigate);
    }

    [Fact]
    public void A_key_that_flies_when_the_run_breaks_down_turns_nothing_over_in_the_next()
    {
        game.Start(player => player.Level(12).Features("booster").Stock(Key)
            .With(owner => player.Feature<BoosterPacks>().AddBooster(owner, "booster_ingame", ReportedIds.None)));
        game.ChooseFromMenu("Card packs");
        game.Click("Open (1)");
        DealCards();
        Turn(3);
        game.Click(Cards.First(static card => !card.Item!.Opened).Button!);
        // Follows the click at once, before the card has turned. Afterwards neither half of the
        // move may remain: still three cards revealed, and the key back in hand.
        game.BreakDown();
        DealCards();
        Assert.Equal((3, 1), (Pack.Revealed, game.Held(Key)));
    }

    [Fact]
    public void After_two_packs_in_a_row_the_music_of_the_park_is_back()
    {
        game.Start(player => player.Level(12).Features("booster").With(owner =>
        {
            for (var i = 0; i < 2; i++) player.Feature<BoosterPacks>().AddBooster(owner, "booster_ingame", ReportedIds.None);
        }));
        var music = game.Service<IMusicManager>();
        // Gives the park's music time to begin, as the loop noted next is the measure for the end
        // of the test.
        game.Run(5);
        var usual = music.GetCurrentSoundLoop();
        game.ChooseFromMenu("Card packs");
        game.OpenPack();
        // Asks for the shop half a second after the first cards were taken, so that the second
        // pack begins while the first may still be ending.
        game.Service<IBoosterManager>().OpenBoosterWindow();
        game.Run(0.5);
        game.OpenPack();
        game.Run(10);
        Assert.Equal(usual, music.GetCurrentSoundLoop());
    }

    [Fact]
    public void The_next_pack_has_a_chest_of_its_own_however_soon_it_comes()
    {
        game.Start(player => player.Level(12).Features("booster").With(owner =>
        {
            var packs = player.Feature<BoosterPacks>();
            packs.AddBooster(owner, "booster_ingame", ReportedIds.None, amount: 2);
            // Both packs are opened on the server before the game is seen, so both wait for the
            // table. The first also gets its three turns there and can be taken at once, which
            // brings the second as soon as possible.
            foreach (var pack in packs.Boosters(owner)) packs.OpenBooster(owner, pack.Id);
            foreach (var card in packs.Boosters(owner)[0].Items.Take(3)) card.Opened = true;
        }));
        DealCards();
        game.Click("Take the cards");
        DealCards();
    }

    [Fact]
    public void At_weekends_some_cards_are_likelier()
    {
        game.Start(player => player.Level(12).Features("booster"));
        game.Quit();
        // Days until Saturday, which is 6 in DayOfWeek: on a Wednesday (6 - 3 + 7) % 7 = 3, on a
        // Saturday 0, on a Sunday 6. The game is closed meanwhile and starts on the new day.
        game.Pass(TimeSpan.FromDays((DayOfWeek.Saturday - game.Now.DayOfWeek + 7) % 7));
        game.Start();
        game.ChooseFromMenu("Card packs");
        game.Run(2);
        game.Picture("boosters-weekend");
        game.Click("BoosterProduct");
        // The lions and penguins of this weekend come only to who is further up.
        Assert.Equal(1, game.Popup<BoostedItemsNotification>().GetData() is BoostedItemsNotificationData data ? data.BoostedItems.Count : 0);
        game.Answer("OK");
    }

    [Fact]
    public void An_indoor_park_has_no_packs_and_no_parts_before_its_task()
    {
        game.Start(player => player.Level(25).Features("booster").Park("park_terra"));
        game.Go("park_terra");
        game.ChooseFromMenu("Card packs");
        Assert.Equal("No cards here yet", game.Popup<StandardNotification>().GetData()!.Title);
        game.Picture("boosters-terra");
        game.Answer("OK");
        game.ChooseFromMenu("Parts");
        Assert.Equal("No parts here yet", game.Popup<StandardNotification>().GetData()!.Title);
    }

    /// <summary>
    /// Serves fresh packs and those that come back after a restart, since both begin with the
    /// chest.
    /// </summary>
    private void DealCards()
    {
        game.Until(() => game.Shows("Click the chest!"), "the chest is there");
        game.Run(1);
        game.Click("ChestViewModel");
        Until(Shown);
    }

    /// <summary>
    /// Looks at the first card: it is ready when it can be clicked, or when it was opened earlier
    /// and needs no click. An empty list does not match, so waiting goes on until there are cards.
    /// </summary>
    private bool Shown() => Cards is [{ Button.Usable: true } or { Item.Opened: true }, ..] && game.Shows("ItemOverview");

    private void Until(Func<bool> condition) => game.Until(condition, "the cards lie on the table");

    /// <summary>
    /// The closed cards are picked before the first click, and each must have turned before the
    /// next is clicked, so none of the clicks is lost. From the fourth card of a pack on, the
    /// player needs a key for each. If fewer cards are closed than asked for, fewer are turned.
    /// </summary>
    private void Turn(int count)
    {
        foreach (var card in Cards.Where(static card => !card.Item!.Opened).Take(count).ToList())
        {
            game.Click(card.Button!);
            game.Until(() => card.Item!.Opened, "the card is turned over");
        }
        game.Run(2);
    }
}
