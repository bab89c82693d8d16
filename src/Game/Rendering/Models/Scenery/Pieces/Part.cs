namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>
/// Pieces that are only seen while the thing has a state (an upgrade stage such as "2", a kind of food, "dirty"), or that move by themselves.
/// </summary>
public sealed record Part : Group
{
    public string? When { get; init; }

    /// <summary>One state or several, as in "1,2".</summary>
    public string? Unless { get; init; }

    /// <summary>What they do all the time, such as "mill_turn".</summary>
    public string? Clip { get; init; }

    internal override void Shape(Workbench bench)
    {
        bench = bench.Shown(new Condition(When, Unless));
        base.Shape(Clip is null ? bench : bench.Moving(Clip));
    }
}
