/*
 * Holds a button down for a given time and counts the clicks that ButtonClickDelay makes out of
 * it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ButtonClickDelayTests : IDisposable
{
    private readonly GameScreen screen = new();

    /// <summary>
    /// From 0.2 to 1.2 seconds 5 clicks are added, from 1.2 to 2 seconds 8 more: about 5 a second,
    /// then 10.
    /// </summary>
    [Theory]
    [InlineData(0.2, 1)]
    [InlineData(1.2, 6)]
    [InlineData(2, 14)]
    public void Held_button_is_clicked_faster_and_faster(double seconds, int clicks)
    {
        var (button, clicked) = (screen.Add(new Button()), 0);
        button.Object.Add<ButtonClickDelay>();
        button.Clicked += () => clicked++;
        screen.Wait();
        screen.Point(PointerPhase.Down, button);
        screen.Wait(seconds);
        screen.Point(PointerPhase.Up, button);
        Assert.Equal(clicks, clicked);
        // A second after release the count must still stand, or the repeating would outlive the
        // press.
        screen.Wait(1);
        Assert.Equal(clicks, clicked);
    }

    [Fact]
    public void Button_that_can_be_used_no_longer_is_left_alone()
    {
        var (button, refused) = (screen.Add(new Button()), 0);
        button.Object.Add<ButtonClickDelay>();
        // The first click switches the button off, and the hold then goes on without a click in
        // vain.
        button.Clicked += () => button.Interactable = false;
        button.ClickedInVain += () => refused++;
        screen.Wait();
        screen.Point(PointerPhase.Down, button);
        screen.Wait(3);
        Assert.Equal((false, 0), (button.Interactable, refused));
    }

    public void Dispose() => screen.Dispose();
}
