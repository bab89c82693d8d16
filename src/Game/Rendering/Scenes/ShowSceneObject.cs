using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Switches on parts of its object that are laid out hidden.</summary>
public sealed class ShowSceneObject : Component
{
    /// <summary>Their names.</summary>
    public string[] SceneObjects { get; set; } = [];

    protected override void OnCreate()
    {
        foreach (var name in SceneObjects) Object.GetChildByName(name)?.ActiveSelf = true;
    }
}
