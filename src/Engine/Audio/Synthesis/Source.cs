namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Where the waves of a layer come from.</summary>
public enum Source { Sine, Triangle, Saw, Pulse, Noise, Pluck }
