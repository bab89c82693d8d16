namespace Halvorn.Engine.Rendering.Particles;

/// <summary>What a particle looks like; the numbers are known to particletile.frag.</summary>
public enum ParticleShape
{
    /// <summary>A soft round spot of light.</summary>
    Dot,

    /// <summary>A small cloud: dust, smoke, steam.</summary>
    Puff,
    Star,

    /// <summary>A gleam with four rays.</summary>
    Spark,
    Ring,
    Heart,
    Leaf,
    Feather,
    Drop,
    Paper,
    Flake,
    Bubble,
}
