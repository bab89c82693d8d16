using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets the people on the paths step around each other. It only advises those who walk: nobody is held up.</summary>
public sealed class Throng
{
    /// <summary>For people of the usual size: how far ahead they look, and how much room they like beside them.</summary>
    private const float Foresight = 2, Elbows = 0.8f;

    /// <summary>For people of the usual size: from how near they edge away from each other, and how fast at most.</summary>
    private const float Close = 0.75f, Edging = 0.45f;

    /// <summary>In radians.</summary>
    private const float WidestSwerve = 0.9f;

    /// <summary>Each one looks up once in so many frames.</summary>
    private const int Turns = 4;

    private readonly List<Passer> people = [];
    private int turn;

    /// <summary>Somebody is there in this frame.</summary>
    public void Add(VisitorMotionModule motion, Vector3 place) => people.Add(new(new(place.X, place.Z), motion));

    /// <summary>Tells those whose turn it is how to get past the others, and forgets them all.</summary>
    public void Advise()
    {
        var all = CollectionsMarshal.AsSpan(people);
        turn = (turn + 1) % Turns;
        for (var i = turn; i < all.Length; i += Turns)
            (all[i].Motion.Swerve, all[i].Motion.Sidestep) = all[i].Motion.Velocity > 0 ? AdviceFor(all[i], all) : default;
        people.Clear();
    }

    private static (float Swerve, Vector2 Sidestep) AdviceFor(Passer walker, ReadOnlySpan<Passer> all)
    {
        var (way, shrink, swerve, aside) = (walker.Motion.Heading, 1 / walker.Motion.Size, 0f, 0f);
        foreach (var other in all)
        {
            var to = (other.Place - walker.Place) * shrink;
            if (to.LengthSquared() > Foresight * Foresight || other.Motion == walker.Motion) continue;
            var (ahead, right) = (Vector2.Dot(to, way), to.X * way.Y - to.Y * way.X);
            aside -= MathF.CopySign(Math.Max(1 - to.Length() / Close, 0), right);
            if (ahead <= 0 || Math.Abs(right) >= Elbows) continue;
            swerve -= MathF.CopySign((1 - Math.Abs(right) / Elbows) * (2 - ahead / Foresight), right);
        }
        // Only to the side: who is pushed back might never arrive.
        var sidestep = new Vector2(way.Y, -way.X) * (Math.Clamp(2 * aside, -1, 1) * Edging * walker.Motion.Size);
        return (Math.Clamp(swerve, -1, 1) * WidestSwerve, sidestep);
    }

    private readonly record struct Passer(Vector2 Place, VisitorMotionModule Motion);
}
