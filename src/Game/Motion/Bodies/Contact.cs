using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A body and something else whose shells overlap, with the physics between the two.</summary>
/// <remarks>Keep none beyond the frame: a contact that has ended serves its body for the next one.</remarks>
public abstract class Contact(Body body)
{
    /// <summary>The least time and distance that counts.</summary>
    protected const float Epsilon = 0.0001f;

    /// <summary>Shells give way this far, as a <see cref="NormalizedDepth"/>, before they push back.</summary>
    protected const float Slack = 0.4f;

    public Body Body { get; } = body;
    public abstract Collidable Other { get; }

    /// <summary>When in the step the cores meet; it only counts after <see cref="CCD"/> has said that they do.</summary>
    public float CollisionTime { get; protected set; } = 1;

    /// <summary>From the deepest point of the other's shell to the deepest of the body's.</summary>
    public abstract LineSegment2D Penetration { get; }

    public abstract float Depth { get; }

    /// <summary>0 where the shells meet, 1 where the cores do, and more beyond.</summary>
    public abstract float NormalizedDepth { get; }

    public abstract Vector2D ToOther(Body body);

    /// <summary>Lets the shells push apart and damp what moves between them.</summary>
    public abstract void ApplyPenaltyForces();

    /// <summary>Continuous collision detection: whether the cores meet in the rest of the step.</summary>
    public abstract bool CCD();

    public void StepToCollisionTime()
    {
        Body.SubStep(CollisionTime);
        Other.SubStep(CollisionTime);
    }

    /// <summary>Lets the cores bounce off each other, unless they are parting already.</summary>
    public abstract void Collide();

    /// <summary>The cores overlap.</summary>
    public abstract bool IsIntersecting();

    public abstract void ResolveIntersection();

    public bool IsAbout(Collidable a, Collidable b) => Body == a && Other == b || Body == b && Other == a;
    public bool IsAbout(Collidable a) => Body == a || Other == a;
    public Collidable GetOther(Body body) => body == Body ? Other : Body;

    /// <summary>Ends the contact if the two have parted.</summary>
    /// <returns>Whether it lasts.</returns>
    public bool Validate()
    {
        if (IsValid()) return true;
        Remove();
        return false;
    }

    public void Remove()
    {
        Other.Contacts.Remove(this);
        if (Body.Contacts.Remove(this)) OnRemoved();
    }

    protected abstract bool IsValid();

    protected virtual void OnRemoved() { }

    /// <summary>Enters the lists of both parties.</summary>
    protected void Begin()
    {
        CollisionTime = 1;
        Body.Contacts.Add(this);
        Other.Contacts.Add(this);
    }

    /// <summary>Cores that start a step inside each other are parted, and collide at once.</summary>
    protected bool CollidesAtStart(float elapsed)
    {
        if (elapsed != 0 || !IsIntersecting()) return false;
        ResolveIntersection();
        CollisionTime = Epsilon;
        return true;
    }

    /// <param name="wait">No number if the cores miss each other.</param>
    protected bool CollidesAfter(float wait, float elapsed, float pending)
    {
        if (!(wait > Epsilon && wait < pending)) return false;
        CollisionTime = elapsed + wait;
        return true;
    }
}
