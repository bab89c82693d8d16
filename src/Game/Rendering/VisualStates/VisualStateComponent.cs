using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Shows the model of its object only while the entity is like this. What hangs below stays as it is.</summary>
public class VisualStateComponent : Component, IVisualStateComponent
{
    public string[] RequiredStateFlags { get; set; } = [];
    public string[] ForbiddenStateFlags { get; set; } = [];

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        var shown = binding.IsStateGiven(RequiredStateFlags, ForbiddenStateFlags);
        if (Object.Find<ModelRenderer>() is { } model) model.Enabled = shown;
        if (Object.Find<Collider>() is { } collider) collider.Enabled = shown;
    }
}
