/*
 * Opens a window and a question over it through the message bus, answers the question, and closes
 * the window with Escape.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play;

public sealed class WindowTests : PlayTest
{
    private IMessageBus Bus => game.Service<IMessageBus>();

    [Fact]
    public void Windows_and_popups_open_and_close()
    {
        game.Start();
        Bus.Publish(new Navigate(this, typeof(CreditsWindow)));
        game.Until(() => game.Shows("Thank you"), "the window is open");
        game.Picture("credits");
        // The type is named so that the message goes out as ShowPopupMessage. Left to itself, the
        // compiler would choose the derived type.
        Bus.Publish<ShowPopupMessage>(new ShowTextMessageYesNo(this, "Are they all well?", "The animals", "icon_attention", _ => { }));
        game.Until(() => game.Shows("Are they all well?"), "popup");
        game.Picture("question");
        game.Click("Yes");
        game.Run(0.5);
        Assert.False(game.Shows("Are they all well?"));
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(0.5);
        Assert.False(game.Shows("Thank you"));
    }
}
