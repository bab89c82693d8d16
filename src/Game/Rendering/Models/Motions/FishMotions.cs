/*
 * Builds two repertoires for swimmers from one recipe, Make, whose flag decides whether the body
 * bends sideways or up and down. The clips rest on the local function Beat, directly or through
 * Go, which adds the way travelled. Beat assigns Afloat and Shift, so it has to run before a clip
 * sets its own height. Peep and Leap replace the idle and swimming clips of whales.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using static Halvorn.Fennic.Rendering.Models.Motions.Rhythm;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>What fish and dolphins do. They hang where their object is; the water carries them.</summary>
internal static class FishMotions
{
    public static readonly Repertoire Fish = Make(false);

    /// <summary>Whales beat their flukes up and down.</summary>
    public static readonly Repertoire Whales = Make(true);

    private static Repertoire Make(bool whale)
    {
        var idle = new Clip("idle", 2.6f, whale ? Peep : (at, t) => Beat(at, t, 10)) { Loops = true };
        // Leap runs Go at double speed in a clip twice as long, so a whale covers 8 in 1.9 where a
        // fish covers 4 in 0.95: the same pace.
        var swim = new Clip("swim", whale ? 1.9f : 0.95f, whale ? Leap : (at, t) => Go(at, t, 22, 4)) { Loops = true };
        var dart = new Clip("run", 0.46f, (at, t) => Go(at, t, 30, 4.6f)) { Loops = true };
        var water = new Gait(idle, swim, dart, 130) { RiseSpeed = 0.5f };
        // The same gait fills the first two places, so a fish moves alike in both; the third is
        // null, as there is no flying.
        return new Repertoire(
            water, water, null,
            new Clip("eat", 2.4f, (at, t) =>
            {
                var bite = Bump(t, 0.12f, 0.34f) + Bump(t, 0.42f, 0.64f);
                Beat(at, t * 2, 12);
                at.Turn("body", nod: 30 * Hold(t, 0.2f, 0.25f)).Turn("head", nod: -14 * bite);
                at.Shift = new Vector3(0, -0.3f * bite, 0.3f * bite);
            }),
            new Clip("drink", 2.6f, (at, t) =>
            {
                // Snaps at bubbles.
                var up = Hold(t, 0.2f, 0.2f);
                Beat(at, t * 2, 12);
                at.Turn("body", nod: -22 * up).Turn("head", nod: 7 * Wave(t * 5) * up);
            }),
            new Clip("sleep", 5, (at, t) =>
            {
                Beat(at, t, 4);
                at.Turn("body", tilt: 10 + 3 * Wave(t), nod: 6);
                (at.Shut, at.Shift) = (1, new Vector3(0, -0.3f + 0.08f * Wave(t), 0));
            }) { Loops = true, Fade = 0.9f },
            new Clip("happy", 2, (at, t) =>
            {
                // A leap, or a loop where there is room.
                Beat(at, t * 5, 24 * Hold(t, 0.1f, 0.15f));
                // One whole loop, so the body ends as it began.
                at.Turn("body", nod: -360 * Rise(t, 0.15f, 0.85f));
                at.Shift = new Vector3(0, 1.5f * Bump(t, 0.12f, 0.88f), 0);
                at.Shut = Hold(t, 0.25f, 0.3f);
            }),
            new Clip("sad", 3.4f, (at, t) =>
            {
                var low = Hold(t, 0.25f, 0.2f);
                // The beat weakens from 10 to 4 as the mood sinks.
                Beat(at, t, 10 - 6 * low);
                at.Turn("body", nod: 24 * low, tilt: 8 * Wave(t) * low);
                (at.Shut, at.Shift) = (0.5f * low, new Vector3(0, -0.45f * low, 0));
            }),
            new Clip("play", 2.6f, (at, t) =>
            {
                // A corkscrew.
                Beat(at, t * 5, 22 * Hold(t, 0.1f, 0.15f));
                at.Turn("body", tilt: 720 * Rise(t, 0.12f, 0.88f));
                // SinCos gives the sine first. Two rounds of the circle go with the two rolls of
                // 720 degrees, so change both together. The circle starts at zero and is 0.8 high
                // at a quarter of the way.
                var (y, x) = MathF.SinCos(2 * MathF.Tau * Rise(t, 0.12f, 0.88f));
                at.Shift = new Vector3(0.4f * y, 0.4f - 0.4f * x, 0) * Hold(t, 0.2f, 0.2f);
            }));

        // Under the water nobody would know a dolphin: it rests with its head out, and gets along in arcs.
        void Peep(Moment at, float t)
        {
            Beat(at, t, 10);
            at.Turn("body", nod: -26 + 3 * Wave(t)).Turn("head", nod: 12).Turn("tail", nod: 30).Turn("tailTip", nod: 20);
            // Added, not assigned, so the gentle bobbing from Beat stays.
            at.Shift += new Vector3(0, 0.3f, 0);
        }

        void Leap(Moment at, float t)
        {
            Go(at, t * 2, 14, 4);
            var (high, rising) = (Bump(t, 0.1f, 0.9f), Wave(t));
            at.Turn("body", nod: -34 * rising).Turn("head", nod: 10 * high).Turn("tail", nod: -22 * high);
            // Replaces the bobbing from Beat with the arc of the leap.
            at.Shift = new Vector3(0, 2.1f * high, 0);
        }

        void Go(Moment at, float t, float bend, float stride)
        {
            Beat(at, t, bend);
            at.Gone = new Vector2(0, stride * t);
        }

        void Beat(Moment at, float t, float bend)
        {
            at.Afloat = 1;
            at.Shift = new Vector3(0, 0.05f * Wave(t), 0);
            // Fins keep a swing of 14 even when bend is 0; a bend of 30 makes it 29.
            var fins = 14 + bend * 0.5f;
            at.Both("fin", tilt: fins * Wave(t + 0.2f), turn: 8 * Wave(t));
            // The offsets fall from 0.3 at the head to -0.3 at the tail tip, so the bend travels
            // backwards, and it is widest at the tip with 1.3 times bend.
            if (whale) at.Turn("head", nod: bend * 0.25f * Wave(t + 0.3f)).Turn("body", nod: bend * 0.3f * Wave(t + 0.1f))
                .Turn("tail", nod: bend * Wave(t - 0.1f)).Turn("tailTip", nod: bend * 1.3f * Wave(t - 0.3f));
            else at.Turn("head", turn: bend * 0.3f * Wave(t + 0.3f)).Turn("body", turn: bend * 0.35f * Wave(t + 0.1f))
                .Turn("tail", turn: bend * Wave(t - 0.1f)).Turn("tailTip", turn: bend * 1.3f * Wave(t - 0.3f));
        }
    }
}
