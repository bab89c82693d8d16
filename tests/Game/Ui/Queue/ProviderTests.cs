/*
 * Checks that UIManager doesn't pass the screen on while a provider is still taking it. Speaker is
 * a provider that runs an action in the middle of being shown, so that a test can call the queue
 * from there.
 */
using Halvorn.Core.Input;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Tests.Game.Ui.Queue;

public sealed class ProviderTests
{
    [Fact]
    public void Who_is_just_taking_the_screen_has_it_for_himself()
    {
        using var screen = new GameScreen(320, 180);
        var (queue, seen) = (new UIManager(screen.Bus, new InputManager()), new List<string>());
        // A talk closes the ring menu as it begins, and with that the queue looks who is next.
        queue.AddToQueue(new Speaker(() => { }));
        // The first speaker holds the screen, so this one waits. When its turn comes it asks for
        // the next while it is itself being shown; if the queue obeyed, "window" would come before
        // "talk".
        queue.AddToQueue(new Speaker(() =>
        {
            queue.ShowNext();
            seen.Add("talk");
        }));
        queue.AddToQueue(new Speaker(() => seen.Add("window")));
        Assert.Empty(seen);
        // The type must be the one that the provider has reported, as this is how the queue learns
        // that its element is gone.
        queue.UIElementRemoved(typeof(Speaker));
        Assert.Equal(["talk"], seen);
        queue.UIElementRemoved(typeof(Speaker));
        Assert.Equal(["talk", "window"], seen);
    }

    private sealed class Speaker(Action speak) : IUIProvider
    {
        public int Priority => 1;

        public bool ShowNext(out int index, out Type? uiElementType)
        {
            (index, uiElementType) = (0, typeof(Speaker));
            // Speaking happens before the method returns, so the queue has not yet been told that
            // the screen is taken.
            speak();
            return true;
        }
    }
}
