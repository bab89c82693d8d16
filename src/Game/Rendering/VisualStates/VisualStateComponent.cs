using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Shows the model of its object, and the particles on and below it, only while the entity is like this.</summary>
public class VisualStateComponent : Component, IVisualStateComponent
{
    private ParticleEmitter[]? particles;

    public string[] RequiredStateFlags { get; set; } = [];
    public string[] ForbiddenStateFlags { get; set; } = [];

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        var shown = binding.IsStateGiven(RequiredStateFlags, ForbiddenStateFlags);
        if (Object.Find<ModelRenderer>() is { } model) model.Enabled = shown;
        if (Object.Find<Collider>() is { } collider) collider.Enabled = shown;
        foreach (var emitter in particles ??= [.. Object.FindAllBelow<ParticleEmitter>(hidden: true)]) emitter.Enabled = shown;
    }
}
