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
        for (var showing = 1; showing <= 2; showing++)
        {
            stage.Screen.Bus.Publish(new ShowPopupMessage(this, typeof(StandardNotification), buttons, data));
            stage.Do("answer twice");
            Assert.Equal(showing, answers);
            stage.Do("wait");
        }
    }

    [Fact]
    public void An_answer_that_drops_its_popup_leaves_the_next_one_alone()
    {
        var closed = new List<string?>();
        foreach (var words in (string[])["One", "Two"])
            stage.Screen.Bus.Publish(new ShowPopupMessage(
                this, typeof(StandardNotification), [new("OK", _ => stage.Do("drop"))],
                new StandardNotificationData(false) { Content = words, OnClose = popup => closed.Add(popup.GetData()!.Content) }));
        stage.Do("answer");
        stage.Do("wait");
        Assert.Equal("Two", stage.Seen);
        Assert.Empty(closed);
    }

    [Fact]
    public void The_most_urgent_comes_first_unless_a_story_is_told()
    {
        stage.Do("load");
        stage.Do("mention Low");
        stage.Do("ask Normal");
        stage.Do("loaded");
        Assert.Equal("Normal", stage.Seen);
        stage.Do("drop all");

        stage.Do("load");
        stage.Do("mention Low");
        stage.Do("ask Normal");
        stage.Screen.Bus.Publish(new ShowPopupMessage(this, typeof(StoryNotification), null, new StandardNotificationData(false)));
        stage.Do("loaded");
        Assert.Equal("Low", stage.Seen);
    }

    public void Dispose() => stage.Dispose();

    private sealed class StoryNotification : AbstractNotification<StandardNotificationData>, IKeepsOrder;
}
