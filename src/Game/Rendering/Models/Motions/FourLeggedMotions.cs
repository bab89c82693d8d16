/*
 * Builds the clips by which four-legged animals stand, travel, eat, rest and play, and hands out a
 * matching Repertoire through Of. A clip is a function that writes the pose for a time t from 0 to
 * 1 into a Moment and keeps nothing between calls, so the cache in Known is the only state that
 * changes. The curves of Rhythm supply the numbers, and helpers such as Steps, Bound and SitDown
 * lay down a gait or base pose that clips refine. In looping clips waves run a whole number of
 * times per round, so that they meet at the seam; uneven factors such as 1.5 appear only where a
 * Hold fades them to zero at both ends.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Models.Creatures;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What animals on four legs do.</summary>
internal static class FourLeggedMotions
{
    /// <summary>When each foot begins its step.</summary>
    private static readonly (string Name, float Beat)[]
        Walking = [("BackLeft", 0), ("FrontLeft", 0.25f), ("BackRight", 0.5f), ("FrontRight", 0.75f)],
        Galloping = [("BackLeft", 0), ("BackRight", 0.1f), ("FrontLeft", 0.46f), ("FrontRight", 0.56f)],
        Trotting = [("BackLeft", 0), ("FrontRight", 0.02f), ("BackRight", 0.5f), ("FrontLeft", 0.52f)];

    /// <summary>
    /// The tail parts share one wave but start 0.12 later from part to part, so the swing travels
    /// from root to tip instead of moving the tail as a stiff rod.
    /// </summary>
    private static readonly Clip Idle = new("idle", 4, (at, t) =>
    {
        at.Turn("body", tilt: 0.8f * Wave(t), turn: 0.8f * Wave(t + 0.2f)).Turn("neck", nod: 1.5f * Wave(t + 0.3f))
            .Turn("tail", turn: 14 * Wave(2 * t), nod: 4 * Wave(t)).Turn("tailMiddle", turn: 12 * Wave(2 * t - 0.12f))
            .Turn("tailTip", turn: 14 * Wave(2 * t - 0.24f));
    }) { Loops = true };

    private static readonly Clip SitIdle = new("idle", 5, (at, t) =>
    {
        // The base pose comes first and the small turns follow. Neck and head are turned by both,
        // so this counts on Turn adding to earlier turns.
        SitDown(at, 1);
        at.Turn("neck", nod: 2 * Wave(t)).Turn("tail", turn: 18 * Wave(t), nod: -20).Turn("tailMiddle", turn: 12 * Wave(t - 0.15f))
            .Turn("tailTip", turn: 16 * Wave(t - 0.3f))
            .Turn("legFrontRight", nod: -44 * Bump(t, 0.3f, 0.5f)).Turn("shinFrontRight", nod: -30 * Bump(t, 0.3f, 0.5f))
            .Turn("head", tilt: 10 * Bump(t, 0.28f, 0.52f));
    }) { Loops = true };

    private static readonly Clip BegIdle = new("idle", 4.4f, (at, t) =>
    {
        // Looks left and right in jerks, the paws before the chest.
        var look = Rise(t, 0.08f, 0.13f) - 2 * Rise(t, 0.38f, 0.45f) + Rise(t, 0.8f, 0.86f);
        // By now look has gone from 0 to 1, then to -1, because the second Rise counts double, and
        // back to 0 (1 - 2 + 1), so the loop closes with the head straight.
        Beg(at);
        at.Turn("chest", nod: Wave(t)).Turn("neck", turn: 16 * look).Turn("head", turn: 24 * look).Both("legFront", nod: 3 * Wave(2 * t));
    }) { Loops = true };

    /// <summary>Holds the food in its paws.</summary>
    private static readonly Clip BegNibble = new("eat", 3.2f, (at, t) =>
    {
        Beg(at);
        Nibble(at, t, 14, -8);
    }) { Fade = 0.35f };

    /// <summary>
    /// Shares the name "eat" with Eat and BegNibble. A Repertoire keys its clips by name, so only
    /// one of the three can go into it.
    /// </summary>
    private static readonly Clip SitNibble = new("eat", 3.2f, (at, t) =>
    {
        SitDown(at, 1);
        Nibble(at, t, 66, 52);
        at.Turn("tail", turn: 14 * Wave(2 * t), nod: -20);
    }) { Fade = 0.35f };

    private static readonly Clip Walk = new("walk", 1.0f, (at, t) =>
    {
        // With 0.64 of the round on the ground and beats a quarter apart, two or three feet carry
        // the animal at any moment.
        const float reach = 25, ground = 0.64f;
        Steps(at, t, Walking, reach, ground, 40);
        // Reach and ground must be the same values that Steps got, or the feet slide. Here one
        // round covers 1.8 * sin(25°) / 0.64, about 1.19.
        at.Gone = new Vector2(0, t * StrideOf(reach, ground));
        at.Turn("body", turn: 3 * Wave(t), tilt: 2.2f * Wave(t + 0.1f)).Turn("chest", turn: -5 * Wave(t), tilt: -2 * Wave(t + 0.1f))
            .Turn("neck", nod: 3 * Wave(2 * t + 0.1f), turn: 2 * Wave(t)).Turn("head", nod: -2.5f * Wave(2 * t))
            .Turn("tail", turn: 12 * Wave(t - 0.1f), nod: 6).Turn("tailMiddle", turn: 12 * Wave(t - 0.25f))
            .Turn("tailTip", turn: 12 * Wave(t - 0.4f));
    }) { Loops = true };

    private static readonly Clip Run = new("run", 0.56f, (at, t) =>
    {
        const float reach = 40, ground = 0.36f;
        // At 0.36 on the ground, the beats of Galloping leave no foot down between t = 0.36 and
        // 0.44; the lift of the body below spans that gap.
        Steps(at, t, Galloping, reach, ground, 66);
        at.Gone = new Vector2(0, t * StrideOf(reach, ground));
        at.Shift = new Vector3(0, 0.16f * Bump(t, 0.3f, 0.75f), 0);
        at.Turn("body", nod: -7 * Wave(t + 0.1f)).Turn("chest", nod: 9 * Wave(t + 0.3f)).Turn("neck", nod: 8 - 6 * Wave(t + 0.2f))
            .Turn("head", nod: -10 + 5 * Wave(t + 0.2f))
            .Both("ear", nod: -14).Turn("tail", nod: 16 + 10 * Wave(t - 0.1f), turn: 4 * Wave(t))
            .Turn("tailMiddle", nod: 9 * Wave(t - 0.25f)).Turn("tailTip", nod: 9 * Wave(t - 0.4f));
    }) { Loops = true };

    /// <summary>Rabbits gather all feet below them and push off with the hind legs.</summary>
    private static readonly Clip Hop = new("walk", 0.72f, (at, t) => Bound(at, t, 0.34f, 1.7f)) { Loops = true };

    /// <summary>
    /// Named "run" as Run is, and Hop is named "walk", so callers ask for the same names whether
    /// the animal hops or not.
    /// </summary>
    private static readonly Clip Dash = new("run", 0.44f, (at, t) => Bound(at, t, 0.5f, 2.6f)) { Loops = true };

    private static readonly Clip Eat = new("eat", 3.6f, (at, t) =>
    {
        var down = Hold(t, 0.18f, 0.2f);
        // The chewing fades out only after t = 0.94, while the head starts to rise at 0.8, so the
        // animal still chews as it comes up. Reach wavers between 0.94 and 1 while the head is
        // fully down.
        var chew = Wave(t * 9) * Hold(t, 0.2f, 0.06f);
        at.Reach = down * (0.97f + 0.03f * chew);
        at.Turn("head", nod: 5 * chew - 6 * down, tilt: 4 * Wave(t * 2) * down).Turn("neck", turn: 7 * Wave(t * 1.5f) * down)
            .Both("legFront", tilt: 7 * down, nod: -18 * down).Both("shinFront", nod: 32 * down).Turn("chest", nod: 9 * down)
            .Both("ear", nod: -8 * down)
            .Turn("tail", turn: 16 * Wave(t * 5) * down, nod: 8 * down).Turn("tailTip", turn: 14 * Wave(t * 5 - 0.2f) * down);
    });

    private static readonly Clip Drink = new("drink", 3.2f, (at, t) =>
    {
        var down = Hold(t, 0.2f, 0.22f);
        // Lapping has full strength only from t = 0.25 to 0.75, inside the span from 0.2 to 0.78
        // in which the head is fully down.
        var lap = Wave(t * 12) * Hold(t, 0.25f, 0.25f);
        at.Reach = down * (0.96f + 0.03f * lap);
        at.Turn("head", nod: 4 * lap - 12 * down).Both("legFront", nod: -12 * down, tilt: 5 * down).Both("shinFront", nod: 14 * down)
            .Turn("chest", nod: 7 * down)
            .Both("ear", nod: -6 * down).Turn("tail", turn: 8 * Wave(t * 3));
    });

    private static readonly Clip Sleep = new("sleep", 4.4f, (at, t) =>
    {
        Lie(at, 1);
        // A still pose: only the tip of the tail and the Squash below follow t, with one slow wave
        // per round.
        at.Turn("chest", turn: -24).Turn("neck", turn: -30).Turn("head", tilt: 8, turn: -12, nod: -24).Both("ear", nod: -16, tilt: -8)
            .Turn("tail", turn: 38, nod: -26).Turn("tailMiddle", turn: 34).Turn("tailTip", turn: 30 + 4 * Wave(t));
        (at.Reach, at.Shut, at.Squash) = (0.9f, 1, 0.03f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    private static readonly Clip Rest = new("rest", 5, (at, t) =>
    {
        Lie(at, 1);
        at.Turn("neck", nod: -6 + 2 * Wave(t)).Turn("tail", turn: 20 + 12 * Wave(t), nod: -8)
            .Turn("tailMiddle", turn: 14 + 10 * Wave(t - 0.15f)).Turn("tailTip", turn: 16 * Wave(t - 0.3f));
    }) { Loops = true, Fade = 0.8f };

    private static readonly Clip Sit = new("sit", 5, (at, t) =>
    {
        SitDown(at, 1);
        at.Turn("neck", nod: 2 * Wave(t)).Turn("tail", turn: 26 * Wave(2 * t)).Turn("tailTip", turn: 20 * Wave(2 * t - 0.2f));
    }) { Loops = true, Fade = 0.6f };

    private static readonly Clip Happy = new("happy", 1.9f, (at, t) =>
    {
        foreach (var (from, high) in new[] { (0.16f, 0.42f), (0.5f, 0.55f) })
        {
            // The jumps last from 0.16 to 0.4 and from 0.5 to 0.74, and Throw is 0 outside them,
            // so the heights never mix.
            var up = Throw(t, from, from + 0.24f);
            at.Shift += new Vector3(0, high * up, 0);
            // Must add, not assign: the landing of the first jump (0.36 to 0.53) coincides with
            // the crouch for the second (0.36 to 0.52), and together they squash by about 0.32
            // near t = 0.44.
            at.Squash += Bounce(t, from);
            at.Turn("body", nod: -14 * Bump(t, from - 0.02f, from + 0.16f) + 8 * Bump(t, from + 0.12f, from + 0.28f))
                .Both("legFront", nod: -42 * up).Both("shinFront", nod: 50 * up).Both("legBack", nod: 34 * up)
                .Both("shinBack", nod: 18 * up).Both("ear", nod: 14 * up);
        }
        var joy = Hold(t, 0.12f, 0.2f);
        at.Turn("neck", nod: -10 * joy).Turn("head", tilt: 10 * Wave(t * 2) * joy)
            .Turn("tail", turn: 34 * Wave(t * 6) * joy, nod: 18 * joy).Turn("tailMiddle", turn: 20 * Wave(t * 6 - 0.15f) * joy)
            .Turn("tailTip", turn: 20 * Wave(t * 6 - 0.3f) * joy);
        at.Shut = Hold(t, 0.2f, 0.25f);
    });

    private static readonly Clip Sad = new("sad", 3.6f, (at, t) =>
    {
        var low = Hold(t, 0.25f, 0.2f);
        var sigh = Bump(t, 0.35f, 0.75f);
        // At t = 0.55 the sigh peaks while low is 1: the neck comes up from 34 to 28 and the
        // Squash set below drops to 0 for that moment.
        at.Turn("neck", nod: 34 * low - 6 * sigh).Turn("head", nod: 14 * low, turn: 9 * Wave(t * 2.5f) * low, tilt: 6 * low)
            .Both("ear", nod: -10 * low, tilt: -34 * low)
            .Turn("chest", nod: 5 * low).Turn("tail", nod: -34 * low).Turn("tailMiddle", nod: -20 * low).Turn("tailTip", nod: -12 * low)
            .Both("legFront", nod: 5 * low).Both("legBack", nod: -8 * low).Both("shinBack", nod: 12 * low);
        (at.Squash, at.Shut) = (0.05f * low - 0.05f * sigh, 0.45f * low);
    });

    private static readonly Clip Play = new("play", 3.2f, (at, t) =>
    {
        // A bow with the rump in the air, a wag, and a jump at the toy.
        var bow = Rise(t, 0.04f, 0.16f) * (1 - Rise(t, 0.5f, 0.58f));
        // The leap starts at 0.56, just before the bow has fully gone at 0.58, so one flows into
        // the other.
        var leap = Throw(t, 0.56f, 0.76f);
        at.Turn("body", nod: 24 * bow - 16 * Bump(t, 0.54f, 0.68f) + 12 * Bump(t, 0.66f, 0.8f)).Both("legFront", nod: -64 * bow - 52 * leap)
            .Both("shinFront", nod: -8 * bow + 30 * leap)
            .Both("legBack", nod: -20 * bow + 44 * leap).Both("shinBack", nod: 6 * bow + 10 * leap)
            .Turn("neck", nod: -26 * bow + 10 * leap)
            .Turn("head", nod: -8 * bow, tilt: 14 * Wave(t * 3) * bow,
                turn: 12 * Wave(t * 4) * Rise(t, 0.8f, 0.85f) * (1 - Rise(t, 0.9f, 1)))
            .Turn("tail", turn: 36 * Wave(t * 11) * (bow + leap), nod: 26 * bow).Turn("tailTip", turn: 22 * Wave(t * 11 - 0.25f) * bow);
        at.Shift = new Vector3(0, 0.5f * leap, 0);
        at.Squash = 0.1f * Bump(t, 0.48f, 0.58f) + 0.16f * Bump(t, 0.74f, 0.86f);
        // Goes 0.45 ahead with the leap, stays until 0.86 and is back at 0 when the clip ends, so
        // playing leaves the animal where it began.
        at.Gone = new Vector2(0, 0.45f * (Rise(t, 0.56f, 0.76f) - Rise(t, 0.86f, 1)));
    });

    private static readonly Clip Float = new("float", 3, (at, t) => Paddle(at, t, 1, 12)) { Loops = true };

    private static readonly Clip Swim = new("swim", 1.1f, (at, t) =>
    {
        // The same strokes as Float with a wider reach, 34 instead of 12; only this clip moves the
        // animal ahead.
        Paddle(at, t, 1, 34);
        at.Gone = new Vector2(0, 1.5f * t);
    }) { Loops = true };

    /// <summary>
    /// One jump per round, shared by Hop and Dash, which differ in height and distance. The hind
    /// legs push from 0.14 to 0.46, and the body is in the air from 0.26 to 0.8.
    /// </summary>
    private static void Bound(Moment at, float t, float high, float far)
    {
        var (push, up) = (Bump(t, 0.14f, 0.46f), Throw(t, 0.26f, 0.8f));
        at.Both("legBack", nod: 52 * push - 34 * Bump(t, 0.5f, 1.05f)).Both("shinBack", nod: -14 * push + 30 * Bump(t, 0.45f, 0.95f))
            .Both("legFront", nod: -40 * Bump(t, 0.3f, 0.85f) + 22 * Bump(t, -0.2f, 0.3f)).Both("shinFront", nod: 34 * Bump(t, 0.2f, 0.6f))
            .Turn("body", nod: -16 * Bump(t, 0.12f, 0.5f) + 13 * Bump(t, 0.5f, 0.95f)).Turn("neck", nod: 8 * Wave(t))
            .Turn("head", nod: -8 * Wave(t + 0.05f)).Both("ear", nod: -10 * up)
            .Turn("tail", nod: 22 * Bump(t, 0.4f, 0.9f));
        at.Shift = new Vector3(0, high * up, 0);
        // The landing hump straddles the seam of the loop, so it is written twice, one round
        // apart: its end from -0.2 to 0.25 and its start from 0.8 to 1.25. Both give about 0.087
        // at t = 0 and t = 1.
        at.Squash = 0.09f * Bump(t, -0.2f, 0.25f) + 0.09f * Bump(t, 0.8f, 1.25f) - 0.07f * push;
        // All of the way falls between 0.2 and 0.86. Its middle, 0.53, is also the top of the
        // jump: a Hop is then 0.34 high and 0.85 of its 1.7 along.
        at.Gone = new Vector2(0, far * Rise(t, 0.2f, 0.86f));
    }

    /// <summary>
    /// Must stay below the clips it lists. Static fields are set in the order of the text, so a
    /// clip declared further down would still be null here.
    /// </summary>
    private static readonly Clip[] Common = [Drink, Sleep, Rest, Sit, Happy, Sad, Play];
    /// <summary>
    /// One gait serves all repertoires made here, so a change to it reaches each kind of animal.
    /// </summary>
    private static readonly Gait InWater = new(Float, Swim) { RiseSpeed = 0.3f };

    /// <summary>
    /// Holds one Repertoire for each pair that was asked for. Threads that ask at once may build it
    /// twice, but GetOrAdd gives them all the one that was stored.
    /// </summary>
    private static readonly ConcurrentDictionary<(bool Hops, Idling Idle), Repertoire> Known = [];

    public static Repertoire Of(bool hops, Idling idling) => Known.GetOrAdd((hops, idling), static kind =>
    {
        // Idle and eating clips are chosen as a pair, since an animal that sits or begs must eat
        // in that same pose. Other values of Idling stand.
        var (idle, eat) = kind.Idle switch { Idling.Sits => (SitIdle, SitNibble), Idling.Begs => (BegIdle, BegNibble), _ => (Idle, Eat) };
        // Clip names must be unique across the gaits and this list, or the Repertoire throws while
        // it is built. The null says that none of these animals fly.
        return new Repertoire(kind.Hops ? new Gait(idle, Hop, Dash, 160) : new Gait(idle, Walk, Run), InWater, null, [eat, .. Common]);
    });

    /// <summary>Down on the belly, paws ahead.</summary>
    private static void Lie(Moment at, float share) => at
        .Both("legFront", nod: -78 * share, turn: 5 * share).Both("shinFront", nod: -12 * share)
        .Both("legBack", nod: -76 * share, turn: 20 * share).Both("shinBack", nod: -14 * share);

    /// <summary>Upright on the hind legs.</summary>
    private static void Beg(Moment at) => at
        .Turn("body", nod: -66).Turn("chest", nod: -10).Turn("neck", nod: 42).Turn("head", nod: 32)
        .Both("legBack", nod: 62).Both("legFront", nod: 34).Both("shinFront", nod: -40).Turn("tail", nod: 24).Turn("tailMiddle", nod: 20);

    /// <summary>
    /// Brings the paws to the mouth and back on top of a pose set before. The caller's angles make
    /// up for that pose: SitDown puts the front legs at 40, so 66 is needed, while after Beg 14
    /// will do. A negative hand opens the shins that Beg has folded.
    /// </summary>
    private static void Nibble(Moment at, float t, float arm, float hand)
    {
        var (up, chew) = (Hold(t, 0.16f, 0.16f), Wave(t * 11));
        at.Both("legFront", nod: -arm * up, turn: -9 * up).Both("shinFront", nod: -hand * up).Turn("neck", nod: 6 * up)
            .Turn("head", nod: (10 + 3 * chew) * up, tilt: 5 * Wave(t * 1.5f) * up);
    }

    /// <summary>On the bottom like a plush bear, front paws on the ground.</summary>
    private static void SitDown(Moment at, float share) => at
        .Turn("body", nod: -44 * share).Turn("neck", nod: 30 * share).Turn("head", nod: 12 * share)
        .Both("legFront", nod: 40 * share).Both("legBack", nod: -36 * share, turn: 20 * share);

    /// <summary>The back just above the water, the nose well above it.</summary>
    private static void Paddle(Moment at, float t, float beats, float reach)
    {
        // Beats should be a whole number, or the legs jump at the seam of the loop. The shins
        // trail the legs by a fifth of a wave and swing 0.8 as far.
        foreach (var (foot, beat) in Trotting)
            at.Turn("leg" + foot, nod: -18 - reach * Wave(t * beats + beat))
                .Turn("shin" + foot, nod: 26 + reach * 0.8f * Wave(t * beats + beat - 0.2f));
        at.Turn("body", nod: -8 + 2 * Wave(t), tilt: 2 * Wave(t + 0.3f)).Turn("neck", nod: -20).Turn("head", nod: 20)
            .Turn("tail", nod: 24, turn: 16 * Wave(t)).Turn("tailTip", turn: 18 * Wave(t - 0.2f));
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.12f + 0.03f * Wave(t + 0.15f), 0));
    }

    private static void Steps(Moment at, float t, (string Name, float Beat)[] feet, float reach, float ground, float lift)
    {
        foreach (var (foot, beat) in feet)
        {
            // The beat is added to the time, so a greater beat puts a foot further on in its
            // round: with 0.25 it touches down at t = 0.75. Step wraps sums above 1.
            var (ahead, up) = Step(t + beat, ground);
            // The arcsine makes the foot's distance, not the angle, change evenly, which matches
            // the even advance in Gone. At reach 25 the leg goes from -25 (ahead) through 0 to 25;
            // in the air up bends the shin and draws the leg further forward.
            at.Turn("leg" + foot, nod: -MathF.Asin(ahead * MathF.Sin(reach * MathF.PI / 180)) * 180 / MathF.PI - up * lift * 0.45f)
                .Turn("shin" + foot, nod: up * lift);
        }
    }

    /// <summary>The way of one round in leg lengths, so that feet stay where they stand.</summary>
    private static float StrideOf(float reach, float ground) => 1.8f * MathF.Sin(reach * MathF.PI / 180) / ground;
}
