namespace Halvorn.Engine.Animation;

/// <summary>Something that happens within a clip.</summary>
/// <param name="At">From 0, the beginning, to 1, the end.</param>
public readonly record struct ClipEvent(string Name, float At);
