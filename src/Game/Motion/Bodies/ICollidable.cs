/*
 * Lets a scene filter, hit-test and detach bodies and obstacles through one shared contract.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Something that bodies can touch.</summary>
public interface ICollidable
{
    StaticCrowdixFlags Flags { get; set; }
    List<Contact> Contacts { get; }

    bool Overlaps(Vector2D position, float radius);
}
