using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>
/// Where an object is, how it is turned and how large it is, in the space of its parent and in the world.
/// The world is left-handed: x right, y up, z forward. Angles are degrees.
/// </summary>
public sealed class Transform
{
    private const float Radians = MathF.PI / 180;

    private readonly SceneObject owner;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool stale;

    internal Transform(SceneObject owner) => this.owner = owner;

    /// <summary>Changes whenever <see cref="ToWorld"/> has changed since it was last read.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set { localPosition = value; Moved(); }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { localRotation = value; Moved(); }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; Moved(); }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!stale) return toWorld;
            toWorld = ToParent;
            if (owner.Parent is { } parent) toWorld *= parent.Transform.ToWorld;
            stale = false;
            return toWorld;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = owner.Parent is { } parent ? parent.Transform.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => owner.Parent is { } parent ? parent.Transform.Rotation * localRotation : localRotation;
        set => LocalRotation = owner.Parent is { } parent ? Quaternion.Inverse(parent.Transform.Rotation) * value : value;
    }

    /// <summary>The turns about x, y and z in the space of the parent, from 0 to 360: about z first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => AnglesOf(localRotation);
        set => LocalRotation = TurnBy(value);
    }

    /// <summary>The same in the world.</summary>
    public Vector3 Angles
    {
        get => AnglesOf(Rotation);
        set => Rotation = TurnBy(value);
    }

    /// <summary>Turn about the vertical. A positive turn by t takes (x, z) to (x cos t + z sin t, z cos t − x sin t).</summary>
    public float Yaw
    {
        get
        {
            var forward = Forward;
            return MathF.Atan2(forward.X, forward.Z) / Radians;
        }
        set => Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, value * Radians);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Where a point of its own space is in the world.</summary>
    public Vector3 FromLocal(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out var toLocal) ? Vector3.Transform(world, toLocal) : Vector3.Zero;

    /// <summary>Leads it around a point of the world, and turns it along.</summary>
    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Radians);
        var rotation = turn * Rotation;
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = rotation;
    }

    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up)
    {
        var forward = point - Position;
        if (forward.LengthSquared() < 1e-10f) return;
        forward = Vector3.Normalize(forward);
        var right = Vector3.Cross(up, forward);
        // Looking straight along "up" leaves the sideways direction open: any will do.
        right = right.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        Rotation = Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    private static Quaternion TurnBy(Vector3 angles)
    {
        angles *= Radians;
        return Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);
    }

    private static Vector3 AnglesOf(Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        var nod = MathF.Asin(Math.Clamp(-axes.M32, -1, 1));
        // Who looks straight up or down turns about z and y alike: then it is all y.
        var (turn, tilt) = MathF.Abs(axes.M32) > 0.99999f
            ? (MathF.Atan2(-axes.M13, axes.M11), 0)
            : (MathF.Atan2(axes.M31, axes.M33), MathF.Atan2(axes.M12, axes.M22));
        return new Vector3(Whole(nod), Whole(turn), Whole(tilt));
    }

    /// <summary>In degrees from 0 to 360.</summary>
    private static float Whole(float angle)
    {
        var degrees = angle / Radians;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    private Matrix4x4 ToParent =>
        Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * Matrix4x4.CreateTranslation(localPosition);

    /// <summary>Takes the place in the world that it had under another parent.</summary>
    internal void Keep(Matrix4x4 place)
    {
        var local = owner.Parent is { } parent && Matrix4x4.Invert(parent.Transform.ToWorld, out var toParent) ? place * toParent : place;
        if (Matrix4x4.Decompose(local, out var scale, out var rotation, out var position))
            (localScale, localRotation, localPosition) = (scale, rotation, position);
        Moved();
    }

    internal void Moved()
    {
        if (stale) return;
        stale = true;
        Version++;
        owner.TellChanged();
        for (var i = 0; i < owner.Children.Count; i++) owner.Children[i].Transform.Moved();
    }
}
