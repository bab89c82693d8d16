using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets the people on the paths step around each other. It only advises: nobody is pushed or held up.</summary>
public sealed class Throng
{
    /// <summary>For people of the usual size: how far ahead they look, and how much room they like beside them.</summary>
    private const float Foresight = 2, Elbows = 0.8f;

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
        for (var i = turn; i < all.Length; i += Turns) all[i].Motion.Swerve = all[i].Motion.Velocity > 0 ? SwerveOf(all[i], all) : 0;
        people.Clear();
    }

    private static float SwerveOf(Passer walker, ReadOnlySpan<Passer> all)
    {
        var (way, shrink, swerve) = (walker.Motion.Heading, 1 / walker.Motion.Scale, 0f);
        foreach (var other in all)
        {
            var to = (other.Place - walker.Place) * shrink;
            var (ahead, right) = (Vector2.Dot(to, way), to.X * way.Y - to.Y * way.X);
            if (ahead is <= 0 or > Foresight || Math.Abs(right) >= Elbows) continue;
            swerve -= MathF.CopySign((1 - Math.Abs(right) / Elbows) * (2 - ahead / Foresight), right);
        }
        return Math.Clamp(swerve, -1, 1) * WidestSwerve;
    }

    private readonly record struct Passer(Vector2 Place, VisitorMotionModule Motion);
}
