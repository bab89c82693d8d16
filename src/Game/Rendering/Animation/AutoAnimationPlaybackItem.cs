using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>An animation that was asked for. Whoever has asked hears of its end exactly once; after that it may serve again.</summary>
public sealed class AutoAnimationPlaybackItem
{
    private readonly IAnimationPlaybackContext? context;
    private AnimationCompleteCallback? callback;

    public AutoAnimationPlaybackItem(
        AutoAnimationAnimConfig config, IAnimationPlaybackContext? context, IAnimationResourceProvider provider,
        AnimationCompleteCallback? callback = null)
    {
        (Config, this.context, this.callback) = (config, context, callback);
        if (provider.HasAnimation(config)) OnLoadComplete(provider.GetAnimation(config));
        else provider.LoadAnimationAsync(config, OnLoadComplete);
    }

    public AutoAnimationAnimConfig Config { get; }

    /// <summary>None as long as it loads, and if there is none.</summary>
    public Clip? Clip { get; private set; }

    public AutoAnimationPlaybackState State { get; private set; }

    /// <summary>What played before was dropped for it.</summary>
    public bool ForcedPlayback { get; set; }

    /// <summary>Goes over softly from what the figure does now.</summary>
    public bool CrossFade { get; set; }

    /// <summary>How much of it has been played, from 0 to 1.</summary>
    public float NormalizedTime => PlayedOut ? 1 : Playback?.Progress ?? 0;

    /// <summary>None before it begins and after its end.</summary>
    internal Playback? Playback { get; private set; }

    /// <summary>It has come to its end by itself.</summary>
    internal bool PlayedOut { get; set; }

    /// <summary>Where it is, in frames of its clip.</summary>
    internal int Frame => (int)(NormalizedTime * (Clip?.Seconds ?? 0) * Clip.FrameRate);

    /// <summary>It was played to some end, and is asked for once more.</summary>
    internal void Again(AnimationCompleteCallback? onComplete) => (callback, State) = (onComplete, AutoAnimationPlaybackState.Ready);

    internal void Start(Playback playback)
    {
        (Playback, PlayedOut, State) = (playback, false, AutoAnimationPlaybackState.Playing);
        context?.AnimationStarted(this);
    }

    internal void Complete()
    {
        if (End(AnimationResult.Success)) context?.AnimationDone(this);
    }

    internal void Abort()
    {
        if (End(AnimationResult.Aborted)) context?.AnimationAborted(this);
    }

    private bool End(AnimationResult result)
    {
        if (State == AutoAnimationPlaybackState.Done) return false;
        (Playback, State) = (null, AutoAnimationPlaybackState.Done);
        callback?.Invoke(result);
        return true;
    }

    private void OnLoadComplete(Clip? clip)
    {
        // It may have been aborted meanwhile.
        if (State == AutoAnimationPlaybackState.Loading) (Clip, State) = (clip, AutoAnimationPlaybackState.Ready);
    }
}
