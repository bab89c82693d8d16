/*
 * Plays short scripts of steps on a fresh stage and compares what is visible at the end with the
 * expected text. A script is one string of steps parted by a comma and a space, and a name on the
 * right of "<" lies over the one on its left. After the comparison each row goes through the same
 * ending: whatever is left gets closed, then a new window and a new popup must open and close as
 * usual. So a row fails not only when the wrong thing is seen, but also when its steps leave the
 * queue stuck.
 */
namespace Halvorn.Tests.Game.Ui.Queue;

/// <summary>Whatever windows and popups come and go, in whatever order, the player sees what he is meant to see and can go on.</summary>
public sealed class TurnsTests
{
    /// <summary>
    /// The rows are easiest to read in pairs that differ by one step. "open Lion, ask One, open
    /// Bear" shows One alone, since Bear has replaced Lion but waits for the popup; with "answer"
    /// added, Bear appears. After "restack Lion, stack Bear, ask One, answer" nothing is left,
    /// because ask clears the stack, while "restack Lion, interpose One, answer" brings Lion back.
    /// "tell One" shows nothing until "look", where "ask One" shows at once. A change to the order
    /// of turns should come with a row for each neighbour it touches.
    /// </summary>
    [Theory]
    // One window at a time, the latest wish.
    [InlineData("open Lion", "Lion")]
    [InlineData("open Lion, open Bear", "Bear")]
    [InlineData("open Lion, open Lion", "Lion")]
    [InlineData("open Lion, escape, open Lion", "Lion")]
    [InlineData("open Lion, wait, escape, open Lion", "Lion")]
    [InlineData("open Lion, wait, escape", "")]
    [InlineData("open Lion, escape, escape", "")]
    [InlineData("open Missing", "")]
    [InlineData("open Missing, open Lion", "Lion")]
    [InlineData("open Lion, open Missing", "")]
    // A window that doesn't want to close.
    [InlineData("open Stubborn, wait, escape", "Stubborn")]
    [InlineData("open Stubborn, open Lion", "Stubborn")]
    [InlineData("open Stubborn, open Lion, force", "Lion")]
    [InlineData("restack Stubborn, stack Lion, force", "Lion")]
    [InlineData("open Lion, wait, escape, insist, wait, escape", "Lion")]
    [InlineData("open Lion, wait, escape, insist, wait, relent, escape", "")]
    // Popups lie over windows, and windows wait for popups.
    [InlineData("ask One, open Lion", "One")]
    [InlineData("ask One, open Lion, open Bear, answer", "Bear")]
    [InlineData("open Lion, ask One", "Lion < One")]
    [InlineData("open Lion, ask One, answer", "Lion")]
    [InlineData("open Lion, ask One, open Bear", "One")]
    [InlineData("open Lion, ask One, open Bear, answer", "Bear")]
    [InlineData("open Lion, wait, ask One, wait, escape", "Lion")]
    [InlineData("open Quiet, ask One", "Quiet")]
    [InlineData("open Quiet, ask One, wait, escape", "One")]
    [InlineData("open Quiet, fail Oh", "Quiet < Oh")]
    [InlineData("open Quiet, ask One, fail Oh, answer", "Quiet")]
    [InlineData("visit, ask One, open Lion, wait, return", "Lion < One")]
    // What comes by itself waits for a free moment, and lets the windows on a stack be.
    [InlineData("tell One", "")]
    [InlineData("tell One, look", "One")]
    [InlineData("open Lion, tell One, look", "Lion")]
    [InlineData("open Lion, tell One, ask Two", "Lion < Two")]
    [InlineData("open Lion, tell One, ask Two, answer, wait, escape, look", "One")]
    [InlineData("open Lion, tell One, open Bear", "Bear")]
    [InlineData("open Lion, tell One, fail Oh, answer", "Lion")]
    [InlineData("open Missing, tell One, look", "One")]
    [InlineData("mention Hm, tell One", "Hm")]
    [InlineData("mention Hm, tell One, answer, look", "One")]
    [InlineData("restack Lion, stack Bear, tell One", "Bear")]
    [InlineData("restack Lion, stack Bear, tell One, wait, escape", "Lion")]
    [InlineData("restack Lion, stack Bear, tell One, wait, escape, wait, escape, look", "One")]
    [InlineData("load, tell One, open Lion, loaded", "Lion")]
    // One popup after the other, and errors over all of them.
    [InlineData("ask One, ask Two", "One")]
    [InlineData("ask One, ask One, answer", "")]
    [InlineData("ask One, ask Two, answer", "Two")]
    [InlineData("ask One, answer, ask One", "One")]
    [InlineData("ask One, ask Two, drop", "Two")]
    [InlineData("ask One, ask Two, drop all", "")]
    [InlineData("ask One, ask Two, fail Oh", "One < Oh")]
    [InlineData("ask One, ask Two, fail Oh, answer", "One")]
    [InlineData("ask One, ask Two, fail Oh, answer, answer", "Two")]
    [InlineData("fail Oh, fail Dear", "Oh")]
    [InlineData("fail Oh, answer, fail Dear", "Dear")]
    [InlineData("mention Hm, ask One", "One")]
    [InlineData("mention Hm, ask One, answer", "")]
    [InlineData("ask One, mention Hm", "One")]
    [InlineData("ask One, answer, flash Two", "")]
    [InlineData("ask One, answer, flash Two, ask Three", "Three")]
    // Windows on a stack come back.
    [InlineData("restack Lion, stack Bear", "Bear")]
    [InlineData("restack Lion, stack Bear, wait, escape", "Lion")]
    [InlineData("restack Lion, stack Bear, wait, escape, wait, escape", "")]
    [InlineData("restack Lion, stack Bear, open Fox, wait, escape", "")]
    [InlineData("restack Lion, restack Lion", "Lion")]
    [InlineData("restack Lion, restack Bear, wait, escape", "")]
    [InlineData("restack Lion, stack Missing", "Lion")]
    [InlineData("restack Lion, stack Bear, hide", "")]
    [InlineData("restack Lion, stack Bear, ask One", "One")]
    [InlineData("restack Lion, stack Bear, ask One, answer", "")]
    [InlineData("restack Lion, interpose One", "One")]
    [InlineData("restack Lion, interpose One, interpose Two, answer", "One")]
    [InlineData("restack Lion, interpose One, answer", "Lion")]
    [InlineData("restack Lion, interpose One, open Bear", "Bear")]
    [InlineData("restack Lion, interpose One, ask Two", "Two")]
    [InlineData("restack Lion, interpose One, tell Two, look", "One")]
    [InlineData("restack Lion, interpose One, later Bear, look", "One")]
    [InlineData("restack Lion, fail Oh, answer", "Lion")]
    [InlineData("open Lion, stack Bear", "Lion")]
    [InlineData("open Lion, stack Bear, wait, escape", "Bear")]
    // Windows that wait until all others are closed.
    [InlineData("later Lion", "Lion")]
    [InlineData("open Lion, later Bear", "Lion")]
    [InlineData("open Lion, later Bear, wait, escape, look", "Bear")]
    [InlineData("open Lion, later Bear, hide, wait, escape", "")]
    [InlineData("later Lion, ask One", "Lion < One")]
    [InlineData("later Lion, ask One, answer", "Lion")]
    [InlineData("later Lion, tell One, look, escape, look", "One")]
    [InlineData("later Lion, open Bear", "Bear")]
    [InlineData("later Missing, ask One", "One")]
    [InlineData("restack Lion, stack Bear, later Fox", "Bear")]
    [InlineData("restack Lion, stack Bear, later Fox, wait, escape", "Lion")]
    [InlineData("restack Lion, stack Bear, later Fox, wait, escape, wait, escape, look", "Fox")]
    // The loading screen, another park, another run.
    [InlineData("load, ask One", "")]
    [InlineData("load, ask One, loaded", "One")]
    [InlineData("load, fail Oh", "Oh")]
    [InlineData("load, ask One, fail Oh, answer, loaded", "One")]
    [InlineData("open Lion, ask One, travel", "One")]
    [InlineData("restack Lion, stack Bear, travel", "")]
    [InlineData("open Lion, ask One, ask Two, restart", "")]
    [InlineData("restack Lion, stack Bear, restart, open Fox", "Fox")]
    [InlineData("open Lion, later Bear, restart, open Lion, wait, escape", "")]
    [InlineData("ask One, restart, ask One", "One")]
    [InlineData("ask One, drop all, fail Oh, restart", "")]
    public void Turns(string steps, string seen)
    {
        // The stage belongs to this row alone and is disposed even when an assertion fails, so no
        // window or waiting popup reaches the next row.
        using var stage = new TurnsStage();
        // Splitting at the comma with its space keeps "drop all" together as one step, distinct
        // from plain "drop".
        foreach (var step in steps.Split(", ")) stage.Do(step);
        // Many rows end right after a step, so the stage gets time to settle before anything is
        // compared.
        stage.Do("wait");
        Assert.Equal(seen, stage.Seen);

        // The player closes what there is and goes on.
        stage.Do("loaded");
        // Rows such as "load, ask One" hold their popup back until "loaded", which is why that
        // step comes before the clearing. Six rounds are the limit, so a queue that never empties
        // fails at the assertion below instead of hanging the test.
        for (var i = 0; i < 6 && stage.Seen != ""; i++)
        {
            // A popup is answered first, since it lies over the window. Without one, the first
            // three rounds try escape and the later ones force. For "open Stubborn, wait, escape"
            // the three escapes change nothing and the fourth round, with i at 3, closes the
            // window.
            stage.Do(stage.Popups.GetActiveNotification() is not null ? "answer" : i < 3 ? "escape" : "force");
            stage.Do("wait");
        }
        // The loop also ends when its rounds are used up, so this tells an empty screen from one
        // that would not clear.
        Assert.Equal("", stage.Seen);
        // The window has to come before the popup here: the row "ask One, open Lion" shows that a
        // window opened second waits unseen, and "Fox < Well?" could not appear.
        stage.Do("open Fox");
        stage.Do("ask Well?");
        // There is no wait before this look, so both must count as seen as soon as they are asked
        // for.
        Assert.Equal("Fox < Well?", stage.Seen);
        // Closing goes from the top down, first the popup and then the window under it, with a
        // wait after each so that the next step meets a settled screen.
        stage.Do("answer");
        stage.Do("wait");
        stage.Do("escape");
        stage.Do("wait");
        Assert.Equal("", stage.Seen);
    }
}
