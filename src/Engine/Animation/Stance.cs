using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>How the body as a whole stands, apart from its bones.</summary>
/// <param name="Shift">Moves the body, in leg lengths: a jump, a step to the side.</param>
/// <param name="Squash">Flattens the body above zero and stretches it below; its volume stays.</param>
/// <param name="Afloat">0 stands on the ground with whatever is lowest; 1 hangs free, in water or in the air.</param>
/// <param name="Reach">1 brings the mouth down to the ground, however long the neck is.</param>
/// <param name="Shut">1 closes the eyes.</param>
/// <param name="Rise">Makes only the height grow, by this share: a jet of water.</param>
public readonly record struct Stance(Vector3 Shift, float Squash, float Afloat, float Reach, float Shut, float Rise)
{
    public static Stance Lerp(in Stance from, in Stance to, float share) => new(
        Vector3.Lerp(from.Shift, to.Shift, share), float.Lerp(from.Squash, to.Squash, share), float.Lerp(from.Afloat, to.Afloat, share),
        float.Lerp(from.Reach, to.Reach, share), float.Lerp(from.Shut, to.Shut, share),
        float.Lerp(from.Rise, to.Rise, share));
}
