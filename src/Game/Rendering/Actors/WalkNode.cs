/*
 * Wraps a single point: the walk ends there, and Path measures from it to skip a new point within
 * 0.05.
 */
using System.Numerics;

namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>The actor walks to a place.</summary>
public sealed class WalkNode(Vector3 position) : IPathNode
{
    public Vector3 Position { get; set; } = position;

    public Vector3 TargetPosition { get => Position; set => Position = value; }

    public float Distance(Vector3 position) => Vector3.Distance(position, Position);
}
