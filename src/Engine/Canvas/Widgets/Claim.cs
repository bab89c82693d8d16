namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>How far a reward is.</summary>
public enum Claim
{
    Coming,

    /// <summary>Waiting for a tap.</summary>
    Ready,

    Taken,

    /// <summary>Only for those who have something else.</summary>
    Locked,
}
