using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>
/// One clip being played by a figure. It ends exactly once, and tells so whatever happens to the figure. Let go of it then: once it has
/// faded, its layer plays another clip with it.
/// </summary>
public sealed class Playback
{
    private Action<Ending>? ended;
    private int rounds, played;
    private float presence, heard;

    internal Playback() { }

    public Clip Clip { get; private set; } = null!;
    public float Speed { get; set; } = 1;

    /// <summary>Where the clip is, from 0 to 1. Setting it jumps there; what lies between doesn't happen.</summary>
    public float Progress
    {
        get;
        set => heard = field = Math.Clamp(value, 0, 1);
    }

    public bool Ended { get; private set; }

    /// <summary>How much of the figure follows this clip: it comes and goes softly.</summary>
    public float Share => presence * presence * (3 - 2 * presence);

    /// <summary>Seconds in which it comes or goes.</summary>
    internal float Fade { get; private set; }

    /// <summary>It has ended and left no trace.</summary>
    internal bool Gone => Ended && presence <= 0;

    /// <summary>The share that is left for it by the clips played after it.</summary>
    internal float Part { get; set; }

    /// <summary>The way that the clip went in the last step, in leg lengths.</summary>
    internal Vector2 Way { get; private set; }

    internal void Begin(Clip clip, float fade, int rounds, Action<Ending>? ended)
    {
        (Clip, Fade, this.rounds, this.ended) = (clip, fade, rounds, ended);
        (Speed, Progress, Ended, Part, Way) = (1, 0, false, 0, Vector2.Zero);
        (played, presence, heard) = (0, fade > 0 ? 0 : 1, -1);
    }

    /// <summary>Goes on by a time and hands out what happens in it. After its end it moves on silently while it fades.</summary>
    internal void Advance(float seconds, Action<ClipEvent> happened)
    {
        presence = Fade <= 0 ? Ended ? 0 : 1 : Math.Clamp(presence + (Ended ? -seconds : seconds) / Fade, 0, 1);
        var next = Progress + seconds * Speed / Clip.Seconds;
        var ends = !Clip.Loops && (Ended || played + 1 == rounds);
        Way = Clip.Frames.WayBetween(Progress, Math.Min(next, ends ? 1 : 2));
        for (; next >= 1; next -= 1)
        {
            Raise(1, happened);
            played++;
            if (!Ended && played == rounds) End(Ending.Completed, Fade);
            if (Ended && !Clip.Loops)
            {
                Progress = 1;
                return;
            }
            heard = -1;
        }
        Raise(next, happened);
        Progress = next;
    }

    internal void End(Ending ending, float fade)
    {
        if (Ended) return;
        (Ended, Fade) = (true, fade);
        var tell = ended;
        ended = null;
        if (tell is not null) World.Guard(tell, ending);
    }

    private void Raise(float until, Action<ClipEvent> happened)
    {
        for (var i = 0; i < Clip.Events.Count && !Ended; i++)
            if (Clip.Events[i].At > heard && Clip.Events[i].At <= until) happened(Clip.Events[i]);
    }
}
