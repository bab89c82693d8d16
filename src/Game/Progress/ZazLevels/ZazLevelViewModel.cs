using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>One rung of the ladder of ranks.</summary>
public class ZazLevelViewModel : ViewModelBehavior
{
    public Text Level = null!, CurrentLevel = null!;
    public Text? Name;
    public SceneObject? Locked, Unlocked, Current;

    /// <param name="rank">Without one, it is hidden.</param>
    /// <param name="currentLevel">The rank that is marked; those below it are reached.</param>
    public void SetData(VOZazLevel? rank, int currentLevel)
    {
        Object.ActiveSelf = rank is not null;
        if (rank is null) return;

        Level.Content = CurrentLevel.Content = $"{rank.Level}";
        Name?.Content = rank.GetNameTranslation();
        Locked?.ActiveSelf = rank.Level > currentLevel;
        Unlocked?.ActiveSelf = rank.Level < currentLevel;
        Current?.ActiveSelf = rank.Level == currentLevel;
    }
}
