/*
 * Clicks twice in quick succession at one place and checks that the second click does not press
 * what the first has just brought up. PlaceOf finds out beforehand where a button will appear and
 * closes its window again, so that the double click can be aimed at that place. ClickAgain makes
 * the second click wherever the pointer stands, and DoubleClick puts a first click before it. The
 * results are read from coins, diamonds, open windows and the ring menu.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Input;

/// <summary>Many players click twice by habit. What the first click brings under their pointer, they have yet to read.</summary>
public sealed class DoubleClickTests : PlayTest
{
    [Fact]
    public void On_a_card_it_buys_nothing()
    {
        game.Start(player => player.Level(30).Coins(90_000));
        game.OpenShop("Decorations");
        game.Click(game.Cards[0].Object.Find<Element>()!);
        // PlaceOf runs first and closes the card's window. The first click then has to open it
        // again with the button right under the pointer; the second has to leave the coins alone.
        DoubleClick(PlaceOf("BuyButton"));
        Assert.Equal((true, 90_000), (game.Shows("BuyButton"), game.Coins));
    }

    [Fact]
    public void On_the_check_mark_it_buys_one()
    {
        game.Start(player => player.Level(9).Coins(1000));
        game.OpenShop("Decorations", "Flowers");
        game.DragOut("Daisy patch");
        game.Run(1);
        game.Click("ConfirmButton");
        ClickAgain();
        // The price is measured rather than known, and one more single purchase proves it. At a
        // price of 50, two purchases by the double click would give 100 here; the next would leave
        // 850, while 800 is asked for.
        var price = 1000 - game.Coins;
        game.Click("ConfirmButton");
        Assert.Equal(1000 - 2 * price, game.Coins);
        game.Click("CancelButton");
    }

    [Fact]
    public void On_a_pin_it_pays_for_no_haste()
    {
        game.Start(player => player.Level(4).Coins(1000).Diamonds(5));
        var office = game.Thing("building_ticket_office");
        game.Click(office);
        game.Click("icon_level_aufstieg");
        game.Answer("Yes");
        game.Run(4);
        game.ClickPin(office);
        var yes = PlaceOf("Yes");
        // The view runs on a little after each drag.
        for (var drags = 0; drags < 2; drags++)
        {
            // The park is dragged by a spot on the office, as far as the pin is away from the
            // place of Yes. The second round measures again and takes up what the first has left
            // over.
            var ground = game.SpotOn(office)!.Value;
            game.Player.Drag(ground, ground + yes - PlaceOfPin(), seconds: 1);
            game.Run(1);
        }
        DoubleClick(PlaceOfPin());
        // The question is open, so the first click did reach the pin, and no diamond is spent.
        Assert.Equal((true, 5), (game.Shows("Yes"), game.Diamonds));

        Vector2 PlaceOfPin() => game.SpotOn(TestGame.PinOf(office)!.Object.Find<Element>()!)!.Value;
    }

    [Fact]
    public void On_a_tab_it_opens_the_same_shelf_as_one_click()
    {
        game.Start(player => player.Level(9));
        game.BeginEvent(new Discount(DiscountKind.ShopCategory, 50, "flower"));
        game.OpenShop("Offers");
        game.Run(1);
        // The row of tabs is read anew after the clicks, as it may have changed. The first tab has
        // to be on, and not whichever one has come to lie under the pointer.
        DoubleClick(game.SpotOn(Tabs()[2].Toggle!)!.Value);
        Assert.True(Tabs()[0].Toggle!.On);

        List<ShopCategoryViewModel> Tabs() => [.. game.ShopWindow!.CategoryTabsList.Object.FindAllBelow<ShopCategoryViewModel>()];
    }

    [Fact]
    public void In_the_park_and_on_the_menu_it_does_what_one_click_does()
    {
        game.Start(player => player.Level(9));
        var office = game.Thing("building_ticket_office");
        game.Click(office);
        ClickAgain();
        Assert.Same(office, Ring()?.Entity);
        var looked = ParkInputComponent.Instance.GetCurrentWorldViewPosition();
        // Only the ring's position loses its height, because with binds more tightly than the
        // minus. The view has to be centred on the office to within 0.1.
        Assert.Equal(0, (looked - Ring()!.WorldPosition with { Y = 0 }).Length(), 0.1f);
        game.Player.Press(Key.Escape);
        office.GetModule<PinModule>()!.ShowPin(new("coin"));
        game.ClickPin(office);
        ClickAgain();
        // The second click falls where the pin was and may not open the ring of the office behind
        // it.
        Assert.Null(Ring());
        game.Click("MenuToggleButton");
        ClickAgain();
        // A second toggle would have folded the menu again.
        Assert.True(Ring() is null && MenuButtons.Instance!.Unfolded);

        ContextMenuBase? Ring() => game.Host.World.Find<ContextMenuManager>()!.CurrentMenu;
    }

    /// <summary>Where the answer of a question stands. The question is closed again.</summary>
    private Vector2 PlaceOf(string answer)
    {
        game.Run(1);
        var place = game.SpotOn(game.Host.World.FindAll<Element>().First(element => element.Object.Name == answer))!.Value;
        game.Player.Press(Key.Escape);
        game.Run(1);
        return place;
    }

    private void DoubleClick(Vector2 place)
    {
        game.Player.Click(place);
        ClickAgain();
    }

    /// <summary>
    /// Takes the pointer's present position, so it also follows clicks that were aimed by name. The
    /// tenth of a second makes it a quick second click, and the second afterwards lets its effects
    /// show.
    /// </summary>
    private void ClickAgain()
    {
        game.Run(0.1);
        game.Player.Click(game.Host.World.System<InputState>().Position);
        game.Run(1);
    }
}
