using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Lets a button or an animation take its object away.</summary>
public sealed class DestroySceneObject : Component
{
    [Operation]
    public void DestroyObject() => Object.Destroy();
}
