namespace Halvorn.Fennic.Rendering.Animation.Events;

/// <summary>Tells what happens during the animations of a figure.</summary>
public interface IAnimationEventProvider
{
    event EventHandler<AnimationEventEventArgs>? AnimationEvent;
}
