/*
 * Gathers the animations of one state from one or more configurations, in the order in which they
 * come. The lookups go through that order, so the first match wins over later ones with the same
 * name, id or target.
 */
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A state that a figure can be in, and what it does there.</summary>
public sealed class AutoAnimationStateItem(string name)
{
    private readonly List<AutoAnimationAnimConfig> animations = [];

    public string Name => name;
    public IReadOnlyList<AutoAnimationAnimConfig> Animations => animations;

    public void AddAnimations(IEnumerable<AutoAnimationAnimConfig> more, AutoAnimationConfig owner)
    {
        foreach (var animation in more)
        {
            // Compares objects, not names: the same one is taken once and its source stays
            // untouched, while another of the same name is added behind it.
            if (animations.Contains(animation)) continue;
            animation.Source = owner;
            animations.Add(animation);
        }
    }

    public AutoAnimationAnimConfig? GetAnimation(string name)
    {
        foreach (var animation in animations)
            if (animation.Name == name) return animation;
        return null;
    }

    public AutoAnimationAnimConfig? GetAnimation(long id)
    {
        foreach (var animation in animations)
            if (animation.Id == id) return animation;
        return null;
    }

    /// <summary>What leads into another state.</summary>
    public AutoAnimationAnimConfig? GetTransitionAnimation(string targetState) =>
        animations.Find(animation => animation.TargetState == targetState);
}
