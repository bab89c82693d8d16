/*
 * Follows things from the shelf to the warehouse or the park, and checks what is paid, what is
 * refused and what the cards say. The steps come from ShopHands and PlayTest's game; a test sets
 * up the player in game.Start and then opens the shop. Some tests alter the data of the running
 * game, such as an event, a lock or the categories of the park, before the window is opened.
 * Others call Shop.BuyItem directly, where the callback or the balance tells the result. Expected
 * amounts are worked out from the coins or diamonds the player started with.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Conditions;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Shop;

/// <summary>The player looks through the shop, buys and builds.</summary>
public sealed class ShopWindowTests : PlayTest
{
    /// <summary>
    /// Without "product_", as Held, Card, Stock and Place take it; the shop and the stock entries
    /// want the prefix in front.
    /// </summary>
    private const string Daisy = "deco_flower_daisy";

    /// <summary>
    /// The query runs anew whenever it is read, so the same name shows the badges before and after
    /// an event begins.
    /// </summary>
    private IEnumerable<Badge> Indicators => game.Host.World.FindAll<ShopItemsNewIndicator>().Select(static news => news.Indicator);

    [Fact]
    public void What_is_bought_is_paid_once_and_lies_in_the_warehouse()
    {
        // With an empty warehouse the whole limit of 8 is free and the count at the end starts
        // from zero.
        game.Start(player => player.Level(9).Coins(900).With<Stock>(stock => stock.Stacks.Clear()));
        game.OpenShop();
        game.PictureOfProducts("shop-tiles");
        game.Click("Animals");
        game.PictureOfProducts("shop-animals");
        game.Click("All");
        game.Click("Decorations");
        game.PictureOfProducts("shop-flowers");

        // What he can't have yet shows no amount.
        game.Click("Poppies");
        game.Popup<BuyItemNotification>();
        game.Player.Press(Key.Escape);
        game.Click("Daisy patch");
        var popup = game.Popup<BuyItemNotification>();
        Assert.Equal(8, popup.AmountPager.MaxAmount);
        game.Player.Type("3");
        game.PictureOfProducts("shop-how-many");
        game.Click("Buy");
        // Calls Buy once more on the window that was just confirmed. The second call must not
        // count: three daisies at 4 coins leave 900 - 12 = 888, not 876.
        popup.Buy();
        game.Run(1);
        Assert.Equal(("3x", "3/8"), (game.Card(Daisy).Count.Label, game.Card(Daisy).Limit.Content));

        game.Restart();
        Assert.Equal((900 - 3 * 4, 3), (game.Balance(), game.Held(Daisy)));
    }

    [Fact]
    public void What_is_dragged_out_is_paid_when_it_is_set_down_and_the_shop_comes_back_at_it()
    {
        game.Start(player => player.Level(9).Coins(900));
        game.OpenShop("Decorations", "Trees");
        var tree = game.Cards[2].Item!;
        // Dragging closes the shop and starts the placing. Nothing is paid before ConfirmButton,
        // and the CancelButton after it turns down the next tree, which is offered at once.
        game.Drag(tree.Translation, 30, 32);
        Assert.Null(game.ShopWindow);
        Assert.Equal(900, game.Balance());
        game.Click("ConfirmButton");
        game.Click("CancelButton");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop to come back");
        Assert.Contains(game.Cards, card => card.Item == tree);
        game.Player.Press(Key.Escape);
        game.Run(1);

        // Its menu offers another one, which waits beside it.
        var name = $"{tree.Id}"["product_".Length..];
        // The park knows the tree by its name without the prefix of the shop, so "product_abc" was
        // cut to "abc".
        game.Click(game.Thing(name, 30, 32));
        game.Click("icon_shop_orange");
        game.Run(1);
        game.Click("ConfirmButton");
        game.Click("CancelButton");
        game.Restart();
        // Two trees were confirmed and two cancelled, so exactly two are paid.
        Assert.Equal(900 - 2 * tree.Price!.Amount, game.Balance());
    }

    [Fact]
    public void A_drag_along_the_shelf_turns_the_page_and_takes_nothing_out()
    {
        game.Start(player => player.Level(30).Coins(9000));
        game.OpenShop("Decorations");
        game.Run(1);
        var (first, card) = (game.Cards[0].Item, game.Cards[5].Object.Find<Element>()!);
        var from = card.ToPixels(new(card.Width / 2, card.Height / 2));
        // The move goes 150 pixels along the shelf and 10 across it. It has to count as turning
        // the page, though it starts on a card that could be dragged out.
        game.Player.Drag(from, from + new Vector2(10, 150));
        game.Run(1);
        // Any other input mode would mean that a thing is being placed.
        Assert.True(game.Service<IInputManager>().IsDefaultInputMode());
        Assert.Equal((true, 1), (game.ShopWindow!.IsOpen, game.ShopWindow!.ItemListConfig.Page));
        Assert.NotEqual(first, game.Cards[0].Item);
    }

    [Fact]
    public void The_second_half_of_a_double_click_wants_nothing_from_the_card_but_a_key_after_it_does()
    {
        game.Start(player => player.Level(9).Coins(900));
        game.OpenShop();
        game.Run(1);
        // SpotOn can give null, and so does the condition for other texts; OfType drops these and
        // leaves plain vectors. The spot is kept as a point because the second click has to land
        // on the same place after the tile has given way to a card.
        var tile = game.Host.World.FindAll<Text>().Select(text => text.Content == "Decorations" ? game.SpotOn(text) : null).OfType<Vector2>().First();
        game.Player.Click(tile);
        game.Run(0.1);
        game.Player.Click(tile);
        game.Run(1);
        Assert.True(game.Cards.Count > 0 && TestGame.FrontPopup is null);

        // Tab goes one on and Shift+Tab one back, so that Enter works on a card chosen by the
        // keyboard.
        game.Player.Press(Key.Tab);
        game.Player.Press(Key.Tab, Modifiers.Shift);
        game.Player.Press(Key.Enter);
        game.Popup<BuyItemNotification>();
    }

    [Theory]
    [InlineData("ItemBuiltCondition object_id=deco_tree_oak")]
    [InlineData("BuildingBuiltCondition sub_type=breeding")]
    [InlineData("EnclosureBuiltCondition sub_type=grass")]
    public void What_a_task_leads_to_is_marked_until_it_is_built(string task)
    {
        game.Start(player => player.Level(9).Coins(9000).Watered());
        ((ITaskCondition)ConditionHands.Watch(task)).OnClick();
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop is open");
        // The way from the task marks the wanted card as chosen. The item is kept, since the
        // window and its cards are gone while the thing is placed.
        var wanted = game.Cards.First(static card => card.FilledState.Chosen).Item!;
        game.Drag(wanted.Translation, 29, 42);
        game.Click("ConfirmButton");
        game.Run(1);
        // After the building another one may or may not be offered, so CancelButton is clicked
        // just when it is there.
        if (game.CanClick("CancelButton")) game.Click("CancelButton");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop to come back");
        Assert.Contains(game.Cards, card => card.Item == wanted);
        Assert.DoesNotContain(game.Cards, static card => card.FilledState.Chosen);
    }

    [Fact]
    public void What_an_event_brings_is_news_as_long_as_it_is_on()
    {
        game.Start();
        var daisy = (ProductShopInfo)game.Shop.GetItem($"product_{Daisy}")!;
        // Ties the daisy to an event that is not on yet. Though it is marked as new, no badge may
        // show until an event with the same id begins; then one counts exactly this item.
        daisy.EventId = "feast";
        game.Shop.ToggleNew(daisy, true);
        game.OpenShop();
        Assert.DoesNotContain(Indicators, static indicator => indicator.Object.Active);
        game.BeginEvent(new ShopHands.TestEvent { Id = "feast" });
        Assert.Contains(Indicators, static indicator => indicator is { Object.Active: true, Label: "1" });
    }

    [Theory]
    [InlineData(900), InlineData(0)]
    public void Who_may_have_no_more_of_a_thing_is_told_so_when_he_wants_another_one(int coins)
    {
        // Runs with 900 coins and with none, as the limit has to be named before the lack of
        // money. Stock with 0 comes after the clearing so that Plain finds an entry, whose
        // BuyCount of 8 uses up the limit.
        game.Start(player => player.Level(3).Coins(coins).Place(Daisy, 30, 32).Watered()
            .With<Stock>(stock => stock.Stacks.Clear()).Stock(Daisy, 0)
            .With<Stock>(stock => stock.Plain($"product_{Daisy}")!.BuyCount = 8));
        game.Click(game.Thing(Daisy, 30, 32));
        game.Click("icon_shop_orange");
        game.Until(() => game.Shows("Raise the limit"), "he is told, and may have more for diamonds");
        game.Picture("shop-no-more");
        // The placing must not have begun behind the message.
        Assert.True(game.Service<IInputManager>().IsDefaultInputMode());

        game.Popup<StandardNotification>().Close();
        game.OpenShop("Decorations");
        game.Click("More");
        game.Until(() => game.Shows("Raise the limit"), "he is told in the shop as well");
    }

    [Theory]
    [InlineData("Yes", 1), InlineData(null, 0)]
    public void Diamonds_are_only_spent_with_a_yes(string? answer, int bought)
    {
        game.Start(player => player.Level(40).Diamonds(500));
        var item = game.Shop.GetItems()
            .First(item => item is ProductShopInfo { Price: IPrice { Currency: Currency.Premium }, EventId: null });
        // Collects each call of the callback, so the comparison below fails when it is left out as
        // well as when it comes twice.
        var heard = new List<bool>();
        game.Shop.BuyItem(item, 1, onBuyHandled: heard.Add, showConfirmation: true);
        // A missing answer stands for closing the question, which has to count as a no: bought is
        // 0 and the 500 diamonds stay.
        if (answer is null) game.Popup<StandardNotification>().Close();
        else game.Answer(answer);
        game.Run(1);
        Assert.Equal([bought == 1], heard);
        Assert.Equal(500 - bought * item.Price!.Amount, game.Balance(Currency.Premium));
    }

    [Fact]
    public void A_card_says_why_it_is_locked_and_a_full_limit_is_extended_for_diamonds()
    {
        game.Language = "DE";
        // The limit of 8 is used up from the start. The 10 coins are enough for the two daisies
        // bought later at 4 each, and the 20 diamonds for the two extensions at 3 and 4.
        game.Start(player => player.Level(3).Coins(10).Diamonds(20).With<Stock>(stock => stock.Stacks.Clear()).Stock(Daisy, 0)
            .With<Stock>(stock => stock.Plain($"product_{Daisy}")!.BuyCount = 8));
        game.OpenShop("Dekoration");
        game.PictureOfProducts("shop-locks");
        var locked = game.Cards.First(card => card.Locked);
        Assert.Contains($"{locked.Item!.MinLevel}", locked.LevelLock.Label);
        game.Click(locked.FilledState);
        game.Popup<BuyItemNotification>();
        game.PictureOfProducts("shop-level-too-low");
        Assert.True(game.Shows("Noch nicht"));
        game.Click(game.Popup<BuyItemNotification>().BuyLockedButton);
        game.Answer("OK");
        game.DragOut(locked.Item.Translation);
        game.Until(() => game.Shows($"Das bekommst du ab Level {locked.Item.MinLevel}."), "he is told why he can't take it");
        game.Answer("OK");

        // Each extension raises the limit by one and costs more than the last. A daisy is then
        // bought and built, which fills the limit again: 8/8, 8/9, 9/9, 9/10, 10/10. Placed ones
        // go on counting, otherwise the second round would find room without paying.
        foreach (var diamonds in (int[])[3, 4])
        {
            var before = game.Balance(Currency.Premium);
            game.Click("Mehr");
            game.Answer("Ja");
            game.Run(0.5);
            Assert.Equal(before - diamonds, game.Balance(Currency.Premium));
            game.Shop.BuyItem(game.Card(Daisy).Item!, 1);
            // The shop has to be closed before the daisy can be built in the park.
            game.ShopWindow!.OnCloseClicked();
            game.Run(0.5);
            // The rounds build at x = 30 and x = 31, so that the daisies do not stand on the same
            // cell.
            game.Build(Daisy, 27 + diamonds, 32);
            game.OpenShop("Dekoration");
        }

        Assert.Equal("10/10", game.Card(Daisy).Limit.Content);
        game.Click("Alle");
        game.PictureOfProducts("shop-tiles-german");
        game.Click("Gehege");
        game.PictureOfProducts("shop-long-names");
    }

    [Fact]
    public void What_a_reward_has_to_open_is_explained_and_not_sold()
    {
        game.Start(player => player.With<Stock>(stock => stock.Stacks.Clear()));
        // The arch shows that the shop's own data holds such a lock with a task that opens it. The
        // daisy is then locked by hand, as it is easy to reach on the shelf.
        var arch = game.Shop.GetItem("product_deco_archway_rose")!;
        Assert.True(arch.UnlockRequired);
        Assert.NotNull(game.Service<ITaskManager>().FindUnlockTask(arch.Id));
        ((ProductShopInfo)game.Shop.GetItem($"product_{Daisy}")!).UnlockRequired = true;
        game.OpenShop("Decorations");
        Assert.Equal("After a task", game.Card(Daisy).LevelLock.Label);
        // A click and a drag are two ways to the same refusal; both have to explain it and leave
        // the shop open.
        foreach (var tries in (Action[])[() => game.Click("Daisy patch"), () => game.DragOut("Daisy patch")])
        {
            tries();
            game.Until(() => game.Shows("Still locked"), "the player is told");
            game.Answer("OK");
        }
        Assert.True(game.ShopWindow!.IsOpen);
    }

    [Theory]
    [InlineData(Daisy, 9), InlineData(Daisy, 0), InlineData(Daisy, -3), InlineData("animal_lion", 1), InlineData("animal_fennec", 4)]
    [InlineData("animal_fennec_snow", 1)]
    public void What_the_shop_does_not_sell_leaves_no_trace(string thing, int amount)
    {
        game.Start(player => player.Coins(100));
        var (held, heard) = (game.Held(thing), new List<bool>());
        // Nine daisies would cost 36 of the 100 coins, so they are refused for the limit of 8 and
        // not for the money. An amount of -3 that went through would bring coins instead of taking
        // them.
        game.Shop.BuyItem(game.Shop.GetItem($"product_{thing}")!, amount, onBuyHandled: heard.Add);
        Assert.Equal([false], heard);
        Assert.Equal((100, held), (game.Balance(), game.Held(thing)));
    }

    [Fact]
    public void A_price_that_the_server_does_not_know_is_given_back()
    {
        game.Expect("The price has changed");
        game.Start(player => player.Coins(100));
        var (held, item) = (game.Held(Daisy), game.Shop.GetItem($"product_{Daisy}")!);
        // Offers 1 coin where the daisy costs 4. The game goes along at first, and once the batch
        // is sent the refusal of the server has to undo all of it: the coins, the daisies and the
        // count towards the limit.
        game.Shop.BuyItem(item, 2, new VOPrice(1, Currency.Default));
        game.SendBatch();
        game.Answer("OK");
        Assert.Equal((100, held, 0), (game.Balance(), game.Held(Daisy), game.Shop.GetBuyAmount(item)));
    }

    [Fact]
    public void An_event_brings_its_offers_and_exactly_their_price_is_taken()
    {
        game.Start(player => player.Level(12).Coins(5000));
        // These discounts are set up on both sides, since the server checks the price that is
        // paid. The event below is made known to the game alone.
        game.BeginEvent(new Discount(DiscountKind.ShopCategory, 60, "tree"), new Discount(DiscountKind.ShopCategory, 10, "tree"));
        game.BeginEvent(new DecoEvent { Id = "19_04_se_spring", ShopCategory = ShopCategory.Spring });
        game.OpenShop();
        game.PictureOfProducts("shop-tiles-sale");
        game.Click("Offers");
        game.PictureOfProducts("shop-sale");
        Assert.All(game.Cards, card => Assert.Contains(ShopCategory.Tree, card.Item!.Categories));

        var tree = game.Cards[0].Item!;
        game.Click(tree.Translation);
        game.Answer("Buy");
        // Of the two discounts just the 60 counts. The product is formed first and the division
        // rounds down: from 24 it gives 1440 / 100 = 14. Dividing 60 by 100 first would give 0.
        Assert.Equal(5000 - tree.BasePrice!.Amount * 60 / 100, game.Balance());

        game.Shop.OpenShop(new([ShopCategory.Spring]));
        game.Run(0.5);
        Assert.Equal(2, game.Cards.Count(card => card.Item is ProductShopInfo { EventId: "19_04_se_spring" }));
        Assert.True(game.CanClick("Spring"));
    }

    [Fact]
    public void An_event_that_runs_when_the_player_comes_lowers_the_prices_too()
    {
        // Takes the start apart, because the event has to be added the moment the player's data
        // arrives. The subscription needs the services and has to stand before WaitForPlayer, or
        // the message would be missed.
        game.StartServer();
        game.Open();
        game.Until(() => game.Service<IEventManager>() is not null, "the services to be there");
        var sale = new ShopHands.TestEvent(new Discount(DiscountKind.ShopCategory, 50, "flower"));
        game.Service<IMessageBus>().Subscribe<UserDataReceivedMessage>(
            _ => game.Service<IEventManager>().AddNewEvent(new VOUserEvent { Active = true, Template = sale }));
        game.WaitForPlayer();
        game.EnterPark();
        // Half of the 4 coins that a daisy costs without the event.
        Assert.Equal(2, game.Shop.GetItem($"product_{Daisy}")!.Price!.Amount);
    }

    [Fact]
    public void A_new_level_marks_its_items_until_they_are_looked_at()
    {
        game.Start(player => player.Level(4));
        // The step from level 2 to 4 skips one, so items of both 3 and 4 have to be marked. The
        // restart that follows shows that the marks are kept.
        game.Service<IMessageBus>().Publish(new LevelUp(this, game.Service<IUserLevelProvider>().Level!, oldLevel: 2));
        game.Restart();
        // ToList fixes the selection here, so that its count can still serve at the end, when one
        // item has lost its mark.
        var fresh = game.Shop.GetItems().Where(item => item.IsNew).ToList();
        Assert.Equal([3, 4], fresh.Select(item => item.MinLevel).Distinct().Order());

        game.OpenShop("Decorations");
        game.PictureOfProducts("shop-new");
        var card = game.Cards[0];
        Assert.Equal("New", card.FilledState.Mark);
        // Resting the pointer on the card counts as looking at it, without a click.
        game.Player.Point(card.FilledState.ToPixels(new(80, 120)));
        game.Run(1);
        game.Picture("shop-tooltip");
        Assert.Null(card.FilledState.Mark);

        // It stays where it was as long as the shop is open, or only makes way for what is placed.
        var shelf = game.Cards.Select(static each => each.Item).ToList();
        game.Click("Trees");
        game.Click("Flowers");
        // The first item is no longer new, yet the order of the shelf must stay the same when the
        // player goes to another category and back.
        Assert.Equal(shelf, game.Cards.Select(static each => each.Item));
        game.DragOut("Sunflowers");
        game.Click("CancelButton");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop to come back");
        Assert.Equal(shelf, game.Cards.Select(static each => each.Item));
        game.Restart();
        // Just the one item that was pointed at has lost its mark, and this too outlasts the
        // restart.
        Assert.Equal(fresh.Count - 1, game.Shop.GetItems().Count(item => item.IsNew));
    }

    [Fact]
    public void The_shop_opens_at_an_item_on_a_page_of_a_sub_category_and_leads_back_step_by_step()
    {
        game.Start(player => player.Level(5));
        var park = (VOParkTemplate)game.Service<IInstanceManager>().Current.ParkManager.ParkTemplate;
        // Builds a small tree of categories: the enclosures hold grass and steppe, and grass has a
        // page of its own with ice and shelter below it.
        park.MainCategories =
        [
            new(ShopCategory.Enclosure)
            {
                SubCategories = [ShopCategory.Grass, ShopCategory.Steppe],
                AdditionalPages = [new(ShopCategory.Grass) { SubCategories = [ShopCategory.Ice, ShopCategory.Shelter] }],
            },
        ];
        // The pattern wants exactly three categories, of which the second is grass and the third
        // shelter, so the item lies on the deepest page.
        var shelter = game.Shop.GetItems().First(item => item.Categories is [_, ShopCategory.Grass, ShopCategory.Shelter]);
        // The searched item wins over the category asked for: the shop opens at the shelters, and
        // steppe is where the first step back leads. The second step ends at the tiles.
        game.Shop.OpenShop(new([ShopCategory.Steppe]) { SearchId = shelter.Id });
        game.Run(0.5);
        Assert.Contains(game.Cards, card => card.Item == shelter);
        Assert.All(game.Cards, card => Assert.Contains(ShopCategory.Shelter, card.Item!.Categories));

        game.Click("BackButton");
        Assert.All(game.Cards, card => Assert.Contains(ShopCategory.Steppe, card.Item!.Categories));
        game.PictureOfProducts("shop-enclosures");
        game.Click("BackButton");
        Assert.True(game.ShopWindow!.Tiles.Active);
    }

    [Fact]
    public void The_hospital_says_so_when_it_has_no_animals_to_offer()
    {
        game.Start(player => player.Level(25).Park("park_zaz_rehab"));
        game.Go("park_zaz_rehab");
        // Without an offer there are no animals to show, so the shop has to close itself and leave
        // the message in its place.
        game.Service<IRehabShopService>().CurrentOffer = null;
        game.OpenShop("Animals");
        game.Until(() => game.Shows("No patients") && game.ShopWindow is null, "the shop to make way");
    }

    [Theory]
    [InlineData("EN"), InlineData("DE")]
    public void Every_item_has_its_picture_its_name_and_its_description(string language)
    {
        game.Language = language;
        game.Start();
        // Takes in the items of other parks as well. A text that still contains "product_" is
        // taken for a key that found no translation, and the icon's name is given as the message
        // so that a failure tells which picture is missing.
        Assert.All(game.Shop.GetItems(ignorePark: true), item =>
        {
            Assert.True(IconUtils.HasIcon(item.GetIconName), item.GetIconName);
            Assert.DoesNotContain("product_", item.Translation + item.DescriptionTranslation);
        });
        // The same for the categories, whose untranslated keys would show by "shop_".
        Assert.All(Enum.GetValues<ShopCategory>(), category =>
        {
            Assert.True(IconUtils.HasIcon(ShopCategoryUtil.GetIconName(category)), $"{category}");
            Assert.DoesNotContain("shop_", ShopCategoryUtil.GetTranslation(category));
        });
    }
}
