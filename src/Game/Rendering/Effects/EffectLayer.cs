namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>On which canvas an effect is seen.</summary>
public enum EffectLayer
{
    /// <summary>Over the park, behind windows.</summary>
    Ingame = 0,

    /// <summary>In front of everything.</summary>
    Overlay = 1,
}
