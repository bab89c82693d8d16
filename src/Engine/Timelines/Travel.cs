using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Engine.Timelines;

/// <summary>Leads a person or a camera from where it is through other places.</summary>
public sealed class Travel : TimelineItem
{
    private Track track = new();

    /// <summary>The places, as seen from the scripted scene.</summary>
    public Vector3[] Way { get; set; } = [];

    public Easing Easing { get; set; } = Easing.InOutSine;

    /// <summary>What it looks at all the time. Without it, it looks where it goes.</summary>
    public SceneObject? Facing { get; set; }

    protected internal override void OnBegin() =>
        track = Track.Through([Actor.Transform.Position, .. Way.Select(Timeline.Transform.FromLocal)]);

    protected internal override void OnRun(float passed)
    {
        var (place, from) = (Actor.Transform, Actor.Transform.Position);
        place.Position = track.At(Duration > 0 ? (float)Easing.At(passed / Duration) : 1);
        place.LookAt(Facing?.Transform.Position ?? place.Position * 2 - from);
    }
}
