using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Engine.Animation;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>
/// Reads a clip that is written down as keys, each a posture at a moment from 0 to 1. It begins and ends at rest unless it has keys there, and
/// pauses a little at each key unless it is "steady", as a wheel is.
/// </summary>
public static class ClipFile
{
    /// <exception cref="FormatException">Something in it is wrong.</exception>
    public static Clip Read(string name, byte[] file)
    {
        XElement clip;
        try { clip = XElement.Load(new MemoryStream(file)); }
        catch (XmlException error) { throw new FormatException(error.Message, error); }
        if (Number(clip, "seconds") is not (> 0 and var seconds)) throw new FormatException("It doesn't say how long it takes.");
        Key[] keys = [Key.AtRest(0), .. clip.Elements("Key").Select(ReadKey).OrderBy(static key => key.At), Key.AtRest(1)];
        var loops = (bool?)clip.Attribute("loops") ?? false;
        var steady = (bool?)clip.Attribute("steady") ?? false;
        return new Clip(name, seconds, (moment, progress) => Draw(keys, steady, moment, progress)) { Loops = loops };
    }

    private static Key ReadKey(XElement key) => new(
        Math.Clamp(Number(key, "at"), 0, 1), Number(key, "squash"), Number(key, "lift"), Number(key, "rise"), Number(key, "afloat"),
        [.. key.Elements("Turn").Select(static turn =>
            ((string?)turn.Attribute("bone") ?? "", new Vector3(Number(turn, "nod"), Number(turn, "turn"), Number(turn, "tilt"))))]);

    private static float Number(XElement element, string attribute) => (float?)element.Attribute(attribute) ?? 0;

    private static void Draw(Key[] keys, bool steady, Moment moment, float progress)
    {
        // Keys of the file at the very beginning and end count in place of the rest.
        var next = progress < 1 ? Array.FindIndex(keys, key => key.At > progress) : Array.FindIndex(keys, static key => key.At == 1);
        var (from, to) = (keys[next - 1], keys[next]);
        var share = (progress - from.At) / (to.At - from.At);
        if (!steady) share *= share * (3 - 2 * share);
        from.AddTo(moment, 1 - share);
        to.AddTo(moment, share);
    }

    private sealed record Key(
        float At, float Squash, float Lift, float Rise, float Afloat, (string Bone, Vector3 Degrees)[] Turns)
    {
        public static Key AtRest(float at) => new(at, 0, 0, 0, 0, []);

        public void AddTo(Moment moment, float share)
        {
            moment.Squash += Squash * share;
            moment.Rise += Rise * share;
            moment.Afloat += Afloat * share;
            moment.Shift += Vector3.UnitY * Lift * share;
            foreach (var (bone, degrees) in Turns) moment.Turn(bone, degrees.X * share, degrees.Y * share, degrees.Z * share);
        }
    }
}
