/*
 * Is what an ExternalInfluence pushes: it reads the position, then hands back a force at that
 * point.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>Someone who moves by a body.</summary>
public interface IMovingObject : IPositionProvider
{
    Body Body { get; }
    BodyDesc Description { get; }

    void ApplyExternalForce(Vector2D posWorld, Vector2D force);
}
