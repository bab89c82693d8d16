namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>The material, size, mass and drag of a kind of body.</summary>
public class BodyDesc : CollidableDesc
{
    public BodyDesc(float innerRadius, float outerRadius, float mass)
    {
        Flags |= StaticCrowdixFlags.Body;
        (InnerRadius, OuterRadius, Mass) = (innerRadius, outerRadius, mass);
        var lever = (innerRadius + outerRadius) * 0.25f;
        AngularMass = lever * lever * mass;
    }

    public BodyDesc(BodyDesc other) : base(other)
    {
        (Mass, AngularMass, Height) = (other.Mass, other.AngularMass, other.Height);
        (InnerRadius, OuterRadius) = (other.InnerRadius, other.OuterRadius);
        (ConstMotionDrag, ConstRotationDrag) = (other.ConstMotionDrag, other.ConstRotationDrag);
        (LinearMotionDrag, LinearRotationDrag) = (other.LinearMotionDrag, other.LinearRotationDrag);
        (QuadMotionDrag, QuadRotationDrag) = (other.QuadMotionDrag, other.QuadRotationDrag);
    }

    public float Mass { get; set; }

    /// <summary>Reckoned once: it does not follow later changes of radii or mass.</summary>
    public float AngularMass { get; set; }

    public float Height { get; set; } = 2;

    /// <summary>Of the hard core.</summary>
    public float InnerRadius { get; set; }

    /// <summary>Of the soft shell.</summary>
    public float OuterRadius { get; set; }

    public float ConstMotionDrag { get; set; } = 10;
    public float LinearMotionDrag { get; set; } = 1;
    public float QuadMotionDrag { get; set; } = 0.05f;
    public float ConstRotationDrag { get; set; } = 1;
    public float LinearRotationDrag { get; set; } = 10;
    public float QuadRotationDrag { get; set; } = 0.4f;
}
