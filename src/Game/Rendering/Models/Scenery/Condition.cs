namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>When a part is seen: while its thing has one state, and none of some others such as "1,2". Without either, always.</summary>
public readonly record struct Condition(string? When, string? Unless)
{
    public static readonly Condition Always;

    public override string ToString() => Unless is null ? When ?? "" : $"{When} not {Unless}".TrimStart();
}
