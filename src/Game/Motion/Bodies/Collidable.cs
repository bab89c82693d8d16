using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>What bodies and obstacles have in common: a material, a shape to test against, and their contacts.</summary>
public abstract class Collidable(CollidableDesc desc) : ICollidable
{
    public CollidableDesc Description { get; private set; } = desc;
    public StaticCrowdixFlags Flags { get; set; } = desc.Flags;

    /// <summary>Only the contacts themselves enter and leave this list.</summary>
    public List<Contact> Contacts { get; } = [];

    public float Restitution => Description.Restitution;
    public float Friction => Description.Friction;

    /// <param name="keepFlags">Also those of the old description.</param>
    public virtual void ChangeDescription(CollidableDesc newDescription, bool keepFlags)
    {
        if (!keepFlags) Flags &= ~Description.Flags;
        Description = newDescription;
        Flags |= newDescription.Flags;
    }

    public bool HasContact(Collidable other)
    {
        foreach (var contact in Contacts)
            if (contact.IsAbout(this, other)) return true;
        return false;
    }

    /// <param name="depth">From 0 where the shells meet to 1 where the cores do.</param>
    public float GetRepulsion(float depth) => Description.RepulsionFactor * (float)Math.Pow(depth, Description.RepulsionExponent);

    public float GetPull(float depth) => Description.PullFactor * (float)Math.Pow(depth, Description.PullExponent);

    /// <summary>Its nearest point, shell included.</summary>
    public abstract Vector2D Snapped(Vector2D pos);

    public abstract bool Overlaps(Vector2D pos);
    public abstract bool Overlaps(Rectangle2D aabb);
    public abstract bool Overlaps(Vector2D position, float radius);
    public abstract bool Overlaps(LineSegment2D ray, float radius);
    public abstract Rectangle2D CalculateAABB(float margin);

    // A step of the simulation, in this order. What does not move has nothing to do in it.
    public virtual void ClearForces() { }
    public virtual void StartTimeStep(float step) { }

    /// <param name="targetTime">Since the start of the step.</param>
    public virtual void SubStep(float targetTime) { }

    public virtual void FinishTimeStep() { }

    protected static bool IsWithin(float distanceSquared, float reach) => distanceSquared < reach * reach;
}
