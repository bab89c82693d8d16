/*
 * Opens the level window in both its forms, as a preview by a click on the player's plate and as
 * the celebration of a level just reached, and reads its cells. Preview and Cells do the opening
 * and the reading for most tests, and AssertSecondLevel holds both forms to the same content. To
 * get pages, guild goods or purchase limits, the tests change templates or build a shop item
 * before the window or cell is filled, since it shows what it finds then.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Levels;

public sealed class LevelUpWindowTests : PlayTest
{
    /// <summary>
    /// Counts the effect messages on the bus, which is how the flight of a reward makes itself
    /// known here.
    /// </summary>
    private int effects;

    [Fact]
    public void The_bar_tells_what_the_next_level_brings_and_the_rewards_fly_only_when_it_is_reached()
    {
        game.Start();
        game.Service<IMessageBus>().Subscribe<EffectMessage>(_ => effects++);

        var popup = Preview();
        game.PictureOfProducts("level-preview");
        Assert.True(game.Shows("Another 60 experience, and you are there.") && !popup.LevelUpEffect.ActiveSelf);
        AssertSecondLevel(popup);
        game.Answer("OK");
        // A reward sent off with a delay would still be noticed within this second.
        game.Run(1);
        Assert.Equal(0, effects);

        // Exactly the 60 that the preview said were missing.
        new GrantFreeXpCommand(60).Execute();
        popup = game.Popup<LevelUpNotification>();
        game.PictureOfProducts("level-up");
        Assert.True(game.Shows("Now in the shop") && popup.LevelUpEffect.ActiveSelf);
        AssertSecondLevel(popup);
        var rabbit = Cells(popup).Single(cell => cell.Item!.Id.Equals("product_animal_rabbit"));
        game.Player.Point(rabbit.Icon!.ToPixels(new(40)));
        game.Until(() => game.Shows(rabbit.Item!.DescriptionTranslation), "its tooltip");
        game.Run(0.5);
        game.Picture("level-up-tooltip");
        // Reaching the level may have caused effects of its own. Counting starts afresh, so that
        // the 2 below are the two rewards, 58 coins and 2 diamonds, set off by closing the window.
        effects = 0;
        game.Answer("OK");
        Assert.Equal(2, effects);
    }

    [Fact]
    public void Many_rewards_and_goods_come_on_pages_and_those_of_guilds_and_coming_events_not_at_all()
    {
        (game.Language, game.Size) = ("DE", (800, 600));
        game.Start(player => player.Level(9));
        Currency[] currencies = [Currency.Fuel, Currency.Dust];
        // Two more rewards are put on level 10 before the window is opened, which makes too many
        // for one page of four.
        game.Service<IUserLevelProvider>().GetLevelTemplateByLevel(10)!.Actions
            .AddRange(currencies.Select(static currency => new GrantBalanceAction { Currency = currency, Amount = 3 }));
        var goods = game.Shop.GetItems().OfType<ProductShopInfo>().Where(item => item is { MinLevel: 12, Categories.Count: > 0 }).ToList();
        // Goods of level 12 are brought down to 10 to fill more than one page. The first two are
        // then disqualified, one by the guild's category and one by an event, so the window should
        // list goods from the third on.
        goods.ForEach(static item => item.MinLevel = 10);
        goods[0].Categories = [.. goods[0].Categories, ShopCategory.Guild];
        goods[1].EventId = "19_04_se_spring";

        var popup = Preview();
        game.PictureOfProducts("level-pages");
        Assert.Equal(4, popup.ActionSwipeConfig.GetCurrentVisiblePage()!.FindAllBelow<ActionViewModel>().Count());
        Assert.Equal((2, false), (popup.ActionSwipeConfig.PageCount, popup.ActionListConfig.Object.ActiveSelf));
        // Made into a list at once, because the query asks for the visible page and would
        // otherwise be run after the page has been turned.
        var listed = Cells(popup.UnlockedConfig.GetCurrentVisiblePage()!).Select(cell => cell.Item).ToList();
        game.Click(popup.UnlockedPager.Object.FindAllBelow<IconButton>().Last());
        game.Run(1);
        listed.AddRange(Cells(popup.UnlockedConfig.GetCurrentVisiblePage()!).Select(cell => cell.Item));
        // Intersect keeps the order of goods and drops what level 10 offers anyway, so neither the
        // order of the cells nor other items matter.
        Assert.Equal(goods.Skip(2), goods.Intersect(listed));
    }

    [Fact]
    public void A_cell_says_how_many_more_of_an_older_item_a_level_allows()
    {
        game.Start(player => player.Level(20));
        var cell = Cells(Preview())[0];
        // The limit starts at 1 on level 2 and grows by 2 every second level. Level 2 therefore
        // shows the item as new, level 3 changes nothing, and level 4 allows 2 more.
        var item = new ProductShopInfo
        {
            ProductTemplate = ((ProductShopInfo)cell.Item!).ProductTemplate,
            MinLevel = 2, BuyLimitStart = 1, BuyLimitIncrease = 2, BuyLimitIncreaseAmount = 2,
        };
        string?[] marks = [.. Enumerable.Range(2, 3).Select(Mark)];
        Assert.Equal(["new", null, "+2"], marks.AsEnumerable());
        // The cell still shows level 4, the last one asked for, so the picture has the "+2" in it.
        game.PictureOfProducts("level-few");

        string? Mark(int level)
        {
            // One cell is filled again and again, so a mark from the level before must be switched
            // off by SetData; the null for level 3 depends on it.
            cell.SetData(item, level);
            return cell.LimitBase.ActiveSelf ? cell.Limit.Content : cell.NewIcon.ActiveSelf ? "new" : null;
        }
    }

    [Fact]
    public void At_the_highest_level_the_bar_is_full_and_says_that_nothing_follows()
    {
        game.Start(player => player.Level(60));
        var plate = game.Host.World.Find<PlayerPlate>()!;
        game.Click(plate);
        // The click leads to a message instead of the window here, which is why Preview, which
        // expects the window, can't be used.
        game.Until(() => game.Shows("All the way up") && plate.Progress == 1, "he is told so");
        Assert.Null(game.Host.World.Find<LevelUpNotification>());
    }

    private LevelUpNotification Preview()
    {
        game.Click(game.Host.World.Find<PlayerPlate>()!);
        return game.Popup<LevelUpNotification>();
    }

    private static void AssertSecondLevel(LevelUpNotification popup)
    {
        // Sorted, so that it doesn't matter which reward is listed first. Being the whole list, it
        // also rules out a third reward.
        Assert.Equal(["2", "58"], popup.Object.FindAllBelow<ActionViewModel>().Select(cell => cell.Amount!.Content).Order());
        Assert.Contains(Cells(popup), cell => cell.Name!.Content == "Tulips");
        // Assert.All is content with an empty list; the search for the tulips above has made sure
        // that there are cells.
        Assert.All(Cells(popup), cell => Assert.Equal((2, true), (cell.Item!.MinLevel, cell.NewIcon.ActiveSelf)));
    }

    private static List<LevelUpItemViewModel> Cells(LevelUpNotification popup) => Cells(popup.Object);

    private static List<LevelUpItemViewModel> Cells(SceneObject list) => [.. list.FindAllBelow<LevelUpItemViewModel>()];
}
