namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces that one sees through.</summary>
public sealed record Glass : Group
{
    /// <summary>How much they hide of what is behind them, from 0 to 1.</summary>
    public float Opacity { get; init; } = 0.14f;

    internal override void Shape(Workbench bench) => base.Shape(bench.Shown(Condition.Always with { Clearness = 1 - Opacity }));
}
