using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timelines;

/// <summary>Something that happens in a scripted scene, for a moment or for a while.</summary>
public abstract class TimelineItem : Component
{
    /// <summary>Seconds from the beginning of the scene to its own.</summary>
    public float At { get; set; }

    /// <summary>How many seconds it takes; 0 for what is over at once.</summary>
    public float Duration { get; set; }

    internal float Until => At + Duration;

    /// <summary>The scene that it belongs to.</summary>
    protected Timeline Timeline => Object.FindAbove<Timeline>()!;

    /// <summary>Whom it concerns: the actor of the group that it stands in, or else its own object.</summary>
    protected SceneObject Actor => Object.FindAbove<ActorGroup>()?.Actor ?? Object;

    protected internal virtual void OnBegin() { }

    /// <summary>Called in each frame of its time, and at its end.</summary>
    /// <param name="passed">How many of its seconds are over.</param>
    protected internal virtual void OnRun(float passed) { }

    protected internal virtual void OnEnd() { }

    /// <summary>The scene was broken off meanwhile.</summary>
    protected internal virtual void OnStop() => OnEnd();
}
