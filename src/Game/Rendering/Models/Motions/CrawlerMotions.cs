/*
 * Poses low, four-legged animals and offers their clips as one shared Repertoire, All. The clips
 * give t, the share of the clip that has passed, to Crawl on land and to Paddle in the water, and
 * both of these pass the tail on to Tail. Crawl assigns Gone and Paddle assigns Afloat and Shift,
 * so a clip that wants other values sets them after the call. Tail returns the Moment it was
 * given, which lets a clip go on chaining turns.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What turtles and crocodiles do: all of it slowly, except for a snap now and then.</summary>
internal static class CrawlerMotions
{
    /// <summary>
    /// Feet move in diagonal pairs, half a cycle apart. A greater beat is further on in the step,
    /// so the back foot of a pair leads the front one by 0.04. The names are joined to "leg" to
    /// find the joint, and their ending tells the side.
    /// </summary>
    private static readonly (string Name, float Beat)[] Feet = [("FrontLeft", 0), ("BackRight", 0.04f), ("FrontRight", 0.5f),
        ("BackLeft", 0.54f)];

    private static readonly Clip Idle = new("idle", 5, (at, t) =>
        Tail(at, t, 6).Turn("neck", nod: 3 * Wave(t), turn: 5 * Wave(t + 0.3f))
            .Turn("head", nod: -2 * Wave(t), tilt: 3 * Wave(t + 0.1f))) { Loops = true };

    private static readonly Clip Walk = new("walk", 1.5f, (at, t) => Crawl(at, t, 30, 0.62f)) { Loops = true };
    private static readonly Clip Run = new("run", 0.7f, (at, t) => Crawl(at, t, 40, 0.5f)) { Loops = true };

    private static readonly Clip Float = new("float", 4, (at, t) => Paddle(at, t, 14)) { Loops = true };

    private static readonly Clip Swim = new("swim", 1.7f, (at, t) =>
    {
        Paddle(at, t, 40);
        // The wave makes the animal surge with its strokes. It is back at its first value when the
        // loop closes, so a cycle still covers 5.
        at.Gone = new Vector2(0, 5 * t + 0.6f * Wave(t) / MathF.Tau);
    }) { Loops = true };

    private static readonly Clip Eat = new("eat", 3.2f, (at, t) =>
    {
        var down = Hold(t, 0.2f, 0.2f);
        var bite = Bump(t, 0.2f, 0.32f) + Bump(t, 0.4f, 0.52f) + Bump(t, 0.6f, 0.72f);
        // The three bites don't overlap, so Reach goes from 0.7 of down between them to the whole
        // of it in a bite.
        at.Reach = down * (0.7f + 0.3f * bite);
        Tail(at, t, 8 * down).Turn("head", nod: -12 * bite, tilt: 5 * Wave(t * 3) * down).Turn("jaw", nod: 26 * bite)
            .Turn("body", nod: 3 * down);
    });

    private static readonly Clip Drink = new("drink", 3.4f, (at, t) =>
    {
        var down = Hold(t, 0.22f, 0.22f);
        // 0.97 and 0.03 add up to 1, so the lapping ripples just short of the full reach.
        at.Reach = down * (0.97f + 0.03f * Wave(t * 8));
        Tail(at, t, 5).Turn("jaw", nod: 8 * down + 4 * Wave(t * 8) * down).Turn("body", nod: 3 * down);
    });

    private static readonly Clip Sleep = new("sleep", 5, (at, t) =>
    {
        // Legs are splayed to the sides, and the three parts of the tail bend the same way, 20 +
        // 18 + 16 = 54 degrees in all.
        at.Both("legFront", nod: -24, tilt: 26).Both("legBack", nod: 24, tilt: 26).Turn("neck", nod: 12).Turn("head", nod: -8)
            .Turn("tail", turn: 20, nod: -5).Turn("tailMiddle", turn: 18).Turn("tailTip", turn: 16);
        (at.Shut, at.Squash) = (1, 0.025f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    private static readonly Clip Happy = new("happy", 2.2f, (at, t) =>
    {
        var joy = Hold(t, 0.15f, 0.2f);
        // The wag runs four times as fast as the clip. Its swing is scaled by joy, so it grows and
        // dies away with the mood.
        Tail(at, t * 4, 22 * joy).Turn("body", tilt: 7 * Wave(t * 3) * joy, nod: -5 * joy).Turn("neck", nod: -26 * joy)
            .Turn("head", nod: 12 * joy, tilt: 12 * Wave(t * 3) * joy).Turn("jaw", nod: 20 * joy)
            .Turn("legFrontLeft", nod: -26 * Math.Max(0, Wave(t * 3)) * joy)
            .Turn("legFrontRight", nod: -26 * Math.Max(0, -Wave(t * 3)) * joy);
        at.Shift = new Vector3(0, 0.25f * MathF.Abs(Wave(t * 3)) * joy, 0);
        at.Shut = Hold(t, 0.25f, 0.3f);
    });

    private static readonly Clip Sad = new("sad", 3.8f, (at, t) =>
    {
        var low = Hold(t, 0.25f, 0.2f);
        at.Turn("neck", nod: 20 * low).Turn("head", nod: 8 * low, turn: 9 * Wave(t * 2) * low).Turn("tail", nod: -8 * low)
            .Both("legFront", tilt: 9 * low).Both("legBack", tilt: 9 * low);
        (at.Squash, at.Shut) = (0.04f * low - 0.05f * Bump(t, 0.35f, 0.75f), 0.5f * low);
    });

    private static readonly Clip Play = new("play", 3, (at, t) =>
    {
        // Round and round after the own tail, and a snap at the end.
        var chase = Hold(t, 0.1f, 0.3f);
        var snap = Bump(t, 0.78f, 0.94f);
        // Four rounds of steps in one clip; the remainder brings t back into one cycle, so 0.3
        // becomes 1.2 and then 0.2.
        Crawl(at, t * 4 % 1, 34, 0.5f);
        // Crawl has just set a distance, but this chase stays on the spot. The line must come
        // after that call.
        at.Gone = default;
        // The full turn is over at 0.75, before the snap begins at 0.78. Neck and tail bend to
        // opposite sides, which brings the head round towards the tail.
        at.Turn("body", turn: 360 * Rise(t, 0.05f, 0.75f)).Turn("neck", turn: 30 * chase, nod: -18 * snap).Turn("tail", turn: -26 * chase)
            .Turn("tailMiddle", turn: -20 * chase).Turn("jaw", nod: 34 * snap);
        at.Shift = new Vector3(0, 0.3f * snap, 0);
    });

    /// <summary>
    /// Must stay below the clips: static fields are set in the order they are written, and a clip
    /// declared further down would still be null here.
    /// </summary>
    public static readonly Repertoire All = new(
        new Gait(Idle, Walk, Run, 70), new Gait(Float, Swim, null, 90) { RiseSpeed = 0.4f }, null, Eat, Drink, Sleep, Happy, Sad, Play);

    /// <summary>
    /// Middle and tip repeat the swing of the root 0.14 and 0.28 of a cycle later, so the wave runs
    /// down the tail.
    /// </summary>
    private static Moment Tail(Moment at, float t, float swing) =>
        at.Turn("tail", turn: swing * Wave(t)).Turn("tailMiddle", turn: swing * Wave(t - 0.14f))
            .Turn("tailTip", turn: swing * Wave(t - 0.28f));

    private static void Crawl(Moment at, float t, float reach, float ground)
    {
        // Legs that stand sideways row: they turn instead of nodding.
        foreach (var (foot, beat) in Feet)
        {
            var (ahead, up) = Step(t + beat, ground);
            var side = foot.EndsWith("Right") ? 1 : -1;
            // side mirrors the stroke: with reach 30 and ahead 1 a right leg turns by -30 and a
            // left one by 30, both the same way along the body.
            at.Turn("leg" + foot, turn: -side * reach * ahead, tilt: side * 24 * up);
        }
        Tail(at, t, 10).Turn("body", turn: 5 * Wave(t + 0.1f), tilt: 3 * Wave(t))
            .Turn("neck", turn: -6 * Wave(t + 0.1f), nod: 3 * Wave(2 * t)).Turn("head", turn: -2 * Wave(t));
        // As long as a foot stands, the body moves 2.2 times the sine of reach. Walk covers 2.2 *
        // 0.5 / 0.62, about 1.77, in a cycle.
        at.Gone = new Vector2(0, t * 2.2f * MathF.Sin(reach * MathF.PI / 180) / ground);
    }

    private static void Paddle(Moment at, float t, float reach)
    {
        // reach scales the strokes: the front legs tilt by 12.6 degrees either way when floating
        // with 14, and by 36 when swimming with 40.
        at.Both("legFront", tilt: -10 + reach * 0.9f * Wave(t), turn: -reach * 0.5f * Wave(t + 0.22f))
            .Both("legBack", tilt: 6 * Wave(t + 0.5f), turn: reach * 0.4f * Wave(t + 0.1f));
        Tail(at, t, 5 + reach * 0.4f).Turn("body", nod: -4 - 4 * Wave(t + 0.1f)).Turn("neck", nod: -8 + 4 * Wave(t));
        (at.Afloat, at.Shift) = (1, new Vector3(0, -1.5f + 0.15f * Wave(t + 0.25f), 0));
    }
}
