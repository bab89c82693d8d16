/*
 * Adds the steps and lookups of the shop tests to TestGame as an extension block, so that they are
 * called on game like its own members. The lookups ask the running game at each use and keep
 * nothing between calls. Cards and Card need an open shop window, which OpenShop reaches through
 * ChooseFromMenu. An event with modifiers is set up on the server first and then handed to the
 * other BeginEvent, which tells the game.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Ui.Hud;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Shop;

/// <summary>What a player does in the shop.</summary>
public static class ShopHands
{
    extension(TestGame game)
    {
        /// <summary>None while it is closed.</summary>
        public ShopWindow? ShopWindow => game.Host.World.Find<ShopWindow>();

        public IShopManager Shop => game.Service<IShopManager>();

        /// <summary>The filled cards of the page that is shown.</summary>
        public List<ShopItemViewModel> Cards =>
        [
            .. game.ShopWindow!.ItemListConfig.GetCurrentVisiblePage()!.FindAllBelow<ShopItemViewModel>()
                .Where(card => card.Item is not null),
        ];

        // Single throws when the page shows no such card or more than one, so the right category
        // and page have to be open.
        public ShopItemViewModel Card(string thing) => game.Cards.Single(card => card.Item!.Id.Equals($"product_{thing}"));

        public int Held(string thing) => game.Service<IProductManager>().GetWarehouse().GetProductCount($"product_{thing}");

        public void ChooseFromMenu(string entry)
        {
            // The button toggles, so a click on a menu that is already unfolded would fold it up.
            if (!MenuButtons.Instance!.Unfolded) game.Click("MenuToggleButton");
            game.Run(0.5);
            game.Click(entry);
            game.Run(0.5);
        }

        /// <summary>Opens the shop from the menu, and clicks these categories.</summary>
        public void OpenShop(params string[] categories)
        {
            game.ChooseFromMenu("Shop");
            foreach (var category in categories) game.Click(category);
        }

        /// <summary>A picture of the screen, once the products on it have been photographed.</summary>
        public void PictureOfProducts(string name)
        {
            // Puts the pointer at one fixed spot, so that the picture does not depend on where the
            // last click left it.
            game.Player.Point(new(640, 710));
            game.Until(() => !game.Host.World.FindAll<Spinner>().Any(), "the pictures to come", seconds: 300);
            game.Run(0.3);
            game.Picture(name);
        }

        /// <summary>An event begins, on both sides.</summary>
        public void BeginEvent(params Modifier[] modifiers)
        {
            // What the player did before the event goes to the server first, while its modifiers
            // do not count there yet.
            game.SendBatch();
            game.Server.Services.GetRequiredService<PlayerModifiers>().AddSource(_ => modifiers);
            game.BeginEvent(new TestEvent(modifiers));
        }

        /// <summary>The game alone hears of an event.</summary>
        public void BeginEvent(IEventTemplate template)
        {
            var events = game.Service<IEventManager>();
            events.AddNewEvent(new VOUserEvent { EventId = $"{template.Id}", Active = true, Template = template });
            // The message tells the listeners in the game that the list has changed.
            game.Service<IMessageBus>().Publish(new EventsChangedMessage(events));
        }
    }

    internal sealed class TestEvent(params Modifier[] modifiers) : DiscountEvent
    {
        public override IEnumerable<Modifier> GetModifiers(bool active) => modifiers;
    }
}
