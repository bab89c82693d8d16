using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Chooses what a figure does by itself.</summary>
public interface IAutoAnimationFilter
{
    /// <returns>None if it is to do nothing.</returns>
    AutoAnimationAnimConfig? FilterAnimations(AutoAnimationController? sender, IReadOnlyList<AutoAnimationAnimConfig> animations);
}
