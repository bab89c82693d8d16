namespace Halvorn.Engine.Audio.Music;

/// <summary>A chord and its place, counted in beats from the start of its section.</summary>
public readonly record struct Harmony(float At, float Beats, Chord Chord)
{
    public float End => At + Beats;
}
