using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>
/// Lets ears, tails and balloons lag behind the body and swing out, as if a weight hung on a spring at the end of each loose bone.
/// </summary>
internal sealed class Swing
{
    /// <summary>Whoever was put somewhere else within one step was not carried there.</summary>
    private const float LongestStep = 0.1f, LongestWay = 1;

    private readonly Skeleton skeleton;
    private readonly (Vector3 Place, Vector3 Speed)[] weights;
    private Matrix4x4 carried = Matrix4x4.Identity;
    private float seconds;

    public Swing(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        weights = new (Vector3, Vector3)[skeleton.Bones.Count];
        Calm();
    }

    /// <summary>Tells how the figure has moved since the last time; the weights stay behind.</summary>
    public void Begin(float seconds, Vector3 gone, float turned)
    {
        this.seconds = seconds;
        carried = Matrix4x4.CreateTranslation(-gone) * Matrix4x4.CreateRotationY(-turned * MathF.PI / 180);
        if (seconds <= LongestStep && gone.Length() < LongestWay) return;
        carried = Matrix4x4.Identity;
        Calm();
    }

    /// <summary>A twitch of an ear, a flick of a tail.</summary>
    public void Flick(int bone, Vector3 push) => weights[bone].Speed += push;

    public void Follow(int bone, ref Matrix4x4 move)
    {
        var pivot = Vector3.Transform(skeleton.Bones[bone].Pivot, move);
        var wanted = Vector3.Transform(skeleton.Tips[bone], move);
        // What swings freely strives upward, wherever the hand is that holds it.
        if (skeleton.Bones[bone].Loose >= 1) wanted = pivot + new Vector3(0, Vector3.Distance(pivot, wanted), 0);
        ref var weight = ref weights[bone];
        if (float.IsNaN(weight.Place.X)) weight = (wanted, Vector3.Zero);

        var loose = skeleton.Bones[bone].Loose;
        var (stiff, calm) = (MathF.Pow(float.Lerp(44, 7, loose), 2), float.Lerp(18, 2.2f, loose));
        var place = Vector3.Transform(weight.Place, carried);
        var speed = Vector3.TransformNormal(weight.Speed, carried);
        speed = (speed + stiff * seconds * (wanted - place)) / (1 + calm * seconds + stiff * seconds * seconds);
        weight = (place + speed * seconds, speed);

        var (from, to) = (Vector3.Transform(skeleton.Tips[bone], move) - pivot, weight.Place - pivot);
        var turn = new Quaternion(Vector3.Cross(from, to), Vector3.Dot(from, to) + from.Length() * to.Length());
        if (turn.LengthSquared() < 1e-8f) return;
        var swing = Matrix4x4.CreateFromQuaternion(Quaternion.Normalize(turn));
        swing.Translation = pivot - Vector3.TransformNormal(pivot, swing);
        move *= swing;
    }

    private void Calm() => Array.Fill(weights, (new Vector3(float.NaN), Vector3.Zero));
}
