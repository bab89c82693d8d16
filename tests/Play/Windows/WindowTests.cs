/*
 * Opens windows and popups through the message bus and checks what lies over what and how it
 * closes. A second test provokes a fault within a popup and reads the error the game reports.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Harness;

namespace Halvorn.Tests.Play.Windows;

public sealed class WindowTests : PlayTest
{
    private const string Lion = "icon_product_animal_lion";

    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void Windows_and_popups_open_over_the_park_and_escape_closes_them()
    {
        game.Start();
        Bus.Publish(new Navigate(this, typeof(CreditsWindow)));
        game.Until(() => game.Shows("Thank you"), "the window is open");
        game.Run(0.5);
        // Another test may have left its picture.
        foreach (var kept in Directory.EnumerateFiles(MadeOnce.Shared, $"{Lion}.png", SearchOption.AllDirectories)) File.Delete(kept);
        // With its stored picture deleted, the lion has to be photographed again, so the icon
        // starts with a spinner.
        Bus.Show(new ShowTextMessageYesNo(this, "Are they all well?", "The animals", Lion, _ => { }));
        game.Until(() => game.Shows("Are they all well?"), "the popup lies over it");
        var icon = game.Host.World.Find<StandardNotification>()!.Icon;
        Assert.NotNull(icon.Object.FindBelow<Spinner>());
        // Its picture is taken in real time.
        game.Until(() => icon.Sprite is not null, "the lion has been photographed");
        game.Picture("window-and-popup");
        // The spinner must go once the picture is there.
        Assert.Null(icon.Object.FindBelow<Spinner>());

        // The first Escape closes the popup alone. The window beneath takes a second one.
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
        // The popup is handed data of a type it can't use, which makes it fail with an
        // InvalidCastException.
        Bus.Show(new ShowPopupMessage(this, typeof(MaintenanceNotification), null, new StandardNotificationData(false)));
        Assert.Contains(nameof(InvalidCastException), Assert.Single(game.Errors));
        // This error was wanted, so it is taken off the list before the game is restarted.
        game.Errors.Clear();
        game.ClickRestart();
    }
}
