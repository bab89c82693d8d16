namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>The material of a kind of collidable. All of the kind share it, so a change reaches all at once.</summary>
public class CollidableDesc
{
    public CollidableDesc() { }

    public CollidableDesc(CollidableDesc other)
    {
        (Flags, Restitution, Friction) = (other.Flags, other.Restitution, other.Friction);
        (RepulsionFactor, RepulsionExponent) = (other.RepulsionFactor, other.RepulsionExponent);
        (PullFactor, PullExponent) = (other.PullFactor, other.PullExponent);
    }

    public StaticCrowdixFlags Flags { get; set; }

    /// <summary>How much it bounces; multiplied with that of what it hits.</summary>
    public float Restitution { get; set; } = 0.5f;

    public float Friction { get; set; } = 0.5f;

    /// <summary>How hard its shell pushes back when pressed in all the way.</summary>
    public float RepulsionFactor { get; set; } = 50;

    public float RepulsionExponent { get; set; } = 3;

    /// <summary>How much its shell damps the motion of what presses in all the way.</summary>
    public float PullFactor { get; set; } = 10;

    public float PullExponent { get; set; } = 2;
}
