namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>The material and thickness of a kind of barricade.</summary>
public class BarricadeDesc : CollidableDesc
{
    public BarricadeDesc()
    {
        Flags |= StaticCrowdixFlags.Barricade;
        (Restitution, Friction) = (1, 0.8f);
        (RepulsionFactor, RepulsionExponent, PullFactor, PullExponent) = (2, 2, 2, 2);
    }

    public BarricadeDesc(BarricadeDesc other) : base(other)
    {
        (InnerRadius, OuterRadius, NavigationInfluenceRadius) = (other.InnerRadius, other.OuterRadius, other.NavigationInfluenceRadius);
        (FilterMask, ResolveIntersections, ContactSides) = (other.FilterMask, other.ResolveIntersections, other.ContactSides);
    }

    /// <summary>Half the thickness of the hard core.</summary>
    public float InnerRadius { get; set; } = 0.2f;

    /// <summary>Half the thickness of the soft shell.</summary>
    public float OuterRadius { get; set; } = 0.6f;

    public float NavigationInfluenceRadius { get; set; } = 0.6f;
    public int FilterMask { get; set; }
    public bool ResolveIntersections { get; set; }

    /// <summary>Where it cuts the navigation. Bodies meet it alike on both sides.</summary>
    public Barricade.Sides ContactSides { get; set; }
}
