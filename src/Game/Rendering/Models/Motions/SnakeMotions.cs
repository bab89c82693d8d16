/*
 * Builds the clips a snake can play and hands them out together in All. Most poses on land start
 * from a resting shape, Wind or Coil, and then Raise lifts the front out of it; weights made from
 * the progress t blend between rest and action. Walk, Run and Swim use Slither instead, which
 * bends the whole spine in a travelling wave. The helpers only write to the Moment they are given,
 * and the bones they name must exist in the snake's model.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Models.Creatures;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What snakes do: lie in bends, sleep in a coil, and flow.</summary>
internal static class SnakeMotions
{
    private static readonly Clip Idle = new("idle", 5, (at, t) =>
    {
        Wind(at, 1);
        Raise(at, 34 + 4 * Wave(t), 9 * Wave(t + 0.2f));
    }) { Loops = true, Fade = 0.7f };

    private static readonly Clip Walk = new("walk", 1.6f, (at, t) => Slither(at, t, 34, 9)) { Loops = true, Fade = 0.5f };
    /// <summary>
    /// Bends a little less than Walk but goes 10 instead of 9 in half the length, so it is more
    /// than twice as fast.
    /// </summary>
    private static readonly Clip Run = new("run", 0.8f, (at, t) => Slither(at, t, 30, 10)) { Loops = true, Fade = 0.5f };

    private static readonly Clip Swim = new("swim", 1.2f, (at, t) =>
    {
        Slither(at, t, 32, 12);
        (at.Afloat, at.Shift) = (1, new Vector3(0, -0.9f + 0.2f * Wave(t), 0));
    }) { Loops = true, Fade = 0.5f };

    private static readonly Clip Eat = new("eat", 3.2f, (at, t) =>
    {
        // Aims, strikes, and swallows.
        Wind(at, 1);
        // Out within 0.06 of the clip and back within 0.16: the strike is sudden, the return is
        // not.
        var strike = Rise(t, 0.24f, 0.3f) - Rise(t, 0.5f, 0.66f);
        // First rises above the resting 34 to aim, then drops. With strike at 1 and the bump over,
        // 34 - 36 = -2 brings the head down to its food.
        Raise(at, 34 + 22 * Bump(t, 0.02f, 0.3f) - 36 * strike, 0);
        at.Turn("spine3", turn: -26 * strike).Turn("spine4", turn: -18 * strike)
            .Turn("head", nod: 14 * strike - 22 * Bump(t, 0.62f, 0.95f));
        at.Squash = 0.03f * Wave(t * 3) * Bump(t, 0.6f, 1);
    });

    private static readonly Clip Drink = new("drink", 3, (at, t) =>
    {
        Wind(at, 1);
        var down = Hold(t, 0.2f, 0.2f);
        // With down at 1 the resting lift is gone and only the lapping of 2 degrees up and down
        // remains.
        Raise(at, 34 * (1 - down) + 2 * Wave(t * 9) * down, 0);
    });

    private static readonly Clip Sleep = new("sleep", 5, (at, t) =>
    {
        Coil(at, 1.12f);
        Raise(at, 7, 0);
        (at.Shut, at.Squash) = (1, 0.04f * Wave(t));
    }) { Loops = true, Fade = 0.9f };

    private static readonly Clip Happy = new("happy", 2.2f, (at, t) =>
    {
        // Dances as if to a flute.
        var joy = Hold(t, 0.15f, 0.2f);
        Wind(at, 1);
        Raise(at, 34 + 26 * joy, 26 * Wave(t * 3) * joy);
        at.Turn("head", tilt: 12 * Wave(t * 3 + 0.2f) * joy);
        at.Shut = Hold(t, 0.25f, 0.3f);
    });

    private static readonly Clip Sad = new("sad", 3.6f, (at, t) =>
    {
        Wind(at, 1);
        var low = Hold(t, 0.25f, 0.2f);
        Raise(at, 34 - 24 * low, 8 * Wave(t * 2) * low);
        at.Turn("head", nod: 14 * low, tilt: 8 * low);
        (at.Squash, at.Shut) = (0.05f * low - 0.06f * Bump(t, 0.35f, 0.75f), 0.5f * low);
    });

    private static readonly Clip Play = new("play", 3, (at, t) =>
    {
        // Unwinds, shakes the tip of its tail, and winds itself up again.
        var free = Hold(t, 0.3f, 0.3f);
        // Keeps a quarter of the bends even when fully unwound, so the snake does not lie there
        // like a stick.
        Wind(at, 1 - 0.75f * free);
        Raise(at, 34 + 10 * free, 22 * Wave(t * 2) * free);
        // Starts at 3, so the part next to the body stays calm and only the end shakes.
        for (var i = 3; i <= Snake.Behind; i++) at.Turn("spineBack" + i, turn: 16 * Wave(t * 9 - i * 0.2f) * free);
    });

    /// <summary>
    /// Swim serves for resting in the water too, so a snake keeps winding there even when it stays
    /// in place. Must stay below the clips, as static fields are set in the order of the text.
    /// </summary>
    public static readonly Repertoire All = new(
        new Gait(Idle, Walk, Run, 100), new Gait(Swim, Swim, null, 100) { RiseSpeed = 0.3f }, null, Eat, Drink, Sleep, Happy, Sad, Play);

    /// <summary>Open bends: from afar, a coil is only a lump.</summary>
    private static void Wind(Moment at, float share) => at
        .Turn("body", turn: 70 * share).Turn("spine1", turn: -5 * share).Turn("spine2", turn: -55 * share)
        .Turn("spine3", turn: -55 * share).Turn("spine4", turn: 30 * share, nod: -15 * share)
        .Turn("spineBack1", turn: 15 * share).Turn("spineBack2", turn: -75 * share).Turn("spineBack3", turn: -75 * share)
        .Turn("spineBack4", turn: 20 * share).Turn("spineBack5", turn: 70 * share);

    /// <summary>The tail lies in a ring, the front in a smaller one on top of it.</summary>
    private static void Coil(Moment at, float share)
    {
        // The bend grows towards the tip, 54 degrees for the first part and 58 for the second,
        // which draws the ring in to a spiral.
        for (var i = 1; i <= Snake.Behind; i++) at.Turn("spineBack" + i, turn: (50 + 4 * i) * share);
        at.Turn("body", turn: 205 * share).Turn("spine1", turn: -62 * share, nod: -17 * share).Turn("spine2", turn: -62 * share)
            .Turn("spine3", turn: -55 * share)
            .Turn("spine4", turn: -26 * share, nod: -15 * share, tilt: 8 * share);
    }

    /// <summary>
    /// The head takes back nearly what spine4 and neck lift. For a lift of 34 they nod by -20.4 and
    /// -17, the head by 35.7, so it stays about level while it goes up.
    /// </summary>
    private static void Raise(Moment at, float lift, float sway) =>
        at.Turn("spine4", nod: -lift * 0.6f, turn: sway * 0.5f).Turn("neck", nod: -lift * 0.5f, turn: sway * 0.5f)
            .Turn("head", nod: lift * 1.05f, turn: -sway * 0.6f);

    /// <summary>Each part follows the way of the one before it.</summary>
    private static void Slither(Moment at, float t, float bend, float stride)
    {
        // A step of 0.16 in phase per part sends the wave from the head to the tail: what a part
        // does now, the next one behind does 0.16 of a cycle later.
        for (var i = 1; i <= Snake.Ahead; i++) at.Turn("spine" + i, turn: bend * Wave(t + i * 0.16f));
        for (var i = 1; i <= Snake.Behind; i++) at.Turn("spineBack" + i, turn: -bend * Wave(t - (i - 1) * 0.16f));
        // The neck's 0.8 is 5 * 0.16 and carries on the row after spine4. Its nod of -14 and the
        // head's of 14 cancel out, so the head is held up but level.
        at.Turn("body", turn: -bend * 0.9f * Wave(t + 0.02f + 0.25f)).Turn("neck", turn: bend * 0.5f * Wave(t + 0.8f), nod: -14)
            .Turn("head", turn: -bend * 0.4f * Wave(t + 0.9f), nod: 14);
        at.Gone = new Vector2(0, stride * t);
    }
}
