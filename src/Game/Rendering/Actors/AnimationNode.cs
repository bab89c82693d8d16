using System.Numerics;
using Halvorn.Engine.Animation;

namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>The actor plays a clip. It has no place of its own, and counts as lying at the origin.</summary>
public sealed class AnimationNode(Clip clip) : IPathNode
{
    public Clip Clip => clip;

    public Vector3 TargetPosition { get => Vector3.Zero; set { } }

    public Quaternion AnchorRotation => Quaternion.Identity;

    public float Distance(Vector3 position) => position.Length();
}
