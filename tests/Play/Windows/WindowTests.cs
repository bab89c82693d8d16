using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Windows;

public sealed class WindowTests : PlayTest
{
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void Windows_and_popups_open_over_the_park_and_escape_closes_them()
    {
        game.Start();
        Bus.Publish(new Navigate(this, typeof(CreditsWindow)));
        game.Until(() => game.Shows("Thank you"), "the window is open");
        game.Run(0.5);
        Bus.Show(new ShowTextMessageYesNo(this, "Are they all well?", "The animals", "icon_product_animal_lion", _ => { }));
        game.Until(() => game.Shows("Are they all well?"), "the popup lies over it");
        var icon = game.Host.World.Find<StandardNotification>()!.Icon;
        // Its picture is taken in real time, unless another test has left it.
        Assert.True(icon.Sprite is not null || icon.Object.FindBelow<Spinner>() is not null);
        game.Until(() => icon.Sprite is not null, "the lion has been photographed");
        game.Picture("window-and-popup");
        Assert.Null(icon.Object.FindBelow<Spinner>());

        game.Player.Press(Key.Escape);
        game.Run(0.5);
        Assert.False(game.Shows("Are they all well?"));
        Assert.True(game.Shows("Thank you"));
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        Assert.False(game.Shows("Thank you"));
    }

    [Fact]
    public void A_fault_in_a_popup_is_told_as_what_it_is()
    {
        game.Start();
        Bus.Show(new ShowPopupMessage(this, typeof(MaintenanceNotification), null, new StandardNotificationData(false)));
        Assert.Contains(nameof(InvalidCastException), Assert.Single(game.Errors));
        game.Errors.Clear();
        game.ClickRestart();
    }
}
