using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Fennic.Features.Breeding.Obstacles;

/// <summary>A line that says whether a condition is met, and from which level on it can be.</summary>
public sealed class BreedingConditionView : Component, IViewModel
{
    public Image Sign = null!;
    public Text Text = null!;
    public LevelLockComponent Level = null!;

    public void Show(BreedingCondition condition)
    {
        Text.Content = condition.Text;
        Sign.Icon = condition.State == LevelLockState.Unlocked ? "ticked" : "warning";
        Level.Object.ActiveSelf = condition.State == LevelLockState.Locked;
        Level.Refresh(condition.MinLevel, condition.State);
    }
}
