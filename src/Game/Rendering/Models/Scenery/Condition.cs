namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>When a part is seen: while its thing has one state, and none of some others such as "1,2". Without either, always.</summary>
/// <param name="Clearness">How far one sees through it, from 0 to 1.</param>
/// <param name="Motion">None if it stands still.</param>
public readonly record struct Condition(string? When, string? Unless, float Clearness = 0, Motion? Motion = null)
{
    public static readonly Condition Always;

    public override string ToString()
    {
        var shown = Clearness > 0 ? $"glass {(int)(100 * Clearness)}" : Unless is null ? When : $"{When} not {Unless}";
        return $"{Motion?.Clip} {shown}".Trim();
    }
}
