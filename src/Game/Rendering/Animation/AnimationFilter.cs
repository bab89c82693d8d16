using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Leaves to chance what a figure does by itself.</summary>
public sealed class AnimationFilter(Random? random = null) : IAutoAnimationFilter
{
    private readonly Random random = random ?? Dice.Shared;

    /// <summary>Draws one by their chances. None if all chances are 0.</summary>
    public AutoAnimationAnimConfig? FilterAnimations(AutoAnimationController? sender, IReadOnlyList<AutoAnimationAnimConfig> animations)
    {
        var total = 0f;
        for (var i = 0; i < animations.Count; i++) total += animations[i].Chance;
        var draw = random.NextSingle() * total;
        for (var i = 0; i < animations.Count; i++)
            if ((draw -= animations[i].Chance) < 0) return animations[i];
        return null;
    }
}
