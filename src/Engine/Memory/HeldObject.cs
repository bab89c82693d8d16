namespace Halvorn.Engine.Memory;

/// <summary>Something that takes up memory.</summary>
/// <param name="Name">Empty if it has none.</param>
/// <param name="Size">About how many bytes it takes, with all that belongs to it alone.</param>
public readonly record struct HeldObject(object Thing, string Name, long Size);
