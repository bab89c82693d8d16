using System.Numerics;

namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>A step on the way of an actor.</summary>
public interface IPathNode
{
    /// <summary>Where the actor is afterwards.</summary>
    Vector3 TargetPosition { get; set; }

    float Distance(Vector3 position);
}
