namespace Halvorn.Tests.Play.Harness;

/// <summary>A value on which game and server disagree.</summary>
/// <param name="Path">Which value of which thing: "park deco_tree_oak 5f…01 WaterTime".</param>
/// <param name="Game">What the game holds.</param>
/// <param name="Server">What a fresh login brings.</param>
internal sealed record Difference(string Path, object? Game, object? Server)
{
    public override string ToString() => $"{Path}: the game has {Game ?? "none"}, the server has {Server ?? "none"}.";
}
