using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Placing;

public sealed class PlacingTests : PlayTest
{
    private const string Bench = "deco_bench_wood", Daisy = "deco_flower_daisy", Home = "enclosure_steppe_small";

    [Fact]
    public void The_first_enclosure_follows_the_pointer_out_of_its_window_and_is_there_at_the_next_start()
    {
        (game.Language, game.Size) = ("DE", (1024, 768));
        game.Start();
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(SettingsWindow)));
        game.Run(0.5);
        game.TakeOut(Home, 30, 28);
        Assert.Null(game.Service<INavigator>().CurrentNavigate);

        var before = game.Ghost.Spatial.Cell;
        game.Player.Point(new(300, 500));
        game.Run();
        Assert.NotEqual(before, game.Ghost.Spatial.Cell);
        Assert.False(game.CanClick("ArrowXPos"));
        game.Click(28, 28);
        Assert.True(game.CanClick("ArrowXPos"));
        game.Player.Point(new(900, 300));
        game.Picture("placing-first-enclosure");
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal(typeof(SettingsWindow), game.Service<INavigator>().CurrentNavigate?.ScreenType);

        game.Restart();
        Assert.Equal(Cell.GetCell(28, 28), game.Thing(Home).Spatial.Cell);
        Assert.Equal(0, game.Service<IProductManager>().GetWarehouse().GetProductCount($"product_{Home}"));
    }

    [Fact]
    public void A_row_goes_on_in_line_and_turned_alike_until_the_stock_is_used_up()
    {
        game.Start(player => player.Stock(Bench, 4).Place(Daisy, 32, 33));
        game.Player.Drag(new(300, 300), new(900, 300), button: PointerButton.Right);
        game.TakeOut(Bench, 29, 33);
        Assert.Equal(90, game.Ghost.Spatial.Rotation);
        game.Click(29, 33);
        game.Click("ConfirmButton");
        game.Run(0.5);
        Assert.Equal((Cell.GetCell(30, 33), 90), (game.Ghost.Spatial.Cell, game.Ghost.Spatial.Rotation));

        game.Click("ConfirmButton");
        Assert.Equal(Cell.GetCell(31, 33), game.Ghost.Spatial.Cell);

        // The daisy ends the row.
        game.Click("ConfirmButton");
        Assert.Equal(Cell.GetCell(31, 31), game.Ghost.Spatial.Cell);
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
    }

    [Fact]
    public void What_is_not_in_stock_is_bought_one_by_one_up_to_the_limit()
    {
        game.Start(player => player.Level(5).Coins(1000));
        var shop = new OneProductShop(game, Daisy, limit: 2);
        game.TakeOut(Daisy, 30, 30, buy: true);
        game.Click(30, 30);
        Assert.True(game.Shows("0/2"));
        game.Picture("placing-bought");
        game.Click("ConfirmButton");
        Assert.True(game.Shows("1/2"));
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal([true, false], shop.Asked);
        Assert.Equal(1000 - 2 * shop.Price.Amount, game.Service<IBalanceProvider>().GetBalance(Currency.Default));

        game.TakeOut(Daisy, 33, 33, buy: true);
        game.Click(33, 33);
        Assert.False(game.CanClick("ConfirmButton"));
        game.Ghost.GetModule<IPlacableModule>()!.GetInvalidCells(out var reasons, forceRefresh: false);
        Assert.Equal([NotPlacableReason.CountLimitReached], reasons);
        game.Click("CancelButton");
    }

    [Theory]
    [InlineData(0, false), InlineData(1000, true)]
    public void Without_the_money_or_a_yes_nothing_is_built(int coins, bool declines)
    {
        game.Start(player => player.Level(5).Coins(coins));
        var daisies = game.Things(Daisy).Count;
        _ = new OneProductShop(game, Daisy, limit: 2) { Declines = declines };
        game.TakeOut(Daisy, 30, 30, buy: true);
        game.Click(30, 30);
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        Assert.Equal(daisies, game.Things(Daisy).Count);
        if (!declines) game.Popup<StandardNotification>();
    }

    [Theory]
    [InlineData(44, 0), InlineData(45, 0), InlineData(46, 90), InlineData(140, 180), InlineData(-60, -90), InlineData(-45, 0)]
    public void A_ghost_faces_the_player_by_the_nearest_quarter_turn(float view, float turned) =>
        Assert.Equal(turned, EntityConstructionControl.GetNearestNinetyRotation(view));

    /// <summary>Sells one product by way of the real server.</summary>
    private sealed class OneProductShop : IShopManager, IShopItem, IProductTemplateExtension
    {
        private readonly TestGame game;
        private readonly int limit;

        public OneProductShop(TestGame game, string thing, int limit)
        {
            (this.game, this.limit) = (game, limit);
            var product = (VOProductTemplate)game.Service<IProductManager>().GetTemplate($"product_{thing}")!;
            Price = new VOPrice((long)product.ExtensionInfoToken["shop_info"]!["price"]!["price"]!, Currency.Default);
            product.AddExtensionData(this);
            ServiceLocator.RegisterSingleton<IShopManager, OneProductShop>(singleton: this);
        }

        public IProductTemplate ProductTemplate { get; set; } = null!;
        public IBasePrice Price { get; }
        public bool Declines { get; init; }

        /// <summary>For each purchase, whether the player was to be asked.</summary>
        public List<bool> Asked { get; } = [];

        private IWarehouseManager Warehouse => game.Service<IProductManager>().GetWarehouse();

        public int GetCurrentBuyLimit(int userLevel) => limit;

        public ShopItemLockedReason GetLockedState() => GetBuyAmount(this) >= limit ? ShopItemLockedReason.BuyLimitReached
            : game.Service<IBalanceProvider>().HasSufficientBalance(Price) != PaymentFailure.None ? ShopItemLockedReason.InsufficientBalance
            : ShopItemLockedReason.Unlocked;

        public void BuyItem(
            IShopItem item, int amount, IPrice? modifiedPrice, Action<bool>? onBuyHandled, bool showConfirmation, string? customText)
        {
            Asked.Add(showConfirmation);
            onBuyHandled!(!Declines && game.Service<IPaymentManager>().ExecuteRequest(new Purchase(this)));
        }

        public int GetBuyAmount(IShopItem item) => Warehouse.GetBuyCount($"{ProductTemplate.Id}");

        public void ToggleNew(IShopItem item, bool isNew) { }

        public void OpenShop(ShopWindowAction? windowAction) { }

        private sealed class Purchase(OneProductShop shop) : BasePaymentRequest(shop.Price)
        {
            private VOUserProduct stack = null!;

            public override string CommandName => "buyItem";

            protected override void ExecuteCommand()
            {
                base.ExecuteCommand();
                stack = (VOUserProduct)shop.Warehouse.AddProduct($"{shop.ProductTemplate.Id}", 1, increaseXpCount: true);
                stack.BuyCount++;
            }

            protected override void AddTransferData(Dictionary<string, object?> data)
            {
                base.AddTransferData(data);
                (data["id"], data["amount"], data["shop_type"], data["user_product_id"]) = (stack.ProductId, 1, "product", stack.Id);
            }
        }
    }
}
