namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Plays the animations of a figure one after another.</summary>
public interface IAnimationPlayer
{
    AutoAnimationPlaybackItem? CurrentAnimation { get; }

    /// <summary>The one that comes next.</summary>
    AutoAnimationPlaybackItem? PendingAnimation { get; }

    /// <summary>It would like to have something to play.</summary>
    bool InputRequired { get; }

    void Enqueue(AutoAnimationPlaybackItem item);
    void ClearPendingAnimations();

    /// <summary>Ends the one that plays as if it had come to its end.</summary>
    void CompleteCurrentAnimation();

    void CurrentAnimationStateNameChanged(string name);

    /// <summary>Goes to another frame of what plays.</summary>
    void SyncronizeNormalizedTime(int frame);

    event EventHandler<AnimationChangedEventArgs>? AnimationChanged;

    /// <summary>Raised in each frame, always with the same object.</summary>
    event EventHandler<AnimationUpdatedEventArgs>? AnimationUpdated;

    /// <summary>It plays nothing any more, for good.</summary>
    event Action? Ended;
}
