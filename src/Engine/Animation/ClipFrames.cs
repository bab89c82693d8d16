using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>A clip drawn into even frames: the turns of its bones, the stance, and the way gone.</summary>
internal sealed class ClipFrames
{
    private readonly Quaternion[] turns;
    private readonly Stance[] stances;
    private readonly Vector2[] gone;
    private readonly int last;

    public ClipFrames(float seconds, Action<Moment, float> draw)
    {
        last = Math.Max(1, (int)MathF.Round(seconds * Clip.FrameRate));
        var moments = new Moment[last + 1];
        for (var frame = 0; frame <= last; frame++) draw(moments[frame] = new Moment(), (float)frame / last);

        Bones = [.. moments.SelectMany(moment => moment.Turns.Keys).Distinct()];
        stances = [.. moments.Select(moment => moment.Stance)];
        gone = [.. moments.Select(moment => moment.Gone)];
        turns = new Quaternion[moments.Length * Bones.Length];
        for (var i = 0; i < turns.Length; i++)
        {
            var degrees = moments[i / Bones.Length].Turns.GetValueOrDefault(Bones[i % Bones.Length]) * (MathF.PI / 180);
            turns[i] = Quaternion.CreateFromYawPitchRoll(degrees.Y, degrees.X, degrees.Z);
            // Neighbouring frames lie on the same side, so that the way between them is the short one.
            if (i >= Bones.Length && Quaternion.Dot(turns[i], turns[i - Bones.Length]) < 0) turns[i] = -turns[i];
        }
    }

    public string[] Bones { get; }

    public Place Find(float progress)
    {
        var at = Math.Clamp(progress, 0, 1) * last;
        var frame = Math.Min((int)at, last - 1);
        return new Place(frame, at - frame);
    }

    public Quaternion TurnAt(Place at, int bone)
    {
        var from = at.Frame * Bones.Length + bone;
        return Quaternion.Lerp(turns[from], turns[from + Bones.Length], at.Share);
    }

    public Stance StanceAt(Place at) => Stance.Lerp(stances[at.Frame], stances[at.Frame + 1], at.Share);

    /// <summary>The way gone from one moment to a later one, which may lie in the next round.</summary>
    public Vector2 WayBetween(float from, float to) =>
        to >= 1 ? gone[last] - GoneAt(from) + GoneAt(to - 1) : GoneAt(to) - GoneAt(from);

    public Vector2 GoneAt(float progress)
    {
        var at = Find(progress);
        return Vector2.Lerp(gone[at.Frame], gone[at.Frame + 1], at.Share);
    }

    /// <summary>A frame, and how far it is from there to the next.</summary>
    public readonly record struct Place(int Frame, float Share);
}
