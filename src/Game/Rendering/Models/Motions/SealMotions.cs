/*
 * Builds the clips a seal can play and hands them out together in All. A clip is a name, a length
 * and a function that poses a Moment for its progress t, which runs from 0 to 1. The curves of
 * Rhythm turn t into weights, and the weights scale the turns of named bones, so a movement fades
 * out as its weight goes to 0. Walk and Run get their pose from Flop, while the others pose the
 * bones themselves. Nothing is kept from one call to the next.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What seals do: clumsy on land, a ribbon in the water.</summary>
internal static class SealMotions
{
    private static readonly Clip Idle = new("idle", 4.5f, (at, t) =>
        at.Turn("neck", nod: 3 * Wave(t), turn: 6 * Wave(t + 0.2f)).Turn("head", tilt: 4 * Wave(t))
            .Turn("tailTip", nod: 10 * Bump(t, 0.4f, 0.6f)).Both("legFront", tilt: 5 * Bump(t, 0.7f, 0.9f))) { Loops = true };

    /// <summary>
    /// Same movement as Run, only weaker and slower: a cycle goes 1.8 ahead in a length of 0.9,
    /// while Run goes 1.8 * 1.5 = 2.7 in 0.56.
    /// </summary>
    private static readonly Clip Walk = new("walk", 0.9f, (at, t) => Flop(at, t, 1)) { Loops = true };
    private static readonly Clip Run = new("run", 0.56f, (at, t) => Flop(at, t, 1.5f)) { Loops = true };

    private static readonly Clip Float = new("float", 3.5f, (at, t) =>
    {
        // Upright like a bottle, the nose in the air.
        at.Turn("body", nod: -52 + 3 * Wave(t), tilt: 3 * Wave(t + 0.3f)).Turn("chest", nod: 10).Turn("neck", nod: 20).Turn("head", nod: 16)
            .Both("legFront", tilt: 14 * Wave(t + 0.2f), turn: 20);
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.35f + 0.1f * Wave(t), 0));
    }) { Loops = true, Fade = 0.5f };

    private static readonly Clip Swim = new("swim", 1.3f, (at, t) =>
    {
        // The shifts of phase make a ripple of it: the tail repeats the body's swing 0.2 of a
        // cycle later and the tip after 0.36, with 20 and 30 degrees against the body's 6.
        at.Turn("body", nod: 6 * Wave(t), tilt: 5 * Wave(t * 1)).Turn("chest", nod: -7 * Wave(t + 0.14f))
            .Turn("neck", nod: 10 - 6 * Wave(t + 0.28f)).Turn("head", nod: 6 * Wave(t + 0.2f))
            .Turn("tail", nod: 20 * Wave(t - 0.2f)).Turn("tailTip", nod: 30 * Wave(t - 0.36f))
            .Both("legFront", turn: 30, tilt: 16 * Wave(t));
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.2f + 0.18f * Wave(t + 0.25f), 0));
        at.Gone = new Vector2(0, 9 * t);
    }) { Loops = true, Fade = 0.5f };

    private static readonly Clip Eat = new("eat", 2.8f, (at, t) =>
    {
        // Catches the fish, throws its head back and swallows.
        var down = Rise(t, 0, 0.16f) - Rise(t, 0.28f, 0.42f);
        // Begins at 0.34, before down has ended at 0.42, so that raising the head passes into
        // throwing it back without a stop.
        var gulp = Bump(t, 0.34f, 0.86f);
        at.Reach = down;
        at.Turn("chest", nod: 6 * down - 16 * gulp).Turn("neck", nod: -16 * gulp).Turn("head", nod: -30 * gulp + 8 * Wave(t * 9) * gulp)
            .Both("legFront", tilt: 18 * Wave(t * 6) * gulp).Turn("tailTip", nod: 24 * Wave(t * 6) * gulp);
    });

    private static readonly Clip Drink = new("drink", 3, (at, t) =>
    {
        var down = Hold(t, 0.2f, 0.2f);
        // The factor swings between 0.92 and 1, so lapping draws back from the water but does not
        // reach beyond it.
        at.Reach = down * (0.96f + 0.04f * Wave(t * 9));
        at.Turn("chest", nod: 8 * down).Turn("tailTip", nod: 14 * down);
    });

    private static readonly Clip Sleep = new("sleep", 4.6f, (at, t) =>
    {
        // Rolled over a little, the flippers at its sides.
        at.Turn("body", tilt: 32).Turn("chest", nod: 10).Turn("neck", nod: 34, tilt: -14).Turn("head", nod: -6, tilt: -10)
            .Turn("tail", nod: 10, turn: 12).Turn("tailTip", nod: 10 + 6 * Wave(t)).Both("legFront", turn: 34, tilt: -24 + 3 * Wave(t));
        (at.Shut, at.Squash) = (1, 0.035f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    private static readonly Clip Happy = new("happy", 2, (at, t) =>
    {
        // Claps its flippers with the nose up.
        var joy = Hold(t, 0.16f, 0.2f);
        at.Turn("chest", nod: -24 * joy).Turn("neck", nod: -10 * joy).Turn("head", nod: -12 * joy, tilt: 9 * Wave(t * 3) * joy)
            .Both("legFront", turn: -58 * joy, tilt: (20 + 24 * Wave(t * 7)) * joy).Turn("tail", nod: 16 * joy)
            .Turn("tailTip", nod: 26 * Wave(t * 5) * joy);
        // Abs folds the lower half of the wave upwards: one swing gives two hops, and the seal
        // does not sink into the ground.
        at.Shift = new Vector3(0, 0.22f * MathF.Abs(Wave(t * 2)) * joy, 0);
        at.Shut = Hold(t, 0.25f, 0.3f);
    });

    private static readonly Clip Sad = new("sad", 3.6f, (at, t) =>
    {
        var low = Hold(t, 0.25f, 0.2f);
        at.Turn("chest", nod: 8 * low).Turn("neck", nod: 32 * low).Turn("head", nod: -4 * low, turn: 10 * Wave(t * 2) * low, tilt: 8 * low)
            .Turn("tail", nod: -5 * low);
        (at.Squash, at.Shut) = (0.05f * low - 0.05f * Bump(t, 0.35f, 0.75f), 0.45f * low);
    });

    private static readonly Clip Play = new("play", 2.6f, (at, t) =>
    {
        // A roll over the back.
        var roll = Rise(t, 0.2f, 0.8f);
        // A whole turn, since 360 looks like 0. Any other angle would leave the seal tilted when
        // the clip ends.
        at.Turn("body", tilt: 360 * roll, nod: -8 * Bump(t, 0, 0.25f)).Turn("neck", nod: -16 * Hold(t, 0.15f, 0.2f))
            .Both("legFront", tilt: 30 * Hold(t, 0.2f, 0.2f)).Turn("tail", nod: 18 * Hold(t, 0.2f, 0.2f))
            .Turn("tailTip", nod: 20 * Wave(t * 4));
        at.Shift = new Vector3(0.9f * Bump(t, 0.15f, 0.95f), 0, 0);
        // Pressed flat twice: for the push-off just before the roll starts at 0.2, and for the
        // landing around its end at 0.8.
        at.Squash = 0.09f * Bump(t, 0.04f, 0.2f) + 0.1f * Bump(t, 0.78f, 0.94f);
    });

    /// <summary>
    /// Must stay below the clips: static fields are set in the order of the text, and further up it
    /// would take in nulls.
    /// </summary>
    public static readonly Repertoire All = new(
        new Gait(Idle, Walk, Run, 80), new Gait(Float, Swim, null, 140) { RiseSpeed = 0.6f }, null, Eat, Drink, Sleep, Happy, Sad, Play);

    /// <summary>Throws the chest ahead and lets the rest follow.</summary>
    private static void Flop(Moment at, float t, float effort)
    {
        var (lift, pull) = (Bump(t, 0, 0.5f), Bump(t, 0.4f, 1));
        // The neck turns against body and chest and so holds the head steadier. With effort 1.5
        // and lift at 1, the body nods by -10.5, the chest by -15 and the neck by 13.5. Head, tail
        // tip and flippers leave effort out and swing as far in a run as in a walk.
        at.Turn("body", nod: (-7 * lift + 6 * pull) * effort).Turn("chest", nod: (-10 * lift + 9 * pull) * effort)
            .Turn("neck", nod: (9 * lift - 7 * pull) * effort).Turn("head", nod: 4 * Wave(t))
            .Turn("tail", nod: (4 * lift + 16 * pull) * effort)
            .Turn("tailTip", nod: 14 * Wave(t - 0.3f)).Both("legFront", turn: -34 * lift + 16 * pull, tilt: -12 * lift);
        at.Shift = new Vector3(0, 0.22f * lift * effort, 0);
        at.Squash = 0.07f * pull;
        // Goes ahead only between 0.05 and 0.62 of the cycle and then lies still until the next
        // throw, unlike Swim, which glides evenly.
        at.Gone = new Vector2(0, 1.8f * effort * Rise(t, 0.05f, 0.62f));
    }
}
