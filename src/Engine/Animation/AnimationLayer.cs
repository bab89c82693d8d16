using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>Clips that are played one after another on the same part of a figure, each fading into the next.</summary>
public sealed class AnimationLayer
{
    private readonly List<Playback> playing = [];
    private readonly Stack<Playback> spare = [];
    private readonly Animator figure;
    private readonly string[] bones;
    private (Skeleton Skeleton, float[] Shares)? mask;

    /// <param name="bones">Those that it moves, with all that hangs on them; none for the whole body.</param>
    internal AnimationLayer(Animator figure, string[] bones) => (this.figure, this.bones) = (figure, bones);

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

    /// <summary>Plays a clip in place of the one that plays now.</summary>
    /// <param name="ended">Called once, whatever becomes of the figure; at once if it isn't running.</param>
    /// <param name="rounds">How often; 0 for ever. Without a number, loops go on for ever and other clips are played once.</param>
    /// <param name="fade">Seconds in which it takes over; without them, as the clips like it.</param>
    public Playback Play(Clip clip, Action<Ending>? ended = null, int? rounds = null, float? fade = null)
    {
        var before = Current;
        var playback = spare.TryPop(out var faded) ? faded : new();
        playback.Begin(clip, fade ?? Math.Max(clip.Fade, before?.Clip.Fade ?? 0), rounds ?? (clip.Loops ? 0 : 1), ended);
        if (figure.Running)
        {
            // First in, then out: whoever hears of the end may start something else, which then comes after this one.
            playing.Add(playback);
            before?.End(Ending.Interrupted, playback.Fade);
        }
        else playback.End(Ending.Interrupted, 0);
        return playback;
    }

    /// <summary>Lets the figure go back to what it does otherwise.</summary>
    public void Stop(float? fade = null)
    {
        if (Current is { } playback) playback.End(Ending.Interrupted, fade ?? playback.Clip.Fade);
    }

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
        {
            if (!playing[i].Gone) continue;
            spare.Push(playing[i]);
            playing.RemoveAt(i);
        }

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

    internal void Mix(Posture posture, Skeleton skeleton)
    {
        if (playing.Count == 0) return;
        if (bones.Length > 0 && mask?.Skeleton != skeleton) mask = (skeleton, Mask(skeleton));
        foreach (var playback in playing) posture.Mix(playback.Clip, playback.Progress, playback.Part * Weight, mask?.Shares);
    }

    private float[] Mask(Skeleton skeleton) =>
        [.. skeleton.Bones.Select((_, bone) => bones.Any(name => skeleton.IsBelow(bone, skeleton.Find(name))) ? 1f : 0f)];
}
