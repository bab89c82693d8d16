namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>A value of an imported entity, as text.</summary>
/// <param name="Type">What kind of value it is, such as "Integer".</param>
public sealed record Property(string Name, string Value, string Type);
