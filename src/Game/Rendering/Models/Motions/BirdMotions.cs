/*
 * Defines the clips that birds move by and puts together the set that suits a kind of bird. A clip
 * is a name, a length and a function that poses a Moment at t, the share of the clip that has
 * passed. Of picks among them by three flags and keeps the finished Repertoire for later callers.
 * Several clips share a name, such as the two called "eat", and Of takes one of them. Stilt, Flap
 * and Drift assign Gone, or Afloat and Shift, outright, so a clip calls them first and adds its
 * own pose after.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Halvorn.Engine.Animation;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What birds do.</summary>
internal static class BirdMotions
{
    /// <summary>
    /// The four rises in look have the signs + - - +, so they cancel by the end and the head is
    /// back where the loop starts.
    /// </summary>
    private static readonly Clip Idle = new("idle", 4, (at, t) =>
    {
        // A bird looks about in jerks.
        var look = Rise(t, 0.1f, 0.14f) - Rise(t, 0.4f, 0.44f) - Rise(t, 0.62f, 0.66f) + Rise(t, 0.88f, 0.92f);
        at.Turn("head", turn: 24 * look, tilt: 7 * look).Turn("neck", nod: 2 * Wave(t))
            .Turn("tail", turn: 12 * Bump(t, 0.5f, 0.56f) - 12 * Bump(t, 0.55f, 0.61f)).Both("wing", tilt: 2 * Wave(t));
    }) { Loops = true };

    private static readonly Clip Walk = new("walk", 0.8f, (at, t) =>
    {
        Stilt(at, t, 27, 0.58f, 46);
        // The head waits for the body and then jumps ahead.
        var bob = Wave(2 * t);
        // Neck, nape and head nod by 6, -4 and -2 times bob, which adds up to zero: the head
        // slides back and forth without tipping.
        at.Turn("body", tilt: 3 * Wave(t), turn: 3 * Wave(t + 0.25f)).Turn("neck", nod: 6 * bob).Turn("nape", nod: -4 * bob)
            .Turn("head", nod: -2 * bob).Turn("tail", turn: 8 * Wave(t));
    }) { Loops = true };

    private static readonly Clip Run = new("run", 0.46f, (at, t) =>
    {
        Stilt(at, t, 42, 0.4f, 70);
        at.Shift = new Vector3(0, 0.07f * MathF.Abs(Wave(t + 0.1f)), 0);
        // The fixed nods of body, neck, nape and head are 9 + 10 - 8 - 9 = 2 degrees, so the bird
        // leans into the run while its head stays nearly level.
        at.Turn("body", nod: 9, tilt: 3 * Wave(t)).Turn("neck", nod: 10 + 4 * Wave(2 * t)).Turn("nape", nod: -8).Turn("head", nod: -9);
        Spread(at, 0.35f, 10 * Wave(2 * t));
    }) { Loops = true };

    /// <summary>Penguins have no knees to speak of: they rock from one foot to the other.</summary>
    private static readonly Clip Waddle = new("walk", 0.78f, (at, t) =>
    {
        Stilt(at, t, 20, 0.55f, 16);
        // The head tilts and turns against the body, 7 against 11 and 4 against 7, so it sways
        // less than the body does.
        at.Turn("body", tilt: 11 * Wave(t + 0.02f), turn: 7 * Wave(t + 0.25f)).Turn("head", tilt: -7 * Wave(t), turn: -4 * Wave(t + 0.25f))
            .Both("wing", tilt: 16 + 6 * Wave(2 * t)).Turn("tail", turn: 12 * Wave(t));
    }) { Loops = true };

    /// <summary>
    /// Flap leaves Gone alone, so the bird beats its wings on the spot; Fly sets Gone itself.
    /// </summary>
    private static readonly Clip Hover = new("hover", 0.5f, (at, t) => Flap(at, t, 46, 24)) { Loops = true, Fade = 0.4f };

    private static readonly Clip Fly = new("fly", 0.62f, (at, t) =>
    {
        Flap(at, t, 38, 74);
        at.Gone = new Vector2(0, 2.4f * t);
    }) { Loops = true, Fade = 0.4f };

    private static readonly Clip Float = new("float", 3, (at, t) => Drift(at, t)) { Loops = true };

    private static readonly Clip Swim = new("swim", 1, (at, t) =>
    {
        Drift(at, t);
        // The legs get opposite signs, so one pushes back while the other comes forward.
        at.Turn("legLeft", nod: 34 * Wave(t)).Turn("legRight", nod: -34 * Wave(t)).Turn("neck", nod: 4 * Wave(2 * t))
            .Turn("tail", turn: 14 * Wave(t));
        at.Gone = new Vector2(0, 1.1f * t);
    }) { Loops = true };

    /// <summary>A penguin in the water lies flat and beats its flippers.</summary>
    private static readonly Clip Dive = new("swim", 0.9f, (at, t) =>
    {
        // The body lies at 78 degrees, and neck and head take back 34 and 38 of them, which leaves
        // the beak pointing ahead at about 6.
        at.Turn("body", nod: 78 + 3 * Wave(t), tilt: 4 * Wave(t * 0.5f)).Turn("neck", nod: -34).Turn("head", nod: -38)
            .Both("wing", tilt: 52 + 32 * Wave(t), turn: 12 * Wave(t + 0.25f))
            .Both("leg", nod: 70).Turn("tail", nod: 12 * Wave(t - 0.2f));
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.25f + 0.05f * Wave(t + 0.4f), 0));
        at.Gone = new Vector2(0, 3 * t);
    }) { Loops = true, Fade = 0.4f };

    /// <summary>It rests on its belly, with its head up.</summary>
    private static readonly Clip Tread = new("float", 3, (at, t) =>
    {
        at.Turn("body", nod: 66 + 2 * Wave(t), tilt: 4 * Wave(t + 0.3f)).Turn("neck", nod: -34).Turn("head", nod: -30)
            .Both("wing", tilt: 48 + 10 * Wave(2 * t)).Both("leg", nod: 60);
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.05f + 0.04f * Wave(t), 0));
    }) { Loops = true, Fade = 0.4f };

    private static readonly Clip Eat = new("eat", 2.8f, (at, t) =>
    {
        var down = Hold(t, 0.16f, 0.2f);
        var peck = Bump(t, 0.2f, 0.34f) + Bump(t, 0.36f, 0.5f) + Bump(t, 0.54f, 0.7f);
        // Between pecks the beak hovers at 0.72 of the way and a full peck takes it to 1. The cap
        // keeps Reach from passing down.
        at.Reach = down * (0.72f + 0.28f * Math.Min(peck, 1));
        at.Turn("body", nod: 20 * down).Turn("tail", nod: 8 * down + 10 * peck).Both("leg", nod: -20 * down).Both("wing", tilt: 4 * peck);
    });

    /// <summary>Penguins throw the head back and let the fish slide down.</summary>
    private static readonly Clip Gulp = new("eat", 2.6f, (at, t) =>
    {
        // The clamp stretches the part of the clip from 0.2 to 0.9 over the whole of Hold: t =
        // 0.55 gives 0.5. The gulp thus begins while the snap, which lasts until 0.3, is still
        // fading.
        var (snap, gulp) = (Bump(t, 0.04f, 0.3f), Hold(Math.Clamp((t - 0.2f) / 0.7f, 0, 1), 0.25f, 0.3f));
        at.Turn("body", nod: 14 * snap - 5 * gulp).Turn("neck", nod: 14 * snap - 12 * gulp)
            .Turn("head", nod: 10 * snap - 40 * gulp + 6 * Wave(t * 8) * gulp).Both("wing", tilt: (26 + 14 * Wave(t * 7)) * gulp)
            .Turn("tail", turn: 24 * Wave(t * 5) * gulp);
        at.Squash = 0.05f * snap - 0.04f * gulp;
    });

    private static readonly Clip Drink = new("drink", 3, (at, t) =>
    {
        // Birds scoop, then lift their heads to swallow.
        var down = Rise(t, 0, 0.16f) - Rise(t, 0.4f, 0.56f);
        at.Reach = down;
        // The swallow has its own time from 0.45 to 0.95, so t = 0.7 gives 0.5. It starts before
        // the beak is fully up at 0.56, which joins the two movements.
        var up = Hold(Math.Clamp((t - 0.45f) / 0.5f, 0, 1), 0.35f, 0.35f);
        at.Turn("neck", nod: -12 * up).Turn("head", nod: -32 * up + 4 * Wave(t * 14) * up).Turn("body", nod: 9 * down - 4 * up)
            .Both("leg", nod: -9 * down).Turn("tail", nod: 10 * down);
    });

    /// <summary>Long legs are rested one after the other, the beak on the breast.</summary>
    private static readonly Clip SleepStanding = new("sleep", 4.2f, (at, t) =>
    {
        // The body tilts by -3 + Wave(t) and the right leg by exactly the opposite, so the leg it
        // stands on stays upright while the body sways. The left leg is folded up by its shin.
        at.Turn("neck", nod: -12).Turn("nape", nod: 36, turn: 10).Turn("head", nod: 72 + 2 * Wave(t), turn: 12).Turn("legLeft", nod: -62)
            .Turn("shinLeft", nod: 132)
            .Turn("body", tilt: -3 + Wave(t)).Turn("legRight", tilt: 3 - Wave(t)).Both("wing", tilt: 3 + Wave(t));
        (at.Shut, at.Squash) = (1, 0.02f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    /// <summary>Short legs disappear in the feathers, and so does the neck.</summary>
    private static readonly Clip SleepSitting = new("sleep", 4.2f, (at, t) =>
    {
        at.Turn("neck", nod: 8).Turn("head", nod: 13 + 2 * Wave(t), turn: 26, tilt: 8).Both("leg", nod: -74).Both("shin", nod: 90)
            .Both("wing", tilt: 4 + 2 * Wave(t));
        (at.Shut, at.Squash) = (1, 0.05f + 0.03f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    private static readonly Clip Happy = new("happy", 1.9f, (at, t) =>
    {
        var joy = Hold(t, 0.14f, 0.2f);
        // Two hops, from 0.18 to 0.42 and from 0.5 to 0.74. Shift and Squash are added to, because
        // a plain assignment in the second pass would wipe out the first hop.
        foreach (var from in new[] { 0.18f, 0.5f })
        {
            at.Shift += new Vector3(0, 0.42f * Throw(t, from, from + 0.24f), 0);
            at.Squash += Bounce(t, from);
            at.Both("leg", nod: 22 * Throw(t, from, from + 0.24f)).Both("shin", nod: 20 * Throw(t, from, from + 0.24f));
        }
        at.Turn("neck", nod: -7 * joy).Turn("head", tilt: 14 * Wave(t * 2) * joy).Turn("tail", turn: 26 * Wave(t * 5) * joy);
        Spread(at, joy, 32 * Wave(t * 6));
        at.Shut = Hold(t, 0.25f, 0.3f);
    });

    private static readonly Clip Sad = new("sad", 3.4f, (at, t) =>
    {
        var low = Hold(t, 0.25f, 0.2f);
        at.Turn("neck", nod: 26 * low).Turn("nape", nod: 14 * low).Turn("head", nod: 22 * low, turn: 10 * Wave(t * 2.5f) * low)
            .Turn("body", nod: 5 * low).Turn("tail", nod: -16 * low).Both("wing", tilt: 9 * low, nod: 7 * low)
            .Both("leg", nod: -7 * low).Both("shin", nod: 8 * low);
        (at.Squash, at.Shut) = (0.06f * low - 0.05f * Bump(t, 0.35f, 0.75f), 0.45f * low);
    });

    private static readonly Clip Play = new("play", 2.8f, (at, t) =>
    {
        // A dance: bows to both sides, then a turn with spread wings.
        var dance = Hold(t, 0.1f, 0.15f);
        // The turn is a full 360 degrees, so the bird ends facing as it began. Further on,
        // Math.Max lets one leg have the positive half of the wave and the other the negative
        // half, so one foot stays down while the other is lifted.
        at.Turn("body", tilt: 15 * Wave(t * 3) * dance, nod: 8 * MathF.Abs(Wave(t * 3)) * dance, turn: 360 * Rise(t, 0.58f, 0.92f))
            .Turn("neck", nod: 14 * Wave(t * 6) * dance).Turn("head", nod: -16 * Wave(t * 6) * dance, tilt: -12 * Wave(t * 3) * dance)
            .Turn("legLeft", nod: -30 * Math.Max(0, Wave(t * 3)) * dance).Turn("shinLeft", nod: 50 * Math.Max(0, Wave(t * 3)) * dance)
            .Turn("legRight", nod: -30 * Math.Max(0, -Wave(t * 3)) * dance).Turn("shinRight", nod: 50 * Math.Max(0, -Wave(t * 3)) * dance)
            .Turn("tail", turn: 20 * Wave(t * 6) * dance);
        Spread(at, Hold(t, 0.5f, 0.2f), 16 * Wave(t * 5));
    });

    private static readonly Clip Hurry = new("run", 0.5f, (at, t) =>
    {
        Stilt(at, t, 26, 0.5f, 20);
        at.Turn("body", tilt: 13 * Wave(t + 0.02f), nod: 8).Turn("head", tilt: -8 * Wave(t), nod: -6)
            .Both("wing", tilt: 40 + 8 * Wave(2 * t));
    }) { Loops = true };

    /// <summary>
    /// Birds with the same flags share one Repertoire, so the clips must keep no state of their
    /// own: a pose may depend on at and t alone. Two threads may both build a missing entry, but
    /// GetOrAdd gives both the one that was stored.
    /// </summary>
    private static readonly ConcurrentDictionary<(bool Flies, bool Dives, bool Stilts), Repertoire> Known = [];

    /// <param name="dives">It waddles on land and flies in the water.</param>
    /// <param name="stilts">It has long legs.</param>
    public static Repertoire Of(bool flies, bool dives, bool stilts) => Known.GetOrAdd((flies, dives, stilts), static kind =>
    {
        // Dives outranks flies: a diving bird gets no gait for the air, whatever flies says.
        // Stilts decides nothing but how it sleeps. Flags of true, false, true give Eat,
        // SleepStanding, Walk, Float and Hover among others.
        Clip[] clips = [kind.Dives ? Gulp : Eat, Drink, kind.Stilts ? SleepStanding : SleepSitting, Happy, Sad, Play];
        return kind.Dives
            ? new Repertoire(new Gait(Idle, Waddle, Hurry), new Gait(Tread, Dive, null, 150) { RiseSpeed = 0.7f }, null, clips)
            : new Repertoire(new Gait(Idle, Walk, Run), new Gait(Float, Swim),
                kind.Flies ? new Gait(Hover, Fly, null, 90) { RiseSpeed = 0.8f } : null, clips);
    });

    /// <summary>Opens the wings from the sides of the body, and lifts them by degrees.</summary>
    private static void Spread(Moment at, float share, float lift) => at.Both("wing", nod: lift * share, turn: -90 * share,
        tilt: 84 * share);

    /// <summary>
    /// beat is how far the wings swing around a lift of 6 degrees, and lean is how far the bird
    /// tips forward. Body, neck, nape and head take 0.25, 0.3, 0.2 and -0.65 of lean, which leaves
    /// a tenth: with 74 in Fly the head ends at 7.4 degrees.
    /// </summary>
    private static void Flap(Moment at, float t, float beat, float lean)
    {
        Spread(at, 1, 6 + beat * Wave(t));
        at.Both("wingTip", tilt: 20 * Wave(t - 0.2f)).Turn("body", nod: lean * 0.25f).Turn("neck", nod: lean * 0.3f)
            .Turn("nape", nod: lean * 0.2f).Turn("head", nod: -lean * 0.65f).Both("leg", nod: 30 + lean * 0.55f).Both("shin", nod: 16)
            .Turn("tail", nod: 8 * Wave(t + 0.3f));
        (at.Afloat, at.Shift) = (1, new Vector3(0, 1.5f - 0.13f * Wave(t + 0.1f), 0));
    }

    /// <summary>
    /// Puts the bird on the water, a little below its usual height. It replaces Shift, so a change
    /// of height made before this call is lost.
    /// </summary>
    private static void Drift(Moment at, float t)
    {
        at.Turn("body", tilt: 2 * Wave(t + 0.2f)).Both("leg", nod: 14);
        (at.Afloat, at.Shift) = (1, new Vector3(0, -0.98f + 0.02f * Wave(t), 0));
    }

    /// <summary>
    /// reach is the swing of a leg in degrees, ground the share of a cycle that a foot stands, lift
    /// the bend of the shin. ground divides below, so it must be above zero.
    /// </summary>
    private static void Stilt(Moment at, float t, float reach, float ground, float lift)
    {
        // The right leg is half a cycle from the left. The arcsine makes the foot's distance, not
        // the leg's angle, follow ahead: with reach 27, half of the way is 13.1 degrees and not
        // 13.5. A foot on the ground would otherwise slide.
        foreach (var (side, beat) in new[] { ("Left", 0f), ("Right", 0.5f) })
        {
            var (ahead, up) = Step(t + beat, ground);
            at.Turn("leg" + side, nod: -MathF.Asin(ahead * MathF.Sin(reach * MathF.PI / 180)) * 180 / MathF.PI - up * lift * 0.6f)
                .Turn("shin" + side, nod: up * lift);
        }
        // While a foot stands, the body covers 1.9 times the sine of reach; dividing by ground
        // extends that to a whole cycle. Walk gets 1.9 * 0.454 / 0.58, about 1.49, and Run about
        // 3.18. Changing reach or ground therefore changes the speed too.
        at.Gone = new Vector2(0, t * 1.9f * MathF.Sin(reach * MathF.PI / 180) / ground);
    }
}
