/*
 * Builds the clips by which people stand, walk, swim, work and show their feelings, and gathers
 * them in the one shared Repertoire All. A clip turns a time t from 0 to 1 into turns of named
 * body parts, written into a Moment, and keeps no state of its own. Walk and Run get their legs,
 * arms and advance from Stride, and Float gets its pose from Tread; the others are written out in
 * place. Clips that play once mostly scale their turns by a Hold, which is 0 at both ends, so they
 * start and finish at rest. Some also carry a ClipEvent, whose time has to match the movement it
 * belongs to.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What visitors and employees do.</summary>
internal static class PeopleMotions
{
    /// <summary>
    /// The legs tilt against the body by the same 1.6, so they stay upright while the body sways
    /// above them.
    /// </summary>
    private static readonly Clip Idle = new("idle", 4.2f, (at, t) => at
        .Turn("body", tilt: 1.6f * Wave(t)).Turn("chest", tilt: -1.4f * Wave(t), turn: 3 * Wave(t + 0.2f))
        .Turn("legLeft", tilt: -1.6f * Wave(t)).Turn("legRight", tilt: -1.6f * Wave(t))
        .Both("arm", tilt: 3 + Wave(2 * t), nod: -3 + 2 * Wave(t + 0.1f)).Both("forearm", nod: -9)) { Loops = true };

    /// <summary>
    /// Each foot is down for 0.6 of the round and the two are half a round apart, so both touch the
    /// ground for a tenth of the round at every change of foot. One round covers about 1.59.
    /// </summary>
    private static readonly Clip Walk = new("walk", 0.78f, (at, t) => Stride(at, t, 33, 0.6f, 48, 1)) { Loops = true };

    private static readonly Clip Run = new("run", 0.56f, (at, t) =>
    {
        // Ground is below one half here, so twice per round, from 0.42 to 0.5 and from 0.92 to 1,
        // neither foot is down. That makes it a run.
        Stride(at, t, 44, 0.42f, 84, 1.4f);
        // Abs turns the single wave into two rises per round, one for each step. Stride leaves
        // Shift alone, so nothing is overwritten.
        at.Shift = new Vector3(0, 0.1f * MathF.Abs(Wave(t + 0.14f)), 0);
        // Leans on top of the turns that Stride made to the same parts, which counts on Turn
        // adding up: the body ends at 2 + 8.
        at.Turn("body", nod: 8).Turn("head", nod: -6).Both("forearm", nod: -52);
    }) { Loops = true };

    private static readonly Clip Float = new("float", 3, (at, t) => Tread(at, t, 12)) { Loops = true };

    private static readonly Clip Swim = new("swim", 1.3f, (at, t) =>
    {
        // The arms circle through the same range, -320 to -20, in opposite phase, while the legs
        // kick three times per round. The head bends back 52 of the body's 68, so the face stays
        // up.
        at.Turn("body", nod: 68, tilt: 8 * Wave(t)).Turn("head", nod: -52).Turn("armLeft", nod: -170 + 150 * Wave(t))
            .Turn("armRight", nod: -170 - 150 * Wave(t)).Turn("legLeft", nod: 16 * Wave(3 * t)).Turn("legRight", nod: -16 * Wave(3 * t));
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.1f + 0.04f * Wave(2 * t), 0));
        // Written as a straight line in t, so the speed is even: 2.2 per round.
        at.Gone = new Vector2(0, 2.2f * t);
    }) { Loops = true, Fade = 0.4f };

    /// <summary>For the arms alone, while the legs go where they like.</summary>
    private static readonly Clip Carry = new("carry", 1.2f, (at, t) =>
        at.Both("arm", nod: -52 + 2 * Wave(t), tilt: -7).Both("forearm", nod: -34).Turn("chest", nod: -4)) { Loops = true };

    private static readonly Clip Sweep = new("sweep", 1.5f, (at, t) =>
    {
        // The second wave makes the stroke lopsided. It peaks at about 1.1 near t = 0.19 and at
        // -1.1 near 0.81, so it crosses one way in 0.38 of the round and returns in 0.62.
        var stroke = Wave(t) + 0.25f * Wave(2 * t);
        at.Turn("body", nod: 7, turn: 5 * stroke).Turn("chest", nod: 8, turn: 20 * stroke).Turn("head", nod: 8, turn: -12 * stroke)
            .Turn("armRight", nod: -38 + 5 * stroke, tilt: -12).Turn("forearmRight", nod: -20)
            .Turn("armLeft", nod: -56 - 8 * stroke, tilt: 34).Turn("forearmLeft", nod: -34)
            .Turn("held", nod: 26, turn: 4 * stroke).Turn("legLeft", nod: -14, tilt: -3).Turn("legRight", nod: 10, tilt: 3)
            .Turn("shinRight", nod: 6);
    }) { Loops = true };

    /// <summary>
    /// The held thing tips with the same double wave as the right arm but runs a fifth of a wave
    /// ahead of it, so the two don't move as one stiff piece.
    /// </summary>
    private static readonly Clip Water = new("water", 2.6f, (at, t) =>
        at.Turn("body", nod: 6).Turn("chest", nod: 7, turn: -6 + 12 * Wave(t)).Turn("head", nod: 10, turn: 4 - 6 * Wave(t))
            .Turn("armRight", nod: -58 + 3 * Wave(2 * t), tilt: -5).Turn("forearmRight", nod: -14)
            .Turn("held", nod: 78 + 10 * Wave(2 * t + 0.2f)).Turn("armLeft", nod: 14, tilt: 18).Turn("forearmLeft", nod: -40)
            .Turn("legLeft", nod: -9).Turn("legRight", nod: 7)) { Loops = true };

    private static readonly Clip Dig = new("dig", 1.7f, (at, t) =>
    {
        // Pushing and lifting overlap between 0.4 and 0.5, so one passes into the other. Both are
        // 0 at t = 0 and t = 1, which closes the loop.
        var (push, lift) = (Bump(t, 0, 0.5f), Bump(t, 0.4f, 1));
        at.Turn("body", nod: 10 + 10 * push).Turn("chest", nod: 8 + 10 * push - 8 * lift, turn: 22 * lift).Turn("head", nod: 6)
            .Turn("armRight", nod: -34 - 22 * lift + 8 * push, tilt: -10).Turn("forearmRight", nod: -16 - 14 * lift)
            .Turn("armLeft", nod: -58 - 10 * lift, tilt: 30).Turn("forearmLeft", nod: -30).Turn("held", nod: 18 - 24 * lift)
            .Turn("legLeft", nod: -20 - 8 * push).Turn("shinLeft", nod: 14 + 12 * push).Turn("legRight", nod: 14);
    }) { Loops = true };

    private static readonly Clip Repair = new("repair", 1.1f, (at, t) =>
    {
        // The arm waits raised for half the round, strikes within 0.12 and goes back slowly over
        // 0.34. The blow is full from 0.62 to 0.66, and the event "hit" at 0.63 lies in that span;
        // move them together. The upper arm goes from -112 to -50.
        var blow = Rise(t, 0.5f, 0.62f) - Rise(t, 0.66f, 1);
        at.Turn("body", nod: 8).Turn("chest", nod: 10 + 8 * blow, turn: 10 - 12 * blow).Turn("head", nod: 8 - 4 * blow)
            .Turn("armRight", nod: -112 + 62 * blow, tilt: 8).Turn("forearmRight", nod: -52 + 44 * blow)
            .Turn("armLeft", nod: -58, tilt: 4).Turn("forearmLeft", nod: -16).Turn("legLeft", nod: -16).Turn("shinLeft", nod: 12)
            .Turn("legRight", nod: 9);
    }) { Loops = true, Events = [new ClipEvent("hit", 0.63f)] };

    private static readonly Clip Sit = new("sit", 4.6f, (at, t) =>
    {
        // The shins swing by 14 around 72 in opposite phase, so the feet dangle in turn. Afloat is
        // set to 1 below as in the water clips, so a change to its meaning touches seated people
        // too.
        at.Turn("body", nod: -3).Turn("chest", nod: 2 + Wave(t)).Both("leg", nod: -82, turn: 5).Turn("shinLeft", nod: 72 + 14 * Wave(2 * t))
            .Turn("shinRight", nod: 72 - 14 * Wave(2 * t)).Both("arm", nod: -26, tilt: 4).Both("forearm", nod: -24);
        (at.Afloat, at.Shift) = (1, new Vector3(0, 0.05f, 0));
    }) { Loops = true, Fade = 0.5f };

    /// <summary>
    /// Known to callers as "wave". A field called Wave would hide the function Wave from Rhythm,
    /// which the clips here use throughout.
    /// </summary>
    private static readonly Clip Waving = new("wave", 2, (at, t) =>
    {
        var up = Hold(t, 0.16f, 0.2f);
        at.Turn("armRight", tilt: 138 * up, nod: -10 * up).Turn("forearmRight", tilt: (6 + 30 * Wave(t * 4)) * up)
            .Turn("chest", tilt: -6 * up, turn: -5 * up).Turn("head", tilt: 8 * up, nod: -7 * up).Turn("armLeft", tilt: -7 * up);
        // A short dip until t = 0.14 comes before the stretch that lasts as long as the arm is up.
        at.Squash = 0.05f * Bump(t, 0, 0.14f) - 0.03f * up;
    });

    private static readonly Clip Happy = new("happy", 1.9f, (at, t) =>
    {
        var joy = Hold(t, 0.16f, 0.2f);
        // Both jumps write to the same Moment, so Shift and Squash are added to. The flights (0.18
        // to 0.42 and 0.5 to 0.74) are apart, but the first landing and the second crouch overlap.
        foreach (var from in new[] { 0.18f, 0.5f })
        {
            var up = Throw(t, from, from + 0.24f);
            at.Shift += new Vector3(0, 0.5f * up, 0);
            at.Squash += 0.8f * Bounce(t, from);
            at.Both("leg", nod: 16 * up, tilt: 12 * up).Both("shin", nod: 52 * up);
        }
        // The arms follow joy rather than the single jumps, so they stay up between the two and
        // come down only in the last fifth.
        at.Both("arm", nod: -150 * joy, tilt: (26 + 10 * Wave(t * 5)) * joy).Both("forearm", nod: -16 * joy)
            .Turn("held", nod: 130 * joy).Turn("head", nod: -10 * joy, tilt: 7 * Wave(t * 2) * joy);
        at.Shut = Hold(t, 0.25f, 0.3f);
    });

    private static readonly Clip Sad = new("sad", 3.4f, (at, t) =>
    {
        // The sigh peaks at t = 0.525, while low is still 1. It then lifts the chest from 12 to 5
        // and cancels the Squash below.
        var (low, sigh) = (Hold(t, 0.22f, 0.2f), Bump(t, 0.35f, 0.7f));
        at.Turn("body", nod: 4 * low).Turn("chest", nod: 12 * low - 7 * sigh).Turn("head", nod: 22 * low, turn: 11 * Wave(t * 2.5f) * low)
            .Both("arm", nod: -12 * low, tilt: -6 * low).Both("forearm", nod: -6 * low)
            .Turn("legLeft", nod: -8 * Bump(t, 0.5f, 0.7f)).Turn("shinLeft", nod: 16 * Bump(t, 0.5f, 0.7f));
        (at.Squash, at.Shut) = (0.04f * low - 0.04f * sigh, 0.45f * low);
    });

    private static readonly Clip Cry = new("cry", 1.8f, (at, t) =>
    {
        // Two waves with their sign removed give four sobs per round.
        var sob = MathF.Abs(Wave(t * 2));
        // The hands are at the face from t = 0 on, without a Hold, because the clip loops and
        // would otherwise drop them in each round.
        at.Turn("chest", nod: 10 + 4 * sob).Turn("head", nod: 16 - 4 * sob, tilt: 4 * Wave(t)).Both("arm", nod: -118, tilt: -12)
            .Both("forearm", nod: -62, tilt: -8 * Wave(2 * t));
        (at.Squash, at.Shut) = (0.03f * sob, 1);
    }) { Loops = true };

    private static readonly Clip Angry = new("angry", 2.2f, (at, t) =>
    {
        var rage = Hold(t, 0.12f, 0.2f);
        // The three stamps don't overlap, so their sum stays between 0 and 1 and the leg never
        // rises further than one stamp takes it.
        var stamp = Bump(t, 0.2f, 0.34f) + Bump(t, 0.42f, 0.56f) + Bump(t, 0.64f, 0.78f);
        at.Turn("chest", nod: 8 * rage).Turn("head", nod: 6 * rage, turn: 10 * Wave(t * 7) * rage)
            .Both("arm", tilt: 22 * rage, nod: 8 * rage - 16 * stamp).Both("forearm", nod: -60 * rage).Turn("legRight", nod: -46 * stamp)
            .Turn("shinRight", nod: 54 * stamp);
        at.Squash = 0.05f * rage - 0.06f * stamp;
    });

    private static readonly Clip Give = new("give", 1.6f, (at, t) =>
    {
        // The arm is fully out from t = 0.3 to 0.7. The event "give" at 0.45 must stay inside that
        // span, so that the thing changes hands at the end of the reach.
        var reach = Hold(t, 0.3f, 0.3f);
        at.Turn("body", nod: 6 * reach).Turn("chest", nod: 9 * reach, turn: -14 * reach)
            .Turn("armRight", nod: 16 * Bump(t, 0, 0.2f) - 78 * reach).Turn("forearmRight", nod: -10 * reach)
            .Turn("head", nod: 5 * reach, turn: 8 * reach).Turn("legRight", nod: -12 * reach).Turn("legLeft", nod: 9 * reach);
    }) { Events = [new ClipEvent("give", 0.45f)] };

    private static readonly Clip PickUp = new("pickUp", 1.8f, (at, t) =>
    {
        // The crouch is full from 0.32 to 0.6, and the event "take" at 0.5 falls while the hand is
        // at its lowest.
        var down = Hold(t, 0.32f, 0.4f);
        at.Turn("body", nod: 34 * down).Turn("chest", nod: 34 * down).Turn("head", nod: -20 * down)
            .Both("leg", nod: -72 * down, tilt: 5 * down).Both("shin", nod: 76 * down).Turn("armRight", nod: -50 * down)
            .Turn("armLeft", nod: 22 * down, tilt: 14 * down);
    }) { Events = [new ClipEvent("take", 0.5f)] };

    private static readonly Clip ThrowAway = new("throwAway", 1.5f, (at, t) =>
    {
        // Winding up fades until 0.42 while the toss has been growing since 0.28, so the arm whips
        // through without a stop. At the event "release", 0.44, the toss has reached about 0.97
        // and the wind-up is over.
        var (back, toss) = (Bump(t, 0, 0.42f), Rise(t, 0.28f, 0.46f) - Rise(t, 0.62f, 1));
        at.Turn("chest", turn: 24 * back - 16 * toss, nod: -6 * back + 8 * toss).Turn("armRight", nod: 34 * back - 96 * toss)
            .Turn("forearmRight", nod: -52 * back - 6 * toss).Turn("head", turn: -10 * back + 8 * toss).Turn("legLeft", nod: -12 * toss)
            .Turn("legRight", nod: 10 * toss);
    }) { Events = [new ClipEvent("release", 0.44f)] };

    private static readonly Clip Show = new("show", 2.4f, (at, t) =>
    {
        // The waves of the forearm are scaled by up as well, so it lies still at both ends.
        var up = Hold(t, 0.2f, 0.22f);
        at.Turn("armRight", nod: -84 * up, tilt: 26 * up).Turn("forearmRight", nod: (-4 + 7 * Wave(t * 3)) * up)
            .Turn("chest", turn: -12 * up).Turn("head", turn: 16 * up, nod: -5 * up).Turn("armLeft", tilt: -8 * up);
    });

    private static readonly Clip Wonder = new("wonder", 3, (at, t) =>
    {
        // A hand at the chin, the head to one side, then to the other.
        var think = Hold(t, 0.18f, 0.2f);
        // The factor 1 - 2 * Rise carries the tilt of the head from 11 through 0 at t = 0.54 to
        // -11 at 0.6, without a second pose.
        at.Turn("armRight", nod: -62 * think, tilt: -14 * think).Turn("forearmRight", nod: -96 * think)
            .Turn("armLeft", nod: -34 * think, tilt: 18 * think).Turn("forearmLeft", nod: -44 * think, tilt: 50 * think)
            .Turn("head", tilt: 11 * think * (1 - 2 * Rise(t, 0.48f, 0.6f)), nod: -9 * think, turn: 9 * Wave(t) * think);
    });

    /// <summary>
    /// Holds its pose for the whole loop, with no Hold to end it; only head and gaze drift by one
    /// wave per round.
    /// </summary>
    private static readonly Clip LookUp = new("lookUp", 3.6f, (at, t) =>
        at.Turn("head", nod: -30 + 2 * Wave(t), turn: 12 * Wave(t)).Turn("chest", nod: -6).Turn("armRight", nod: -128, tilt: -6)
            .Turn("forearmRight", nod: -56).Turn("held", nod: 150)) { Loops = true, Fade = 0.4f };

    private static readonly Clip Photo = new("photo", 2.2f, (at, t) =>
    {
        // The arms are fully up from 0.2 to 0.78, so the event "flash" at 0.55 comes while the
        // held thing is still at the face.
        var up = Hold(t, 0.2f, 0.22f);
        at.Both("arm", nod: -86 * up, tilt: -10 * up).Both("forearm", nod: -66 * up).Turn("head", nod: 4 * up, tilt: 4 * up)
            .Turn("chest", nod: 6 * up).Both("leg", nod: -10 * up).Both("shin", nod: 14 * up).Turn("held", nod: 140 * up);
    }) { Events = [new ClipEvent("flash", 0.55f)] };

    private static readonly Clip Eat = new("eat", 2.6f, (at, t) =>
    {
        // Seven chews per round, scaled by up, so the head nods only while the hand is raised.
        var (up, chew) = (Hold(t, 0.2f, 0.2f), Wave(t * 7));
        at.Turn("armRight", nod: -66 * up - 8 * Bump(t, 0.2f, 0.5f), tilt: -20 * up).Turn("forearmRight", nod: -74 * up)
            .Turn("held", nod: 90 * up).Turn("head", nod: (6 + 3 * chew) * up, tilt: 4 * Wave(t * 2) * up);
    });

    private static readonly Clip Drink = new("drink", 2.6f, (at, t) =>
    {
        var up = Hold(t, 0.2f, 0.2f);
        // The head leans back on its own slower Hold: it is fully back from 0.35 to 0.7, within
        // the 0.2 to 0.8 in which the arm is up, so the drink arrives first and leaves last.
        at.Turn("armRight", nod: -78 * up, tilt: -20 * up).Turn("forearmRight", nod: -78 * up).Turn("held", nod: 80 * up)
            .Turn("head", nod: -20 * Hold(t, 0.35f, 0.3f));
    });

    private static readonly Clip Fill = new("fill", 2.2f, (at, t) =>
    {
        // Empties a bucket into a trough.
        var (up, pour) = (Hold(t, 0.2f, 0.2f), Bump(t, 0.25f, 0.85f));
        // Lifting alone tips the held thing to 66; pouring adds up to 84 more, to 150 at t = 0.55.
        // At the event "pour", 0.4, half of that is added, which makes 108.
        at.Turn("body", nod: 6 * up).Turn("chest", nod: 10 * up).Turn("head", nod: 8 * up).Both("arm", nod: -66 * up, tilt: -8 * up)
            .Both("forearm", nod: -12 * up).Turn("held", nod: 66 * up + 84 * pour).Turn("legLeft", nod: -10 * up)
            .Turn("legRight", nod: 8 * up);
    }) { Events = [new ClipEvent("pour", 0.4f)] };

    /// <summary>
    /// Turns only chest, head and arms. Turns of the body or the legs would spoil it for one of the
    /// two postures.
    /// </summary>
    private static readonly Clip Sleep = new("sleep", 4.4f, (at, t) =>
    {
        // Nods off where they stand or sit.
        at.Turn("chest", nod: 7 + 2 * Wave(t)).Turn("head", nod: 24 + 3 * Wave(t), tilt: 9).Both("arm", tilt: 2);
        (at.Shut, at.Squash) = (1, 0.015f * Wave(t));
    }) { Loops = true, Fade = 0.8f };

    private static readonly Clip Play = new("play", 2.4f, (at, t) =>
    {
        // Claps and turns on one foot.
        var fun = Hold(t, 0.12f, 0.18f);
        // A full turn of 360 ends facing the same way as it began, so nothing jumps when the clip
        // is over. The left leg is raised during just that span, 0.42 to 0.86.
        at.Turn("body", turn: 360 * Rise(t, 0.42f, 0.86f), tilt: 5 * Wave(t * 4) * fun)
            .Both("arm", nod: -70 * fun, tilt: (6 + 20 * Wave(t * 6)) * fun).Both("forearm", nod: -30 * fun)
            .Turn("legLeft", nod: -28 * Bump(t, 0.42f, 0.86f)).Turn("shinLeft", nod: 70 * Bump(t, 0.42f, 0.86f))
            .Turn("head", tilt: 8 * Wave(t * 4) * fun);
        at.Shift = new Vector3(0, 0.07f * MathF.Abs(Wave(t * 4)) * fun, 0);
    });

    /// <summary>
    /// Has to come after the clips, since static fields are set in the order of the text and a null
    /// clip makes the Repertoire throw. Clips of the two gaits are added by the Repertoire itself;
    /// listing one here again would fail as a duplicate name.
    /// </summary>
    public static readonly Repertoire All = new(
        new Gait(Idle, Walk, Run, 200), new Gait(Float, Swim), null,
        Carry, Sweep, Water, Dig, Repair, Fill, Sit, Waving, Happy, Sad, Cry, Angry, Give, PickUp, ThrowAway, Show, Wonder, LookUp, Photo,
        Eat, Drink, Sleep, Play);

    private static void Stride(Moment at, float t, float reach, float ground, float lift, float swing)
    {
        foreach (var (side, beat) in new[] { ("Left", 0f), ("Right", 0.5f) })
        {
            // The feet are half a round apart, and Step wraps t + 0.5 back into the round.
            var (ahead, up) = Step(t + beat, ground);
            // The arcsine lets the foot, not the angle, move evenly while it is down, to match the
            // even advance in Gone. The extra 4 keeps the knee slightly bent even on the ground.
            at.Turn("leg" + side, nod: -MathF.Asin(ahead * MathF.Sin(reach * MathF.PI / 180)) * 180 / MathF.PI - up * lift * 0.5f)
                .Turn("shin" + side, nod: up * lift + 4);
        }
        // A quarter of a round ahead, this is 1 at t = 0, just when the left foot is furthest
        // forward. The left arm is then back at 24 * swing and the right arm forward, so arms and
        // legs swing crosswise.
        var beatNow = Wave(t + 0.25f);
        at.Turn("armLeft", nod: 24 * swing * beatNow, tilt: -5).Turn("armRight", nod: -24 * swing * beatNow, tilt: 5)
            .Turn("forearmLeft", nod: -14 + 10 * beatNow).Turn("forearmRight", nod: -14 - 10 * beatNow)
            .Turn("body", turn: -4 * beatNow, tilt: 3 * Wave(t + 0.05f), nod: 2)
            .Turn("chest", turn: 10 * beatNow, tilt: -3 * Wave(t + 0.05f))
            .Turn("head", turn: -5 * beatNow, nod: 2 * Wave(2 * t), tilt: 2 * Wave(t));
        // Follows from the same reach and ground as the legs. A longer reach or a shorter time on
        // the ground carries the figure further: 1.59 per round for Walk, about 2.89 for Run.
        at.Gone = new Vector2(0, t * 1.75f * MathF.Sin(reach * MathF.PI / 180) / ground);
    }

    private static void Tread(Moment at, float t, float reach)
    {
        // Tilt and nod are a quarter wave apart, so the arms draw circles instead of flapping. The
        // legs kick against each other at 1.6 times the reach, 19.2 for Float.
        at.Both("arm", tilt: 58 + reach * Wave(2 * t), nod: -20 + reach * Wave(2 * t + 0.25f))
            .Turn("legLeft", nod: reach * 1.6f * Wave(2 * t)).Turn("legRight", nod: -reach * 1.6f * Wave(2 * t)).Both("shin", nod: 18);
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.55f + 0.05f * Wave(t), 0));
    }
}
