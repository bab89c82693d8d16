namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Trails that end at the edge of the target.</summary>
public class PerimeterTrailsTracker(ITrackable? target, TrailsTracker.Behaviour updateBehaviour) : TrailsTracker(target, updateBehaviour)
{
    protected override void Flood(NavGrid nav) => ChartApproach(nav);
}
