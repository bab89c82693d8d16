using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>How one figure stands at present: clips are mixed into it, then its bones are laid out from it.</summary>
internal sealed class Posture(Skeleton skeleton)
{
    /// <summary>How far the eyes sink into the head when they close.</summary>
    private const float EyesBehindLids = 0.76f;

    /// <summary>The head bends back by this share while the neck bends down, so that the face stays ahead.</summary>
    private const float HeadHeldUp = 0.35f;

    private readonly Quaternion[] turns = NewTurns(skeleton);
    private Stance stance;

    /// <summary>From where each bone is at rest to where it is now, in the space of the model.</summary>
    public Matrix4x4[] Bones { get; } = new Matrix4x4[skeleton.Bones.Count];

    public ref readonly Stance Stance => ref stance;

    public void Rest()
    {
        Array.Fill(turns, Quaternion.Identity);
        stance = default;
    }

    /// <summary>Goes from the present posture towards that of a clip.</summary>
    /// <param name="mask">The share for each bone; without one the whole body follows.</param>
    public void Mix(Clip clip, float progress, float share, float[]? mask = null)
    {
        if (share <= 0) return;
        var frames = clip.Frames;
        var tracks = skeleton.TracksOf(clip);
        var place = frames.Find(progress);
        for (var bone = 0; bone < turns.Length; bone++)
        {
            var part = mask is null ? share : share * mask[bone];
            if (part <= 0) continue;
            var goal = tracks[bone] < 0 ? Quaternion.Identity : frames.TurnAt(place, tracks[bone]);
            turns[bone] = part >= 1 ? goal : Quaternion.Lerp(turns[bone], goal, part);
        }
        if (mask is null) stance = Stance.Lerp(stance, frames.StanceAt(place), Math.Min(share, 1));
    }

    /// <summary>Who swims or flies stays as deep or high as his gait has him, even in a clip that was made for the land.</summary>
    public void KeepAfloat(in Stance gait)
    {
        var lost = gait.Afloat - stance.Afloat;
        if (lost > 0) stance = stance with { Afloat = gait.Afloat, Shift = stance.Shift + gait.Shift * (lost / gait.Afloat) };
    }

    /// <summary>Adds a turn to what the clips do.</summary>
    public void Add(int bone, float nod, float turn)
    {
        if (bone >= 0) turns[bone] = Quaternion.CreateFromYawPitchRoll(turn, nod, 0) * turns[bone];
    }

    public void Breathe(float depth) => stance = stance with { Squash = stance.Squash - depth };

    public void Blink(float shut) => stance = stance with { Shut = Math.Max(stance.Shut, shut) };

    /// <summary>Lays out the bones, parents first, and sets the figure onto the ground.</summary>
    public void Settle(Swing swing)
    {
        var bones = skeleton.Bones;
        for (var i = 0; i < Bones.Length; i++)
        {
            var bone = bones[i];
            var turn = i == skeleton.Eyes
                ? Matrix4x4.CreateScale(1 - (1 - EyesBehindLids) * stance.Shut)
                : Matrix4x4.CreateFromQuaternion(Quaternion.Normalize(turns[i]));
            turn.Translation = bone.Pivot - Vector3.TransformNormal(bone.Pivot, turn);
            Bones[i] = bone.Parent < 0 ? turn : turn * Bones[bone.Parent];
            if (bone.Loose > 0) swing.Follow(i, ref Bones[i]);
        }
        Stand();
        if (stance.Reach > 0 && skeleton is { Neck: >= 0, Mouth: >= 0 }) ReachDown();
    }

    private void Stand()
    {
        var lowest = float.MaxValue;
        foreach (var (bone, point) in skeleton.Supports)
        {
            ref readonly var move = ref Bones[bone];
            lowest = Math.Min(lowest, point.X * move.M12 + point.Y * move.M22 + point.Z * move.M32 + move.M42);
        }
        var shift = stance.Shift * skeleton.LegLength;
        if (lowest < float.MaxValue) shift.Y += (skeleton.Ground - lowest) * (1 - stance.Afloat);

        var (wide, high) = (1 + stance.Squash / 2, (1 - stance.Squash) * (1 + stance.Rise));
        var squash = Matrix4x4.CreateScale(wide, high, wide);
        // What floats is squashed about its middle, what stands from above.
        squash.Translation = shift + new Vector3(0, stance.Afloat * skeleton.LegLength * (1 - high), 0);
        for (var i = 0; i < Bones.Length; i++) Bones[i] *= squash;
    }

    /// <summary>Bends the neck until the mouth is at the ground.</summary>
    private void ReachDown()
    {
        var bend = BendNeeded();
        TurnBelow(skeleton.Head, -bend * HeadHeldUp * stance.Reach);
        TurnBelow(skeleton.Neck, BendNeeded() * stance.Reach);
    }

    private float BendNeeded()
    {
        var neck = Vector3.Transform(skeleton.Bones[skeleton.Neck].Pivot, Bones[skeleton.Neck]);
        var mouth = Vector3.Transform(skeleton.Bones[skeleton.Mouth].Pivot, Bones[skeleton.Mouth]) - neck;
        var length = new Vector2(mouth.Y, mouth.Z).Length();
        return MathF.Atan2(mouth.Y, mouth.Z) - MathF.Asin(Math.Clamp(-neck.Y / length, -1, 1));
    }

    private void TurnBelow(int bone, float nod)
    {
        var pivot = Vector3.Transform(skeleton.Bones[bone].Pivot, Bones[bone]);
        var turn = Matrix4x4.CreateRotationX(nod, pivot);
        for (var i = bone; i < Bones.Length; i++)
            if (skeleton.IsBelow(i, bone)) Bones[i] *= turn;
    }

    private static Quaternion[] NewTurns(Skeleton skeleton)
    {
        var turns = new Quaternion[skeleton.Bones.Count];
        Array.Fill(turns, Quaternion.Identity);
        return turns;
    }
}
