using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Shows another object, with all below it, only while the entity is like this.</summary>
public sealed class VisualStateComponentSceneObject : Component, IVisualStateComponent
{
    public string[] RequiredStateFlags { get; set; } = [];
    public string[] ForbiddenStateFlags { get; set; } = [];
    public SceneObject? VisualStateObject { get; set; }

    public void UpdateVisibility(IVisualGameEntityBinding binding) =>
        VisualStateObject?.ActiveSelf = binding.IsStateGiven(RequiredStateFlags, ForbiddenStateFlags);
}
