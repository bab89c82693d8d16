/*
 * Checks popups from their request on the bus to the answer of the player. The tests drive a
 * TurnsStage by its words, and send their own ShowPopupMessage where they need to count answers or
 * watch the closing. The stage is shared by the helpers of one test only, as xUnit makes a new
 * instance for each.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Game.Ui.Queue;

public sealed class PopupTests : IDisposable
{
    private readonly TurnsStage stage = new();

    [Fact]
    public void Each_showing_takes_one_answer()
    {
        var answers = 0;
        NotificationButton[] buttons = [new("OK", _ => answers++)];
        var data = new StandardNotificationData(false) { Content = "Ready?" };
        // Buttons and data are the same in both rounds, so the bar against a second answer has to
        // belong to the showing and not to the button.
        for (var showing = 1; showing <= 2; showing++)
        {
            stage.Screen.Bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), buttons, data));
            stage.Do("answer twice");
            Assert.Equal(showing, answers);
            stage.Do("wait");
        }
    }

    [Fact]
    public void An_answer_that_drops_its_popup_leaves_the_next_one_alone()
    {
        var closed = new List<string?>();
        // The button's action closes its own popup while the answer is still being handled. If the
        // answer then closed whatever is in front, "Two" would be lost. The empty list also shows
        // that dropping a popup doesn't call OnClose.
        foreach (var words in (string[])["One", "Two"])
            stage.Screen.Bus.Show(new ShowPopupMessage(
                this, typeof(StandardNotification), [new("OK", _ => stage.Do("drop"))],
                new StandardNotificationData(false) { Content = words, OnClose = popup => closed.Add(popup.GetData()!.Content) }));
        stage.Do("answer");
        stage.Do("wait");
        Assert.Equal("Two", stage.Seen);
        Assert.Empty(closed);
    }

    [Fact]
    public void The_most_urgent_comes_first()
    {
        // Loading holds both popups back. Otherwise the low one would open at once and there would
        // be no order to check.
        stage.Do("load");
        stage.Do("mention Low");
        stage.Do("ask Normal");
        stage.Do("loaded");
        Assert.Equal("Normal", stage.Seen);
    }

    [Fact]
    public void New_data_for_an_open_popup_is_shown()
    {
        stage.Do("ask One lion");
        var popup = (StandardNotification)stage.Popups.GetActiveNotification()!;
        popup.SetData(new StandardNotificationData(false) { Content = "Two lions" });
        // The first Content is the text widget of the popup, the second the words in it.
        Assert.Equal("Two lions", popup.Content!.Content);
    }

    [Fact]
    public void An_answer_that_is_given_on_pressing_is_not_given_again_on_letting_go()
    {
        var answers = 0;
        NotificationButton[] buttons = [new NotificationButtonWithGraphic("OK", _ => answers++)];
        stage.Screen.Bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), buttons, new StandardNotificationData(false)));
        stage.Do("wait");
        var button = stage.Screen.World.Find<StandardNotification>()!.ButtonGroup!.Children[0];
        // This kind of button answers on pressing. Letting go completes a click, which must not
        // run the action a second time.
        stage.Screen.Point(PointerPhase.Down, button);
        Assert.Equal(1, answers);
        stage.Screen.Point(PointerPhase.Up, button);
        Assert.Equal(1, answers);
    }

    public void Dispose() => stage.Dispose();
}
