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
        if (!on) layer?.Stop();
        else if (Running) Begin();
    }

    // An animator drops its clips when it is hidden, and the state may come while it is.
    protected override void OnEnable()
    {
        if (on) Begin();
    }

    private static IAnimationResourceProvider Clips => ServiceLocator.GetService<AnimationRepository>().GetAnimationResourceProvider("");

    private void Begin() => Clips.LoadAnimationAsync(new() { Name = AnimatorBool }, Play);

    private void Play(Clip? clip)
    {
        if (!on || !Running || clip is null) return;
        layer ??= Object.AddNonExistingComponent<Animator>().AddLayer();
        layer.Play(clip, rounds: 0);
    }
}
