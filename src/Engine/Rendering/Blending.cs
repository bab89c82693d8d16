namespace Halvorn.Engine.Rendering;

/// <summary>How a model covers what is behind it.</summary>
public enum Blending
{
    /// <summary>It hides what is behind it.</summary>
    Solid,

    /// <summary>One sees through the whole thing, but not into it: what is not there yet.</summary>
    Ghost,

    /// <summary>Flat colour on the ground or in the air, without light or shade: marks on cells, lines, arrows.</summary>
    Mark,
}
