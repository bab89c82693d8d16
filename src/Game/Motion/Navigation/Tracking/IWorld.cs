using Halvorn.Fennic.Motion.Bodies;

namespace Halvorn.Fennic.Motion.Navigation.Tracking;

/// <summary>Where trackers look for ways.</summary>
public interface IWorld
{
    NavGrid NavGrid { get; }
    Scene Scene { get; }
}
