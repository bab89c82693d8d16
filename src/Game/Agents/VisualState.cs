namespace Halvorn.Fennic.Agents;

/// <summary>What moves somebody who walks on the paths: his gait, or an animation.</summary>
public enum VisualState
{
    Motion = 0,
    Animation = 1,
}
