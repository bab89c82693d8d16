using System.Numerics;

namespace Halvorn.Fennic.Motion;

/// <summary>How one species gets about.</summary>
public sealed class SpeciesMotion
{
    public string Id { get; set; } = "";

    /// <summary>What it keeps for itself, as a share of its size.</summary>
    public float Radius { get; set; } = 0.3f;

    /// <summary>
    /// How far nose and tail are from its middle, as a share of its size, if they must not come through the fence. Those who are tall may
    /// well look over it.
    /// </summary>
    public float Reach { get; set; }

    /// <summary>How much faster than its body plan it steps.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How quickly it takes up a turn.</summary>
    public float Agility { get; set; } = 5;

    /// <summary>Between these heights over the ground it flies, in cells. Without them it walks.</summary>
    public Vector2 Flies { get; set; }

    /// <summary>Where a fish keeps itself, from 0 at the bed to 1 at the surface.</summary>
    public Vector2 Dives { get; set; } = Vector2.UnitY;
}
