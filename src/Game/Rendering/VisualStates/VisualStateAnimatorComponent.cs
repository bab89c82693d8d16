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

    /// <summary>A flag of the entity. Without one, it moves all the time.</summary>
    public string State { get; set; } = "";

    /// <summary>The clip that the flag switches, as the manifests name it.</summary>
    public string AnimatorBool { get; set; } = "";

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        if ((State == "" || binding.HasStateFlag(State)) == on) return;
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

    /// <summary>The parts of a thing keep step, whichever of them came first; two things side by side don't.</summary>
    private float StepOf(Clip clip)
    {
        var place = Transform.Position;
        return (float)((World.Clock.Time / clip.Seconds + MathF.Abs(place.X * 0.37f + place.Z * 0.61f)) % 1);
    }

    private void Play(Clip? clip)
    {
        if (!on || !Running || clip is null) return;
        layer ??= Object.AddNonExistingComponent<Animator>().AddLayer();
        if (State != "") layer.Play(clip, rounds: 0);
        else layer.Play(clip, rounds: 0, fade: 0).Progress = StepOf(clip);
    }
}
