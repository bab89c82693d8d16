/*
 * Checks what the game tells about its products: names, pictures and descriptions, the lines on a
 * card, and the reason why a product is out of reach together with the way to it. Product adds the
 * common prefix to a short name and fetches the template on which the tests work. Lock reasons are
 * tested in two steps, first which reason is found for a product and then where the button of its
 * popup leads. Packs stands in as a source of products, so that the reason Booster can occur.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Items;

/// <summary>What the player is told about products.</summary>
public sealed class ProductTests : PlayTest
{
    private IProductManager Products => game.Service<IProductManager>();

    [Theory]
    [InlineData("EN", "Lion, part")]
    [InlineData("DE", "Löwe, Teil")]
    public void Every_product_has_a_picture_a_name_and_a_description(string language, string part)
    {
        game.Language = language;
        game.Start();
        // Keys such as product_category_bush_info_text contain underscores, so one left in a text
        // is taken as a sign that no wording was found. Comparing the ids with an empty list names
        // the products at fault.
        Assert.Empty(Products.GetTemplates()
            .Where(product => !IconUtils.HasIcon(ProductUtils.GetProductImageName(product))
                || product.Translation.Contains('_') || product.DescriptionTranslation.Contains('_')).Select(product => product.Id));
        // The name is put together in the chosen language, while the description is that of the
        // whole animal.
        Assert.Equal(part, Product("animal_lion_part").Translation);
        Assert.Equal(Product("animal_lion").DescriptionTranslation, Product("animal_lion_part").DescriptionTranslation);
        Assert.Equal(Loca.Get("product_category_bush_info_text"), Product("deco_bush_box").DescriptionTranslation);
    }

    [Fact]
    public void A_card_has_the_lines_that_apply_to_its_product()
    {
        game.Start(player => player.Level(30).Stock("animal_lion", 2));
        // A single card serves all cases one after another, so lines shown for one product have to
        // be hidden again for the next. The booster key, which has none, follows a part with six.
        var card = Template.Load("products/card").Create(game.OpenWarehouse().Object).Find<ProductCardView>()!;
        (string Thing, string Lines)[] cases =
        [
            ("animal_lion", "Count BuyAmount Popularity Space Breeding ShopCategory"),
            ("animal_lion_part", "Count BuyAmount Popularity Space Breeding ShopCategory"),
            ("booster_key", ""),
            ("building_store_drink_small", "BuyAmount Shop Upgrade Terrain ShopCategory"),
            ("enclosure_grass_small", "Space Terrain ShopCategory"),
            ("deco_event_pumpkin", "BuyAmount Popularity Terrain ShopCategory"),
        ];
        Assert.Equal(cases, cases.Select(sample =>
        {
            card.SetData(Product(sample.Thing));
            // Only active children count, in the order in which they stand on the card, so the
            // expected text fixes that order too.
            var lines = card.Details.Children.Where(line => line.Active).Select(line => line.Name.Replace("Display", ""));
            return (sample.Thing, string.Join(' ', lines));
        }));
    }

    [Fact]
    public void The_nearest_way_to_a_product_is_named_and_its_button_leads_there()
    {
        string[] many = ["deco_tree_oak", "deco_tree_pine", "deco_tree_palm", "deco_bush_box", "deco_bush_fern", "deco_sign_map"];
        // Stocks six kinds of decoration, which also gives the warehouse enough to need a second
        // page at the end, and places the rabbit in the park.
        game.Start(player => many.Aggregate(player, (owner, thing) => owner.Stock(thing)).Place("animal_rabbit", 29, 42));
        // The source offers the part and the key but not the whole lion, which therefore stays at
        // NotBought below.
        Products.RegisterProductSource(ProductLockReason.Booster, new Packs("product_animal_lion_part", "product_booster_key"));
        (string Thing, ProductLockReason Reason)[] cases =
        [
            ("animal_rabbit", ProductLockReason.HigherAnimalLevel),
            ("deco_tree_oak", ProductLockReason.Warehouse),
            ("animal_lion", ProductLockReason.NotBought),
            ("deco_event_pumpkin", ProductLockReason.Event),
            ("booster_key", ProductLockReason.Booster),
            ("animal_fennec_snow", ProductLockReason.RandomBreeding),
            ("building_ticket_office", ProductLockReason.Unavailable),
        ];
        Assert.Equal(cases, cases.Select(sample => (sample.Thing, Products.GetLockReason(Product(sample.Thing)))));

        // Each reason needs a popup that opens, whether or not it would apply to the lion.
        foreach (var reason in Enum.GetValues<ProductLockReason>().Except([ProductLockReason.None]))
        {
            Products.ShowLockReason(reason, Product("animal_lion"));
            game.Until(() => game.Host.World.Find<Window>() is not null, $"the popup for {reason}");
            game.Host.World.Find<Fennic.Ui.Popups.StandardNotification>()!.Close();
            // Gives the closed popup time to go, or the next round could find it and take it for
            // its own.
            game.Run(0.4);
        }

        // The last product listed is not on the page shown at first, so the window has to turn to
        // it by itself.
        var last = game.OpenWarehouse().Listed[^1];
        Products.ShowLockReason(ProductLockReason.Warehouse, last.ProductTemplate);
        game.Answer("To the warehouse");
        game.Run(1);
        Assert.Equal(1, game.WarehouseWindow!.ListConfig.Page);
    }

    /// <summary>A collection asks for animals of several parks.</summary>
    [Fact]
    public void What_belongs_in_another_park_is_shown_there()
    {
        game.Start(player => player.Level(32).In("park_zaz_ocean").Stock("animal_turtle_sea"));
        game.ClosePopups();
        Follow("animal_turtle_sea", ProductLockReason.Warehouse, "To the warehouse");
        Assert.Contains(game.WarehouseWindow!.Listed, stack => stack.ProductId == "product_animal_turtle_sea");
        game.CloseWindow();

        // Begins in the park to which the first journey led, so the way to the shop has to change
        // parks again.
        Follow("animal_rabbit", ProductLockReason.NotBought, "To the shop");
        Assert.NotNull(game.Card("animal_rabbit"));
        game.Picture("product-elsewhere");

        // Goes the whole way of a player: the reason, its popup, the button, the question whether
        // to travel, and the arrival. The window may only be looked for after that, as it has to
        // open in the new park.
        void Follow(string thing, ProductLockReason reason, string way)
        {
            Assert.Equal(reason, Products.GetLockReason(Product(thing)));
            Products.ShowLockReason(reason, Product(thing));
            game.Answer(way);
            game.Answer("Go there");
            game.Arrive();
            game.Until(() => game.Window is { IsOpen: true }, "he sees it");
        }
    }

    private IProductTemplate Product(string thing) => Products.GetTemplate($"product_{thing}");

    private sealed class Packs(params string[] products) : IProductSource
    {
        /// <summary>
        /// Compares full ids, so the names given to Packs have to carry the product_ prefix that
        /// Product adds elsewhere.
        /// </summary>
        public bool Offers(IProductTemplate product) => products.Contains($"{product.Id}");
    }
}
