/*
 * Checks bars, popups, the fader, the loading screen and icons on a running game. Windows and
 * popups are opened through messages on the bus, then the game runs for a moment so that they can
 * appear, and input goes through game.Player or game.Answer like that of a player. SampleBar
 * serves as a window without a frame, and Unveiled as popup data without a veil.
 */
using System.Reflection;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings.Account;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using SkiaSharp;

namespace Halvorn.Tests.Play.Ui;

/// <summary>What features lay over the park, beside plain windows and texts.</summary>
public sealed class OverlayTests : PlayTest
{
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void Escape_closes_a_bar_without_a_frame_before_it_asks_to_leave()
    {
        // SampleBar lives in the test assembly, which is made known before the game starts.
        Classes.Add(typeof(SampleBar).Assembly);
        game.Start();
        Bus.Publish(new Navigate(this, typeof(SampleBar), mode: WindowMode.None));
        game.Run(0.3);
        Assert.True(game.Shows("A bar without a frame"));
        game.Player.Press(Key.Escape);
        game.Run(0.3);
        Assert.False(game.Shows("A bar without a frame"));
        // One press of Escape may do one thing: with the bar closed, no popup that asks about
        // leaving may have come up as well.
        Assert.Null(PopupManager.Instance!.GetActiveNotification());
    }

    [Fact]
    public void A_list_behind_a_popup_takes_no_swipes_even_without_a_veil()
    {
        Classes.Add(typeof(SampleBar).Assembly);
        game.Start();
        Bus.Publish(new Navigate(this, typeof(SampleBar), mode: WindowMode.None));
        var list = game.Host.World.Find<SampleBar>()!.Things;
        list.Show(["Hay", "Fish", "Nuts"], static (Text view, string food) => view.Content = food);
        Bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), [new("OK", null)], new Unveiled()));
        Swipe();
        Assert.Equal(0, list.Page);
        game.Answer("OK");
        Swipe();
        // The same swipe turns the page once the popup is gone, which proves that it was the popup
        // that held the list at page 0 before.
        Assert.Equal(1, list.Page);

        void Swipe()
        {
            // The wait lets the popup open or close before the finger moves 80 units to the left.
            game.Run(0.5);
            game.Player.Drag(list.ToPixels(new(200, 20)), list.ToPixels(new(120, 20)));
        }
    }

    [Fact]
    public void Price_buttons_follow_the_balance_and_tell_what_was_chosen()
    {
        game.Start(static player => player.Coins(100));
        // With 100 coins the first price is out of reach and the second, cut to 50, is not.
        IBasePrice[] prices = [new VOPrice(150, Currency.Default), new VOPrice(100, Currency.Default).Clone(50)];
        (INotification, IBasePrice)? chosen = null;
        Bus.Show(new ShowPopupMessage(
            this, typeof(StandardNotification),
            [.. prices.Select(price => new PriceNotificationButton(price, (popup, paid) => chosen = (popup, paid)))],
            new StandardNotificationData(true)
            {
                Title = "Lion", Content = "How do you want to pay?", Icon = Icons.ANIMAL,
                AdditionalData =
                [
                    new(PopupDisplayData.ValueTypes.Xp, "+120", "Experience"),
                    new(PopupDisplayData.ValueTypes.BreedingChance, "35%", "Chance of a cub"),
                ],
            }));
        game.Run(0.5);
        game.Picture("price-buttons");
        var shown = game.Popup<StandardNotification>();
        // Found by its amount, as the other button is then simply the one that isn't this.
        var dear = shown.Object.FindAllBelow<PriceButton>().Single(static button => button.Amount == "150");
        Assert.False(dear.Affordable);
        Assert.True(shown.Object.FindAllBelow<PriceButton>().Single(button => button != dear).Discounted);

        var balances = game.Service<IBalanceProvider>();
        // The refund lifts the balance from 100 to the 150 that the dear button needs, and the
        // button has to follow without being shown again.
        balances.RefundPrice(prices[1]);
        Assert.True(dear.Affordable);
        // Paying takes the coins away again before the click, so the callback is shown to get the
        // chosen price even when the balance doesn't cover it.
        balances.PayPrice(prices[1]);
        game.Click(dear);
        Assert.Equal((shown, prices[0]), chosen);
    }

    [Fact]
    public void A_password_is_there_for_the_answer_and_gone_with_the_popup()
    {
        game.Start();
        string? given = null;
        Bus.Show(new ShowPopupMessage(
            this, typeof(DeleteAccountNotification), [new("OK", popup => given = ((DeleteAccountNotification)popup).Password.Value)],
            new StandardNotificationData(false)));
        game.Run(0.5);
        // The form is kept from before the answer, so its password can still be read once the
        // popup has closed.
        var form = game.Popup<DeleteAccountNotification>();
        game.Player.Type("burrow");
        game.Answer("OK");
        game.Run(0.5);
        // The callback of the button reads the password while it is still there; afterwards the
        // field has to be empty.
        Assert.Equal(("burrow", ""), (given, form.Password.Value));
    }

    [Fact]
    public void The_picture_fades_into_a_colour_and_back()
    {
        game.Start();
        var fader = ScreenFader.Instance!;
        Assert.False(fader.FadeImg.Object.Active);
        fader.FadeToColor(SKColors.Black);
        game.Run(0.5);
        // Half of the full alpha of 255 would be 127, and the range leaves some room around it.
        Assert.InRange(fader.FadeImg.Colour.Alpha, 100, 170);
        game.Run(2);
        Assert.Equal((true, SKColors.Black), (fader.FadeImg.Object.Active, fader.FadeImg.Colour));
        fader.FadeToClear();
        game.Run(2.5);
        // When the fade back is over the image is switched off, not just transparent, as it was at
        // the start.
        Assert.False(fader.FadeImg.Object.Active);
    }

    [Fact]
    public void The_loading_screen_counts_dots_and_gives_the_camera_back_as_it_was()
    {
        game.Start();
        var (screen, camera) = (game.Host.World.Find<LoadingScreen>()!, game.Host.World.System<RenderStage>().MainCamera!);
        // Remembered before the loading screen appears, as leaving it moves the field of view for
        // a while.
        var view = camera.FieldOfView;
        Bus.Publish(new ShowLoadingScreenMessage("Feeding...", this));
        // The label may have blanks behind its dots, so they are trimmed before comparing.
        game.Until(() => screen.LoadingBar.Label.TrimEnd() == "Feeding..", "there are two dots", 2);
        Bus.Publish(new HideLoadingScreenMessage(this, true));
        game.Run(0.5);
        // Half a second into hiding, the view is wider than usual; two seconds later it must be
        // exactly the remembered value.
        Assert.True(camera.FieldOfView > view);
        game.Run(2);
        Assert.Equal(view, camera.FieldOfView);
    }

    [Fact]
    public void Every_name_of_an_icon_has_a_picture()
    {
        game.Start();
        // Reads the names by reflection, so a new icon is checked without a change here. The cast
        // demands that the public static fields of Icons are strings.
        var names = typeof(Icons).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static name => (string)name.GetValue(null)!);
        Assert.All(names.Where(static name => name != ""), static name => Assert.True(IconUtils.HasIcon(name)));
        Assert.NotNull(IconUtils.GetFlagForLanguage("DE"));
        // An unknown name shows that HasIcon can also say no, without which the check above would
        // prove nothing.
        Assert.False(IconUtils.HasIcon("icon_nothing"));
    }

    private sealed class Unveiled() : StandardNotificationData(false)
    {
        public override WindowMode WindowMode => WindowMode.None;
    }
}
