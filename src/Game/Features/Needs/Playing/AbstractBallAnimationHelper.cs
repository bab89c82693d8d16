using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>
/// Moves what is seen of a toy; its entity is at the goal already. The first child of the toy's object flies and is squashed, the first
/// child of that rolls, and the second child is its shadow.
/// </summary>
public abstract class AbstractBallAnimationHelper
{
    /// <summary>Cells. A throw is a fifth as high as it is far, up to this.</summary>
    protected const float MaxHeight = 3;

    private const float Falloff = 0.85f, DegreesPerCell = 90;

    private readonly SceneObject root;

    /// <param name="yOffset">The height of the ground or the water on which it lies.</param>
    /// <param name="depth">How deep it lies in that.</param>
    protected AbstractBallAnimationHelper(SceneObject root, float yOffset, float depth)
    {
        (this.root, OffsetY) = (root, yOffset);
        root.Transform.Position = root.Transform.Position with { Y = yOffset - depth };
    }

    /// <summary>A throw is under way.</summary>
    public bool Moving { get; private set; }

    protected float OffsetY { get; }
    protected Transform Ball => root.Children[0].Transform;
    protected SceneObject BlobShadow => root.Children[1];

    private Transform Mesh => root.Children[0].Children[0].Transform;
    private Tweens Tweens => root.World.System<Tweens>();

    /// <summary>Throws it from wherever it is, also in the middle of another throw. The height of the goal doesn't matter.</summary>
    public void TweenDoubleBounce(Vector3 endPos)
    {
        CancelTweens(callComplete: true);
        var start = Ball.Position with { Y = OffsetY };
        Moving = true;
        Throw(start, (endPos - start) with { Y = 0 });
    }

    public void CancelTweens(bool callComplete)
    {
        Tweens.Cancel(root, callComplete);
        Moving = false;
    }

    /// <summary>Puts it back as it was made.</summary>
    public void Reset()
    {
        CancelTweens(callComplete: false);
        foreach (var part in root.Children) (part.Transform.LocalPosition, part.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    /// <summary>The shares of the way at which it comes down, each hop a little shorter than the one before.</summary>
    protected static float[] CalcFalloffSteps(float startDist, int number, out float restDist)
    {
        var steps = new float[number];
        for (var (i, hop, sum) = (0, startDist, 0f); i < number; i++, hop *= Falloff) steps[i] = sum += hop;
        restDist = 1 - steps[^1];
        return steps;
    }

    protected static float HeightOf(Vector3 way) => MathF.Min(MaxHeight, way.Length() / 5);

    /// <summary>Begins all moves of a throw. The last one is a <see cref="Glide"/>.</summary>
    /// <param name="way">Level, and perhaps of no length.</param>
    protected abstract void Throw(Vector3 start, Vector3 way);

    protected virtual void OnUpdateBallPos(Vector3 position) => BlobShadow.Transform.Position = position with { Y = OffsetY };

    /// <summary>Along a cubic curve whose two control points lie so high above the middle.</summary>
    protected Tween Arc(Vector3 start, Vector3 end, float bounceHeight, float seconds)
    {
        var control = (start + end) / 2 + Vector3.UnitY * bounceHeight;
        return Tweens.Start(root, seconds, t =>
        {
            var u = 1 - t;
            MoveTo(u * u * u * start + 3 * u * t * control + t * t * t * end);
        });
    }

    protected Tween Glide(Vector3 start, Vector3 end, float seconds) =>
        Tweens.Start(root, seconds, share => MoveTo(Vector3.Lerp(start, end, share))).Ease(Easing.OutSine).OnDone(() => Moving = false);

    protected Tween Squash(float from, float to, float seconds) =>
        Tweens.Start(root, from, to, seconds, height => Ball.LocalScale = new(1, height, 1));

    /// <summary>Turns it as far as it rolls along a way.</summary>
    protected Tween Roll(Vector3 way, float seconds)
    {
        var (axis, turned) = (Vector3.Normalize(new(way.Z, 0, -way.X)), 0f);
        return Tweens.Start(root, 0, float.DegreesToRadians(DegreesPerCell * way.Length()), seconds, angle =>
        {
            Mesh.LocalRotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, angle - turned) * Mesh.LocalRotation);
            turned = angle;
        });
    }

    /// <summary>A ball that is over its goal already only comes down.</summary>
    /// <returns>Whether that is all.</returns>
    protected bool Settles(Vector3 way, Vector3 rest)
    {
        if (way.LengthSquared() > 1e-10f) return false;
        MoveTo(rest);
        Moving = false;
        return true;
    }

    private void MoveTo(Vector3 position)
    {
        Ball.Position = position;
        OnUpdateBallPos(position);
    }
}
