/*
 * Checks the counters, the level plate, the menu and the rotation slider through what the player
 * sees and clicks. Gains are made by executing commands directly, and the displays are read after
 * the game has run for a while, because they catch up over time. Several tests turn on who
 * unfolded the menu: what the game unfolds or folds by itself it has to undo, while the player's
 * own choice stays. The waits between steps are part of the tests, since windows and numbers need
 * them to settle.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Hud;

/// <summary>What lies over the park.</summary>
public sealed class HudTests : PlayTest
{
    private IMessageBus Bus => game.Service<IMessageBus>();
    private string Diamonds => game.Host.World.FindAll<AmountPlate>().First(static plate => plate.Object.Name == "Diamonds").Amount;

    [Fact]
    public void Gains_are_counted_unless_somebody_holds_them_back()
    {
        game.Start();
        new GrantFreePremiumCommand(1000).Execute();
        game.Run(0.25);
        // The count has to be under way: the player starts with 20, so 21 to 999 lies between the
        // old amount and the new 1,020. Parsing would also fail on a number with a comma.
        Assert.InRange(int.Parse(Diamonds), 21, 999);
        game.Run(0.5);
        Assert.Equal("1,020", Diamonds);

        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, true));
        // Two senders hold the display back. When the first lets go below, the second still holds,
        // so the new diamond may not show until both have released it.
        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(game, true));
        new GrantFreePremiumCommand(1).Execute();
        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, false));
        game.Run(1);
        Assert.Equal("1,020", Diamonds);
        Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(game, false));
        game.Run(1);
        Assert.Equal("1,021", Diamonds);
    }

    [Fact]
    public void The_level_bar_fills_and_says_what_is_missing()
    {
        game.Start();
        new GrantFreeXpCommand(45).Execute();
        game.Run(1);
        var plate = game.Host.World.Find<PlayerPlate>()!;
        // 45 of 60 gives 0.75 and leaves the 15 that the preview names. Granting those 15 fills
        // the level exactly, so the plate then shows level 2 with a progress of 0.
        Assert.Equal((1, "45 / 60", 0.75f), (plate.Level, plate.Experience, plate.Progress));
        game.Click("PlayerPlate");
        game.Until(() => game.Shows("Another 15 experience, and you are there."), "the next level is described");
        game.Picture("level-preview");
        game.Click("OK");
        new GrantFreeXpCommand(15).Execute();
        game.Run(1);
        Assert.Equal((2, 0), (plate.Level, plate.Progress));
    }

    [Fact]
    public void The_menu_unfolds_and_Escape_folds_it_before_it_leaves_the_game()
    {
        game.Start();
        // Drop locations are measured from the middle of a screen of 1280 by 720: (1236, 612) less
        // (640, 360) gives (596, 252).
        var toggle = new Vector2(1280 - 44, 720 - 108) - new Vector2(640, 360);
        Assert.Equal(toggle, MenuButtons.WAREHOUSE_DROP_LOCATION);
        game.Click("MenuToggleButton");
        game.Until(() => game.Shows("Settings"), "the menu is unfolded");
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        Assert.False(game.Shows("Settings"));
        // With the menu folded, the same key now reaches the question about leaving.
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows("Leave the game"), "the player is asked");
    }

    [Fact]
    public void The_menu_makes_room_while_something_is_placed()
    {
        game.Start(player => player.Place("deco_bench_wood", 30, 32));
        game.Click("MenuToggleButton");
        game.PickUp(game.Thing("deco_bench_wood", 30, 32));
        // Picking something up folds the menu that the player had opened, and cancelling has to
        // bring it back.
        Assert.False(MenuButtons.Instance!.Unfolded);
        game.Run(1);
        game.Picture("menu-makes-room");
        game.Click("CancelButton");
        Assert.True(MenuButtons.Instance.Unfolded);
    }

    [Fact]
    public void A_window_that_is_opened_from_elsewhere_unfolds_the_menu_until_it_closes_unless_the_player_had_done_so()
    {
        game.Start();
        // The folded case goes first. It has to end with the menu folded again, or the click in
        // the second round would fold the menu instead of unfolding it.
        foreach (var own in (bool[])[false, true])
        {
            if (own) game.Click("MenuToggleButton");
            game.Service<IShopManager>().OpenShop();
            game.Run(1);
            Assert.True(MenuButtons.Instance!.Unfolded);
            game.Player.Press(Key.Escape);
            game.Run(1);
            Assert.Equal(own, MenuButtons.Instance.Unfolded);
        }
    }

    [Fact]
    public void It_also_folds_again_if_the_window_has_made_room_for_a_tool()
    {
        game.Start();
        Bus.Publish(new Navigate(this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor));
        game.Run(1);
        game.Click("BulldozerButton");
        game.Run(1);
        // The tool has taken the place of the window, so it is leaving the tool that has to fold
        // the menu.
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.False(MenuButtons.Instance!.Unfolded);
    }

    [Fact]
    public void Who_has_turned_the_view_can_turn_it_on_by_a_slider_for_a_while()
    {
        game.Start();
        var camera = game.Host.World.Find<CameraComponent>()!;
        game.Player.Drag(new(500, 300), new(660, 300), button: PointerButton.Right);
        Assert.NotEqual(0, camera.CameraRotationOffset);
        game.Until(() => game.Shows("SliderBase"), "the slider is there");
        game.Picture("turned");
        var slider = game.Host.World.FindAll<Slider>().Single();
        // Slider places are turned into pixels. From the middle to 16 short of the right end has
        // to come to half a turn, give or take one degree.
        game.Player.Drag(slider.ToPixels(new(slider.Width / 2, 20)), slider.ToPixels(new(slider.Width - 16, 20)));
        Assert.Equal(180, camera.CameraRotationOffset, 1f);
        // The pointer still rests where the drag ended, on the slider, and that keeps it there.
        // Only after the pointer has moved away may the same six seconds hide it.
        game.Run(6);
        Assert.True(game.Shows("SliderBase"));
        game.Player.Point(new(640, 400));
        game.Run(6);
        Assert.False(game.Shows("SliderBase"));
    }
}
