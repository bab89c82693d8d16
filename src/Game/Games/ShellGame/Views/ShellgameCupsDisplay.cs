/*
 * Runs one round with the cups, in a chain where each motion calls the next step when it is done.
 * StartGame locks the window and plays the start motion, Shuffle then swaps cups until its count
 * is reached and makes them clickable. A click reaches ShellgameCup.Select, which has the manager
 * open the shell and calls Open here; after two more motions the window replaces this view with
 * the results.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Games.ShellGame.Motions;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>Three cups are put over the shells and shuffled. The player follows them and picks one.</summary>
public sealed class ShellgameCupsDisplay : ShellgameBaseDisplay
{
    private const int TotalShuffleSteps = 8;

    private bool gameStarted;
    private int shuffleSteps;

    public List<ShellgameCup> Cups { get; } = [];
    public List<SceneObject> ObjectsToHideWhenShuffling { get; } = [];
    public List<SceneObject> ObjectsToShowWhenShuffling { get; } = [];
    public List<SceneObject> ObjectsToShowAfterShuffling { get; } = [];

    /// <summary>Where the contents of the chosen cup fly to.</summary>
    public Element EndPoint = null!;

    [Operation]
    public void StartGame()
    {
        // The flag is not reset, so a view can be played only once, and a second click does not
        // start a second chain of swaps.
        if (gameStarted) return;
        gameStarted = true;
        Show(ObjectsToHideWhenShuffling, false);
        Show(ObjectsToShowWhenShuffling, true);
        (ShellgameWindow.MayClose, ShellgameWindow.PreventPopups) = (false, true);
        // The first swap waits until all cups have finished their start motion.
        Together(static cup => cup.CupTween.StartTween()).OnDone(Shuffle);
    }

    /// <summary>All cups open, and what lay under the chosen one stays.</summary>
    public void Open(ShellgameCup chosen)
    {
        // Locked before anything moves, so that no second cup can be picked during the motions.
        foreach (var cup in Cups) cup.Button.Interactable = false;
        Show(ObjectsToShowAfterShuffling, false);
        chosen.CupTween.CheckReward = true;
        Together(static cup => cup.CupTween.EndTween()).OnDone(() =>
            Together(cup => cup.CupTween.TransitionTween(EndPoint)).OnDone(ShellgameWindow.ShowResults));
    }

    /// <summary>What the player has won is to be seen here first.</summary>
    public void HoldBalance(bool held) => Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, held));

    public override void OnClose()
    {
        base.OnClose();
        // Select holds the balance before it tries to open a shell. The hold ends here, also when
        // the opening failed.
        HoldBalance(false);
    }

    protected override void Init()
    {
        base.Init();
        Show(ObjectsToShowWhenShuffling, false);
        Show(ObjectsToShowAfterShuffling, false);
        var shells = Game.ActiveShellgame?.Shells ?? [];
        foreach (var (number, cup) in Cups.Index())
        {
            cup.Display = this;
            cup.DisplayShell(shells.ElementAtOrDefault(number));
        }
    }

    /// <summary>The last cycle has a view of its own.</summary>
    protected override long GetTimerSeconds() => Game.TimeUntilLastCycle;

    protected override string GetTimerString(long seconds) =>
        Loca.Get("shellgame_description", "time", seconds > 0 ? DateUtils.timeSpanString(seconds) : "");

    private static void Show(List<SceneObject> things, bool shown) => things.ForEach(thing => thing.ActiveSelf = shown);

    private void Shuffle()
    {
        // The count goes from 0 to 7 for eight swaps, each calling this method again at its end.
        // The ninth call falls through and lets the player choose.
        if (shuffleSteps++ < TotalShuffleSteps)
        {
            var first = Dice.Shared.Next(Cups.Count);
            // The offset is at least 1 and less than the number of cups, so a cup is not swapped
            // with itself. With three cups and first = 2, the sum is 3 or 4 and second is 0 or 1.
            // It takes at least two cups.
            var second = (first + 1 + Dice.Shared.Next(Cups.Count - 1)) % Cups.Count;
            CupShuffle.ShuffleTween(Cups[first].Place, Cups[second].Place, Shuffle);
            return;
        }
        (ShellgameWindow.MayClose, ShellgameWindow.PreventPopups) = (true, false);
        // A cup without a shell is shuffled along but cannot be picked.
        foreach (var cup in Cups) cup.Button.Interactable = cup.HasShell;
        Show(ObjectsToShowWhenShuffling, false);
        Show(ObjectsToShowAfterShuffling, true);
    }

    private Sequence Together(Func<ShellgameCup, Sequence> motion)
    {
        // The motions are all inserted at 0 instead of one after another, so the cups move side by
        // side.
        var all = new Sequence(World.System<Tweens>());
        foreach (var cup in Cups) all.Insert(0, motion(cup));
        return all;
    }
}
