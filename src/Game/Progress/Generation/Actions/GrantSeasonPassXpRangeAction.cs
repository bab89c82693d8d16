using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: the experience of a task of the season pass.</summary>
[ActionGenerator(typeof(GrantXpAction))]
public sealed class GrantSeasonPassXpRangeAction : VOGeneratableAction
{
    public GrantSeasonPassXpRangeAction() => MinAmount = MaxAmount = 1;

    public bool ScaleWithLevel { get; set; } = true;
}
