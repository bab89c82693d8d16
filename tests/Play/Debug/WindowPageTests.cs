/*
 * Opens three popups in turn from the debug page and requires at the end that the game has
 * reported no errors.
 */
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Play.Debug;

public sealed class WindowPageTests : PlayTest
{
    [Fact]
    public void Each_button_opens_something()
    {
        game.Tester = true;
        game.Start();
        foreach (var name in (string[])["GuildMemberLevelUpNotification", "RatingNotification", "PaymentReward"])
        {
            game.OpenPage("WindowTest");
            game.Press(name);
            game.Run(1);
            game.Picture($"debug-window-{name}");
            // Closes the popup by message, so that the next pass starts without it.
            game.Service<Halvorn.Core.Messages.IMessageBus>().Publish(new CloseCurrentPopupMessage(this));
            game.Run(1);
        }
        Assert.Empty(game.Errors);
    }
}
