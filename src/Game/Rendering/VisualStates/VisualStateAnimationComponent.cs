using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Leads a figure into the state that shows what its entity is like: a building that works, rests or is broken.</summary>
public sealed class VisualStateAnimationComponent : Component, IVisualStateComponent
{
    private string? currentState;

    /// <summary>The first one that holds counts.</summary>
    public List<StateAnimationBinding> BindedStates { get; set; } = [];

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        var target = BindedStates.Find(state => binding.HasStateFlag(state.VisualState))?.AnimationState ?? "default";
        if (target == currentState) return;
        Object.Find<AutoAnimationController>()?.SetVisualState(target, result =>
        {
            // What has failed is tried again the next time.
            if (result == AnimationResult.Success) currentState = target;
        });
    }
}
