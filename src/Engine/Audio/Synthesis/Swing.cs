namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Something that goes to and fro.</summary>
/// <param name="Rate">How often a second.</param>
public readonly record struct Swing(float Rate, float Depth);
