namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Trails that lead to the target and on into it, so that the first to arrive make room for the rest.</summary>
public class InteriorTrailsTracker(ITrackable? target, TrailsTracker.Behaviour updateBehaviour) : TrailsTracker(target, updateBehaviour)
{
    /// <summary>At which share of the way to its middle the arrows inside the target reach their full length.</summary>
    public float InteriorDepth { get; set => Change(out field, value); } = 1;

    protected override void Flood(NavGrid nav)
    {
        ChartApproach(nav);
        nav.ReverseSeed();
        var depth = nav.Flood(float.MaxValue, 1);
        ChartTrails(nav, depth * InteriorDepth, setUnreachedToZero: false, scale: -1);
    }
}
