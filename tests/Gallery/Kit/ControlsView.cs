/*
 * Keeps one count of what is done and shows it in a badge and on the progress buttons; Init sets
 * up icons and locks and then runs the click handler once to fill them.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Gallery.Kit;

/// <summary>Counts what is done.</summary>
public sealed class ControlsView : ViewModelBehavior
{
    private static readonly string[] Signs = ["food", "broom", "water"];

    private int done = 3;

    public List<ProgressButton> Steps = [];
    public List<LevelLockComponent> Locks = [];
    public Badge Count = null!;

    protected override void Init()
    {
        // Signs must have an entry for each step, and the lines below need at least two steps.
        for (var i = 0; i < Steps.Count; i++) Steps[i].SetIcon(IconBook.Find(Signs[i]));
        Steps[1].SetAdditionalIcon(IconBook.Find("experience"));
        Steps[1].SetAdditionalIconText("+15");
        // Lock number i shows the state whose value is i.
        for (var i = 0; i < Locks.Count; i++) Locks[i].Refresh(12, (LevelLockState)i, new VOPrice { Amount = 1500 });
        OnStepClicked();
    }

    [Operation]
    public void OnStepClicked()
    {
        // Counts before showing, so the first display is 4.
        Count.Count = ++done;
        foreach (var step in Steps) step.UpdateProgress(done, 10, showAsPercentage: step == Steps[1]);
    }
}
