using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: experience for the premium account.</summary>
[ActionGenerator(typeof(GrantPmaXpAction))]
public sealed class GrantPmaXpRangeAction : VOGeneratableAction
{
    public GrantPmaXpRangeAction() => MinAmount = MaxAmount = 1;
}
