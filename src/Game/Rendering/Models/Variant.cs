using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>A rare colour that any species may have.</summary>
public sealed record Variant
{
    /// <summary>In place of the coat.</summary>
    public Paint? Coat { get; init; }

    /// <summary>Patches on the coat.</summary>
    public Paint? Patches { get; init; }
}
