using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Plays animations on the figure of its object, one at a time. Without any, the figure goes back to its gait.</summary>
public class SimpleControllerAnimationPlayer : Component, IAnimationPlayer
{
    /// <summary>In seconds, for who wants to go over softly.</summary>
    private const float LongFade = 0.5f;

    /// <summary>The clip in which a figure rests. In the water and in the air it does so as its gait has it.</summary>
    private const string Resting = "idle";

    private readonly Queue<AutoAnimationPlaybackItem> queue = [];
    private readonly AnimationUpdatedEventArgs update = new();
    private Action<Ending>? onEnded;
    private Animator? animator;
    private AutoAnimationPlaybackItem? completed;

    public event EventHandler<AnimationChangedEventArgs>? AnimationChanged;
    public event EventHandler<AnimationUpdatedEventArgs>? AnimationUpdated;
    public event Action? Ended;

    public AutoAnimationPlaybackItem? CurrentAnimation { get; private set; }
    public AutoAnimationPlaybackItem? PendingAnimation => queue.TryPeek(out var next) ? next : null;
    public virtual bool InputRequired => queue.Count == 0;

    protected Animator Animator => animator ??= Object.FindBelow<Animator>(hidden: true)
        ?? throw new InvalidOperationException($"{Object.Name} has no figure that could be moved.");

    public void Enqueue(AutoAnimationPlaybackItem item) => queue.Enqueue(item);

    public void ClearPendingAnimations()
    {
        // Whoever hears of it may ask for something new, which is to stay.
        for (var count = queue.Count; count > 0 && queue.TryDequeue(out var item); count--) item.Abort();
    }

    public void CompleteCurrentAnimation() => End(static item => item.Complete());

    public virtual void CurrentAnimationStateNameChanged(string name) { }

    public void SyncronizeNormalizedTime(int frame)
    {
        if (CurrentAnimation?.Playback is { } playback) playback.Progress = frame / (playback.Clip.Seconds * Clip.FrameRate);
    }

    /// <summary>Called in each frame once everything else is done.</summary>
    /// <param name="completedAnimation">What has come to its end since the last time.</param>
    protected virtual void OnUpdate(AutoAnimationPlaybackItem? completedAnimation) { }

    protected sealed override void OnUpdate(float seconds)
    {
        if (CurrentAnimation is { } current)
        {
            (update.Animation, update.NormalizedTime) = (current, current.NormalizedTime);
            AnimationUpdated?.Invoke(this, update);
        }
        StartNextAnimation();
        OnUpdate(completed);
        completed = null;
    }

    /// <summary>Nobody waits for somebody who is not there.</summary>
    protected override void OnDisable()
    {
        End(static item => item.Abort());
        ClearPendingAnimations();
    }

    protected override void OnDestroy() => Ended?.Invoke();

    private void StartNextAnimation()
    {
        // What is asked for meanwhile waits for the next frame, or a missing clip could be asked for without end.
        for (var count = queue.Count; count > 0 && CurrentAnimation is null; count--)
        {
            if (PendingAnimation is null or { State: AutoAnimationPlaybackState.Loading }) return;
            var next = queue.Dequeue();
            if (next.Clip is null)
            {
                next.Abort();
                continue;
            }
            CurrentAnimation = next;
            var clip = next.Clip.Name == Resting ? Animator.Gait?.Idle ?? next.Clip : next.Clip;
            var playback = Animator.Play(clip, onEnded ??= OnEnded, rounds: 1, fade: next.CrossFade ? LongFade : null);
            // A figure that can't be seen ends it at once.
            if (playback.Ended) continue;
            next.Start(playback);
            AnimationChanged?.Invoke(this, new(null, next));
        }
    }

    private void OnEnded(Ending ending)
    {
        if (CurrentAnimation is not { } item) return;
        if (ending == Ending.Completed)
        {
            item.PlayedOut = true;
            completed = item;
            CompleteCurrentAnimation();
            // The next one follows without a gap.
            StartNextAnimation();
        }
        else End(static item => item.Abort());
    }

    private void End(Action<AutoAnimationPlaybackItem> end)
    {
        if (CurrentAnimation is not { } item) return;
        CurrentAnimation = null;
        if (item.Playback is { Ended: false }) Animator.Stop();
        end(item);
        AnimationChanged?.Invoke(this, new(item, null));
    }
}
