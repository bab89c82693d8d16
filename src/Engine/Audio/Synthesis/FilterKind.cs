namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Which frequencies a filter lets through: those below its edge, above it or around it.</summary>
public enum FilterKind { Low, High, Band }
