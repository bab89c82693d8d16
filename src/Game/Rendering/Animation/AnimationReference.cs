using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>The way on which an animation carries a figure, seen from the thing that it uses.</summary>
/// <param name="legLength">Clips measure in legs.</param>
public sealed class AnimationReference(AutoAnimationAnimConfig config, Clip clip, float legLength)
{
    /// <summary>It begins at a certain place, or goes somewhere.</summary>
    public bool Exists => config.StartPosition != default || config.StartRotation != default || clip.GoneAt(1) != default;

    /// <summary>In seconds.</summary>
    public float Length => clip.Seconds;

    /// <summary>It holds all the way: clips turn bones, not the figure.</summary>
    public Quaternion Rotation => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(config.StartRotation.Y), float.DegreesToRadians(config.StartRotation.X),
        float.DegreesToRadians(config.StartRotation.Z));

    public Vector3 GetReferencePosition(float seconds) => GetNormalizedReferencePosition(seconds / Length);

    public Vector3 GetNormalizedReferencePosition(float progress)
    {
        var gone = clip.GoneAt(progress) * legLength;
        return config.StartPosition + Vector3.Transform(new Vector3(gone.X, 0, gone.Y), Rotation);
    }
}
