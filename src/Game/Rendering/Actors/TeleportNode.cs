using System.Numerics;

namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>The actor vanishes at one place and appears at another.</summary>
public sealed class TeleportNode(Vector3 from, Vector3 to) : IPathNode
{
    public Vector3 FromPosition { get; set; } = from;

    public Vector3 ToPosition { get; set; } = to;

    public Vector3 TargetPosition { get => ToPosition; set => ToPosition = value; }

    /// <summary>To the nearer end.</summary>
    public float Distance(Vector3 position) => Math.Min(Vector3.Distance(position, FromPosition), Vector3.Distance(position, ToPosition));
}
