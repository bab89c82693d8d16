/*
 * Checks what surrounds the turns of windows: the messages on the bus, the reuse of window
 * objects, and the way escape is received after a click. The tests share the stage's step
 * language, and the constructor listens to the bus before any step is taken.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Game.Ui.Queue;

public sealed class WindowTests : IDisposable
{
    private readonly TurnsStage stage = new();
    private readonly List<string> told = [];

    public WindowTests()
    {
        stage.Screen.Bus.Subscribe<WindowOpenedMessage>(message => told.Add($"{message.WindowType.Name} opened"));
        stage.Screen.Bus.Subscribe<WindowClosedMessage>(message => told.Add($"{message.WindowType.Name} closed"));
    }

    [Fact]
    public void Others_hear_of_what_opens_and_closes_and_of_nothing_else()
    {
        // Lion closes before Bear is told to be open, and the second hide finds nothing to close,
        // so three openings give exactly six messages.
        foreach (var step in "open Lion, wait, open Bear, wait, open Lion, wait, hide, hide".Split(", ")) stage.Do(step);
        Assert.Equal(
            ["LionWindow opened", "LionWindow closed", "BearWindow opened", "BearWindow closed", "LionWindow opened", "LionWindow closed"],
            told);
    }

    [Fact]
    public void The_windows_of_late_are_kept()
    {
        stage.Do("open Lion");
        var lion = stage.Screen.World.Find<LionWindow>()!;
        foreach (var other in (string[])["Bear", "Fox", "Quiet", "Lion"]) stage.Do($"open {other}");
        // Opening three other windows in between must not cost Lion its object.
        Assert.Same(lion, stage.Screen.World.Find<LionWindow>());
        foreach (var other in (string[])["Stubborn", "Bear"]) stage.Do($"open {other}");
        stage.Do("force");
        stage.Do("wait");
        // Five kinds have been opened by now, Lion, Bear, Fox, Quiet and Stubborn, so at least one
        // must be gone, hidden ones counted too.
        Assert.InRange(stage.Screen.World.FindAll<BaseWindow>(hidden: true).Count(), 1, 4);
        stage.Do("travel");
        stage.Do("wait");
        Assert.Empty(stage.Screen.World.FindAll<BaseWindow>(hidden: true));
    }

    [Fact]
    public void Escape_means_the_window_and_not_the_button_that_opened_it()
    {
        var button = stage.Screen.Add(new Button { Label = "Lion" });
        // Opening from inside the click handler makes escape follow a real click on the button.
        button.Clicked += () => stage.Do("open Lion");
        stage.Screen.Wait();
        stage.Screen.Click(button);
        stage.Do("wait");
        Assert.Equal("Lion", stage.Seen);
        stage.Do("escape");
        stage.Do("wait");
        Assert.Equal("", stage.Seen);
    }

    public void Dispose() => stage.Dispose();
}
