/*
 * Chooses the view that fits the moment and holds one at a time. LateInit picks the offers in the
 * last cycle, the results during a cooldown with a selected shell, and the cups otherwise; the
 * cups later call ShowResults themselves. Show clears the old view before it creates the new one.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>The shell game: the cups, then what was under the chosen one, and at the end the offers that are left.</summary>
public sealed class ShellgameWindow : BaseWindow
{
    private ShellgameBaseDisplay? currentDisplay;
    private Template? current;

    public SceneObject ContentRoot = null!;

    /// <summary>What the views are made of.</summary>
    public Template CupsDisplay = null!, ResultsDisplay = null!, BuyDisplay = null!;

    private IShellgameManager Game => Services.GetService<IShellgameManager>();

    public void ShowResults() => Show(ResultsDisplay);

    protected override void LateInit()
    {
        base.LateInit();
        if (Game.ActiveShellgame is not { } game)
        {
            OnCloseClicked();
            return;
        }
        Show(game.Cycles.IsLastCycle(EpochTime.NOW().ToLong()) ? BuyDisplay
            : Game is { SelectedShell: not null, OnCooldown: true } ? ResultsDisplay : CupsDisplay);
        Services.GetService<IStatistics>().Raise(Tallies.WindowOpened("shell_game"));
    }

    /// <summary>
    /// A window that goes away during the shuffle would keep its locks, so both flags are put back.
    /// </summary>
    protected override void DeInit()
    {
        base.DeInit();
        Clear();
        (MayClose, PreventPopups) = (true, false);
    }

    private void Show(Template view)
    {
        if (current == view) return;
        Clear();
        current = view;
        currentDisplay = view.Create(ContentRoot, made => made.Find<ShellgameBaseDisplay>()!.ShellgameWindow = this).Find<ShellgameBaseDisplay>();
    }

    private void Clear()
    {
        // OnClose comes before the destruction, as it still has to stop the timer, close a payment
        // popup and release the balance.
        currentDisplay?.OnClose();
        currentDisplay?.Object.Destroy();
        (currentDisplay, current) = (null, null);
    }
}
