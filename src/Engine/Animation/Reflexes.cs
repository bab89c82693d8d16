using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>What a living thing does without meaning to: it breathes, blinks, glances about, twitches an ear, and looks at what moves.</summary>
internal sealed class Reflexes(Skeleton skeleton)
{
    private const float Blink = 0.16f;
    private const float Breath = 3.1f;
    private const float WidestLook = 1.2f, WidestGlance = 0.5f;

    private readonly Random chance = new(Dice.Shared.Next());
    private float breathing = Dice.Shared.NextSingle(), untilBlink = 1 + 3 * Dice.Shared.NextSingle(), untilGlance, untilFlick = 1;
    private Vector2 look, glance;

    /// <summary>Lays the little motions over what the clips do.</summary>
    /// <param name="target">What it looks at, in the space of the model.</param>
    /// <param name="stares">It doesn't blink.</param>
    /// <param name="free">How little it has to do otherwise: 1 looks about as it likes, 0 keeps its head where the clip wants it.</param>
    public void Move(Posture posture, Swing swing, float seconds, Vector3? target, bool stares, float free)
    {
        breathing = (breathing + seconds * skeleton.Tempo / Breath) % 1;
        posture.Breathe(0.008f * MathF.Sin(breathing * MathF.Tau));

        untilBlink -= seconds;
        if (untilBlink < 0 && !stares) posture.Blink(1);
        if (untilBlink < -Blink) untilBlink = chance.NextSingle() < 0.15f ? 0.12f : 1.5f + 4 * chance.NextSingle();

        var awake = free * (1 - posture.Stance.Shut) * (1 - posture.Stance.Reach);
        Look(seconds, target);
        posture.Add(skeleton.Neck, look.X * 0.4f * awake, look.Y * 0.4f * awake);
        posture.Add(skeleton.Head, look.X * 0.6f * awake, look.Y * 0.6f * awake);

        untilFlick -= seconds;
        if (untilFlick > 0) return;
        untilFlick = 0.6f + 3 * chance.NextSingle();
        var bone = chance.Next(skeleton.Bones.Count);
        if (skeleton.Bones[bone].Loose is > 0 and < 1)
        {
            var length = Vector3.Distance(skeleton.Tips[bone], skeleton.Bones[bone].Pivot);
            swing.Flick(bone, new Vector3(chance.NextSingle() - 0.5f, 0.3f, -0.5f) * (4 * length));
        }
    }

    private void Look(float seconds, Vector3? target)
    {
        untilGlance -= seconds;
        if (untilGlance < 0)
        {
            untilGlance = 1.2f + 3.5f * chance.NextSingle();
            // Every third time it looks ahead again.
            glance = chance.Next(3) == 0
                ? default
                : new Vector2(0.3f * chance.NextSingle() - 0.12f, 2 * chance.NextSingle() - 1) * WidestGlance;
        }
        var goal = glance;
        if (target is { } point && skeleton.Head >= 0)
        {
            var way = point - skeleton.Bones[skeleton.Head].Pivot;
            var turn = MathF.Atan2(way.X, way.Z);
            // Nobody breaks their neck for it.
            if (Math.Abs(turn) < 2.2f)
                goal = new Vector2(
                    Math.Clamp(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()), -WidestLook, WidestLook),
                    Math.Clamp(turn, -WidestLook, WidestLook));
        }
        look += (goal - look) * (1 - MathF.Exp(-6 * seconds));
    }
}
