using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Somebody from the park who takes part in a cutscene, and where he goes back to afterwards.</summary>
public sealed class CutsceneActorReference(SceneObject actor, CutsceneActor actorType)
{
    public SceneObject Actor { get; } = actor;
    public CutsceneActor ActorType => actorType;
    public Vector3 OriginalPosition { get; } = actor.Transform.Position;
    public Quaternion OriginalRotation { get; } = actor.Transform.Rotation;

    /// <summary>Where the cutscene has left him.</summary>
    public Vector3 FinalPosition { get; set; }
}
