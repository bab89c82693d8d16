/*
 * Checks when the bubble of a tooltip comes, what it says and what makes it go. Rest puts the
 * pointer somewhere and lets the game run, and Shown then reads the title of the running bubble.
 * At, Named and Middle turn a control's name into the pixel to point at. Touch, slow clicks and
 * triggers within triggers are tried in the same way.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.ToolTips;

/// <summary>What the pointer rests on explains itself.</summary>
public sealed class ToolTipTests : PlayTest
{
    private static readonly Vector2 Park = new(640, 200);

    private IMessageBus Bus => game.Service<IMessageBus>();
    /// <summary>
    /// Null when no bubble is running. Two at once would make SingleOrDefault throw, so each look
    /// at this also checks that there is at most one.
    /// </summary>
    private string? Shown => game.Host.World.FindAll<Tooltip>().SingleOrDefault(static bubble => bubble.Running)?.Title;

    [Fact]
    public void It_comes_when_the_mouse_rests_and_is_never_left_behind()
    {
        game.Start();
        // The pointer is over the diamonds for half a second in all, but moves a pixel every 0.1
        // seconds. Nothing may show, because the wait starts anew with each move; only 0.4 seconds
        // more without moving bring the bubble.
        for (var step = 0; step < 5; step++) Rest(At("Diamonds") + new Vector2(step, 0), 0.1);
        Assert.Null(Shown);
        game.Run(0.4);
        Assert.Equal("Diamonds", Shown);
        var bubble = game.Host.World.Find<Tooltip>()!;
        Assert.InRange(bubble.ToPixels(new(bubble.Width, 0)).X, 1200, 1280);
        game.Picture("tooltip-diamonds");
        Rest(Middle(game.Host.World.Find<PlayerPlate>()!));
        Assert.Equal("Level 1", Shown);

        // The ways to end a tooltip are moving off, clicking, leaving the screen and having a
        // window open. The window comes last because nothing here closes it again.
        Action[] endings =
        [
            () => game.Player.Point(Park),
            () => game.Player.Click(At("Popularity")),
            () => game.Player.Point(new(-20, -20)),
            () => Bus.Publish(new Navigate(this, typeof(InfoWindow))),
        ];
        foreach (var end in endings)
        {
            // Resting on the park first takes the pointer off the last control, so that every
            // round starts without a bubble.
            Rest(Park);
            Rest(At(end == endings[^1] ? "SettingsButton" : "Popularity"));
            Assert.NotNull(Shown);
            end();
            game.Run(0.6);
            Assert.Null(Shown);
        }
    }

    [Fact]
    public void Holding_a_button_explains_it_and_a_slow_click_is_still_a_click()
    {
        game.Start();
        var button = At("SettingsButton");
        game.Player.Touch(0.6, (button, button));
        game.Run(0.5);
        // A finger held down has set off the tooltip once, and after letting go the bubble is
        // gone. The hold must not count as a click too, so no window is open.
        Assert.Equal((1, null), (Named("SettingsButton").Object.Find<TextToolTipTrigger>()!.Triggered, Shown));
        Assert.Null(game.Host.World.Find<InfoWindow>());

        game.Player.Hold(button, 1);
        game.Until(() => game.Host.World.Find<InfoWindow>() is { IsOpen: true }, "the window has opened");
    }

    [Fact]
    public void A_price_says_what_it_is_paid_in_and_the_innermost_trigger_speaks()
    {
        game.Start();
        var question = new ShowPopupMessage(this, typeof(StandardNotification), null, new PaymentStandardNotificationData
        {
            Title = "Prices", Prices = [new VOPrice(1200, Currency.Default), new VOProductPrice("product_animal_fennec", 2)],
        });
        Bus.Show(question);
        game.Run(1);
        var popup = game.Popup<StandardNotification>();
        popup.Object.Add(new TextToolTipTrigger { Title = "Outer" });
        // The places are worked out once, while the popup is open, and serve again below when the
        // same question is shown a second time.
        var prices = popup.Object.FindAllBelow<PriceToolTipTrigger>().Select(price => Middle(price.Object.Find<Element>()!)).ToArray();
        // Ninety pixels below the price the pointer is still on the popup but off the price, so
        // the outer trigger speaks.
        Rest(prices[0] + new Vector2(0, 90));
        Assert.Equal("Outer", Shown);
        Rest(prices[0]);
        Assert.Equal("1,200 Coins", game.Host.World.Find<Tooltip>()!.Content);
        Rest(prices[1], 1.5);
        Assert.Equal("product_animal_fennec", $"{((ProductToolTipConfig)ToolTipManager.Instance!.CurrentToolTip!.GetData()).Product.Id}");
        game.Picture("tooltip-product");
        Rest(prices[0] + new Vector2(0, 90));
        Assert.Equal("Outer", Shown);
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        Assert.Null(Shown);

        // What comes up under the mouse is to be read itself first.
        game.Player.Point(prices[0]);
        // The pointer already lies where the price will appear. Two seconds without a move bring
        // no bubble, while a move of one pixel and the usual rest do.
        Bus.Show(question);
        game.Run(2);
        Assert.Null(Shown);
        Rest(prices[0] + Vector2.One);
        Assert.Equal("1,200 Coins", game.Host.World.Find<Tooltip>()!.Content);
    }

    private static Vector2 Middle(Element element) => element.ToPixels(new(element.Width / 2, element.Height / 2));

    /// <summary>
    /// Takes the first control of that name, and throws if there is none, so a control must be
    /// there before it is pointed at.
    /// </summary>
    private Control Named(string name) => game.Host.World.FindAll<Control>().First(control => control.Object.Name == name);

    private Vector2 At(string name) => Middle(Named(name));

    /// <summary>
    /// Half a second is enough for a bubble to come; shorter times serve to show that it has not
    /// come yet.
    /// </summary>
    private void Rest(Vector2 at, double seconds = 0.5)
    {
        game.Player.Point(at);
        game.Run(seconds);
    }
}
