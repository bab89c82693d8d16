using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit;

/// <summary>Hides a frame or a heading as long as nothing that belongs to it is shown.</summary>
public sealed class UILayout : Component
{
    public IReadOnlyList<SceneObject> ElementsToBeDeactivated { get; set; } = [];
    public SceneObject? ElementToDeactivate { get; set; }

    protected override void OnFixedStep(float seconds) =>
        ElementToDeactivate?.ActiveSelf = ElementsToBeDeactivated.Any(static element => element.ActiveSelf);
}
