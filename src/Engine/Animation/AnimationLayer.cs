using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>Clips that are played one after another on the same part of a figure, each fading into the next.</summary>
public sealed class AnimationLayer
{
    /// <summary>Seconds in which a clip comes and goes unless it is said otherwise.</summary>
    public const float Fade = 0.22f;

    private readonly List<Playback> playing = [];
    private readonly float[]? mask;

    internal AnimationLayer(float[]? mask) => this.mask = mask;

    /// <summary>How strongly the layer covers those below it.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>What plays now, or null.</summary>
    public Playback? Current => playing.Count > 0 && !playing[^1].Ended ? playing[^1] : null;

    /// <summary>Everything that still shows, the oldest first.</summary>
    public IReadOnlyList<Playback> Playing => playing;

    /// <summary>How much of what lies below it is hidden.</summary>
    internal float Cover { get; private set; }

    /// <summary>The way that its clips went in the last step, in leg lengths.</summary>
    internal Vector2 Way { get; private set; }

    internal void Start(Playback playback, float fade)
    {
        // First in, then out: whoever hears of the end may start something else, which then comes after this one.
        var before = Current;
        playing.Add(playback);
        before?.End(Ending.Interrupted, fade);
    }

    internal void Stop(float fade) => Current?.End(Ending.Interrupted, fade);

    internal void Clear()
    {
        Stop(0);
        playing.Clear();
        (Cover, Way) = (0, Vector2.Zero);
    }

    internal void Advance(float seconds, Action<ClipEvent> happened)
    {
        for (var i = 0; i < playing.Count; i++) playing[i].Advance(seconds, happened);
        for (var i = playing.Count - 1; i >= 0; i--)
            if (playing[i].Gone) playing.RemoveAt(i);

        (Way, var left) = (Vector2.Zero, 1f);
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var share = Math.Min(playing[i].Share, left);
            playing[i].Part = left > 0 ? share / left : 0;
            Way += playing[i].Way * share;
            left -= share;
        }
        Cover = (1 - left) * Math.Min(Weight, 1);
    }

    internal void Mix(Posture posture)
    {
        foreach (var playback in playing) posture.Mix(playback.Clip, playback.Progress, playback.Part * Weight, mask);
    }
}
