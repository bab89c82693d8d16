/*
 * Looks at the controller, the states and the player anew on each access and keeps nothing of its
 * own, so a tester sees the present moment.
 */
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>What a figure does and could do, for testers.</summary>
public sealed class AutoAnimationDebugInfo(
    AutoAnimationController controller, AutoAnimationStateCollection states, IAnimationPlayer? player)
{
    public string CurrentStateName => controller.CurrentStateName;
    public AutoAnimationAnimConfig? CurrentAnimation => player?.CurrentAnimation?.Config;
    public AutoAnimationAnimConfig? PendingAnimation => player?.PendingAnimation?.Config;
    public IEnumerable<string> States => states.GetStates().Select(static state => state.Name);

    /// <summary>
    /// A name without a state gives an empty list, not an exception.
    /// </summary>
    public IReadOnlyList<AutoAnimationAnimConfig> GetAnimations(string state) => states.GetState(state)?.Animations ?? [];
}
