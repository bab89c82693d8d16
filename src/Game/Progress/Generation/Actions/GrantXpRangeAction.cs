/*
 * Describes an experience reward by its amount range and a level scaling switch.
 */
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: experience.</summary>
[ActionGenerator(typeof(GrantXpAction))]
public sealed class GrantXpRangeAction : VOGeneratableAction
{
    /// <summary>
    /// Without this both would start at 0.
    /// </summary>
    public GrantXpRangeAction() => MinAmount = MaxAmount = 1;

    public bool ScaleWithLevel { get; set; } = true;
}
