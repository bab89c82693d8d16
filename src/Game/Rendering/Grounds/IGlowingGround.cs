namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>A definition of ground that may give light at night.</summary>
public interface IGlowingGround
{
    /// <summary>The material in whose colour it glows; empty if it doesn't.</summary>
    string EmissionTextureName { get; set; }

    /// <summary>The same for its border.</summary>
    string EmissionBorderTextureName { get; set; }
}
