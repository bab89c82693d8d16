/*
 * Follows the loading screen until it is hidden, which counts as entering the park. With the intro
 * the story leads straight in; without it a button has to be clicked, though not again after a
 * forced restart.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Tests.Play.Loading;

public sealed class LoadingTests : PlayTest
{
    private int entered;

    [Fact]
    public void New_players_are_told_how_it_began_and_enter_without_a_button()
    {
        game.Intro = true;
        Open();
        game.Until(
            () => game.Shows("One morning, Aunt Ida climbed into her balloon. \"I will write!\" she called."), "the story begins", 60);
        // The first page turns by itself within this time; the following ones are turned by
        // clicks.
        game.Run(10.1);
        Assert.True(game.Shows("She left behind a zoo in which nobody had lived for a long time ..."));
        game.Click("Words");
        Assert.True(game.Shows("... and a box at the gate. The box had ears."));
        game.Click("Words");
        game.Click("Words");
        game.Until(() => entered == 1, "the player is in the park", 20);
        Assert.False(game.Shows("To the zoo"));
    }

    [Fact]
    public void Others_enter_by_a_button_and_after_that_at_once()
    {
        Open();
        game.Until(() => game.Shows("To the zoo"), "the park is there", 60);
        // Long enough to show that the park doesn't open unless the button is clicked.
        game.Run(10);
        Assert.Equal(0, entered);
        game.Click("To the zoo");
        game.Until(() => entered == 1, "the player is in the park");

        game.Service<IMessageBus>().Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        game.Until(() => entered == 2, "the player is in the park again", 60);
    }

    private void Open()
    {
        game.StartServer();
        game.Open();
        // One subscription serves the whole test: it also counts the second entry, after the
        // restart.
        game.Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered++);
    }
}
