using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timelines;

/// <summary>Lets the items on its object and below it concern one actor, who may come from outside the scripted scene.</summary>
public sealed class ActorGroup : Component
{
    public SceneObject? Actor { get; set; }
}
