using Halvorn.Core.Service;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Keeps a clip going on the model of its object while the entity has a state: a mill that turns while it works.</summary>
public sealed class VisualStateAnimatorComponent : Component, IVisualStateComponent
{
    private AnimationLayer? layer;
    private bool on;

    /// <summary>A flag of the entity.</summary>
    public string State { get; set; } = "";

    /// <summary>The clip that the flag switches, as the manifests name it.</summary>
    public string AnimatorBool { get; set; } = "";

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        if (binding.HasStateFlag(State) == on) return;
        on = !on;
        layer ??= Object.AddNonExistingComponent<Animator>().AddLayer();
        if (!on) layer.Stop();
        else Clips.LoadAnimationAsync(new() { Name = AnimatorBool }, Play);
    }

    protected override void OnDisable() => on = false;

    private static IAnimationResourceProvider Clips => ServiceLocator.GetService<AnimationRepository>().GetAnimationResourceProvider("");

    private void Play(Clip? clip)
    {
        if (on && clip is not null) layer!.Play(clip, rounds: 0);
    }
}
