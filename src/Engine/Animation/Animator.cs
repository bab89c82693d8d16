using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>
/// Moves the bones of the model on its object or below: its gait goes where it is driven, clips play over it in layers, and little motions
/// keep it alive.
/// </summary>
public sealed class Animator : Component
{
    private readonly List<AnimationLayer> layers = [];
    private readonly List<(SceneObject Point, int Bone)> points = [];
    private readonly Action<ClipEvent> raise;
    private ModelRenderer? model;
    private Mesh? mesh;
    private Posture? posture;
    private Walker? walker;
    private Reflexes? reflexes;
    private Swing? swing;
    private float sinceLaidOut, yaw;
    private Vector3 place;

    public Animator()
    {
        raise = happening => Happened?.Invoke(this, happening);
        layers.Add(new AnimationLayer(this, []));
    }

    /// <summary>Raised when a playing clip passes one of its events.</summary>
    public event Action<Animator, ClipEvent>? Happened;

    /// <summary>Missing as long as the model has no mesh. Clips are played all the same.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>How it stands and walks while no clip is played.</summary>
    public Gait? Gait { get; set; }

    /// <summary>Where it wants to go.</summary>
    public Drive Drive { get; set; }

    /// <summary>From 0 to 1: it steps on the spot, because somebody else turns it.</summary>
    public float Shuffle { get; set; }

    /// <summary>Nobody watches where it goes: it forgets where it was driven, and its steps carry it nowhere.</summary>
    public bool Culled
    {
        get;
        set
        {
            field = value;
            if (value) Drive = default;
        }
    }

    /// <summary>How fast everything goes.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Its steps move the object. Without this it steps on the spot, and somebody else moves it.</summary>
    public bool MovesObject { get; set; } = true;

    /// <summary>How far its steps have carried it in this frame, in the world.</summary>
    public Vector3 Displacement { get; private set; }

    /// <summary>How far its steps have turned it in this frame, in degrees.</summary>
    public float Rotation { get; private set; }

    /// <summary>A point of the world that it looks at; without one it glances about.</summary>
    public Vector3? LookTarget { get; set; }

    /// <summary>It doesn't blink, for a photograph.</summary>
    public bool Stares { get; set; }

    /// <summary>The first one moves the whole body, those after it what they are made for.</summary>
    public IReadOnlyList<AnimationLayer> Layers => layers;

    /// <inheritdoc cref="AnimationLayer.Play"/>
    public Playback Play(Clip clip, Action<Ending>? ended = null, int? rounds = null, float? fade = null) =>
        layers[0].Play(clip, ended, rounds, fade);

    /// <inheritdoc cref="AnimationLayer.Stop"/>
    public void Stop() => layers[0].Stop();

    /// <summary>Adds a layer that moves only some bones and what hangs on them, such as the arms of somebody who carries a box.</summary>
    public AnimationLayer AddLayer(params string[] bones)
    {
        layers.Add(new AnimationLayer(this, bones));
        return layers[^1];
    }

    /// <summary>An object that stays on a bone, to hang things on or to ask where it is.</summary>
    public SceneObject? Point(string bone)
    {
        if (Skeleton?.Find(bone) is not (>= 0 and var number)) return null;
        foreach (var known in points)
            if (known.Bone == number && known.Point.Exists()) return known.Point;
        points.Add((Object.Create(bone), number));
        PlacePoints();
        return points[^1].Point;
    }

    /// <summary>Spreads the work of far figures over the frames.</summary>
    internal int Number { get; } = Dice.Shared.Next(1 << 20);

    /// <summary>How far from its object something of it may be seen.</summary>
    public float Reach { get; private set; } = 1;

    /// <summary>Goes on by a time. Bones of what is far away are laid out less often.</summary>
    internal void Advance(float seconds, bool layOut)
    {
        seconds *= Speed;
        for (var i = 0; i < layers.Count; i++) layers[i].Advance(seconds, raise);
        // Whoever heard of an end may have hidden the figure.
        if (!Running) return;
        FindModel();
        if (posture is null) return;

        Step(seconds);
        sinceLaidOut += seconds;
        if (!layOut) return;
        LayOut(sinceLaidOut);
        sinceLaidOut = 0;
    }

    protected internal override void OnEnable()
    {
        FindModel();
        World.System<AnimationStage>().Join(this);
    }

    protected internal override void OnDisable()
    {
        World.System<AnimationStage>().Leave(this);
        for (var i = 0; i < layers.Count; i++) layers[i].Clear();
    }

    /// <summary>A model may come late, get another mesh, or make room for another model.</summary>
    private void FindModel()
    {
        if (!model.Exists()) model = Object.FindBelow<ModelRenderer>(hidden: true);
        if (model?.Mesh == mesh) return;
        mesh = model?.Mesh;
        Skeleton = mesh is { Bones.Count: > 0 } ? Skeleton.Of(mesh) : null;
        (posture, walker, reflexes, swing) = Skeleton is { } bones
            ? (new Posture(bones), new Walker(bones), new Reflexes(bones), new Swing(bones))
            : default;
        if (mesh is not null) Reach = mesh.Bounds.Size.Length() * Transform.LocalScale.Y * 1.5f;
        if (model is not null) model.Bones = posture?.Bones;
        // It is never seen at rest.
        if (posture is not null) LayOut(0);
    }

    private void Step(float seconds)
    {
        var own = 1 - layers[0].Cover;
        var way = new Vector3(layers[0].Way.X, 0, layers[0].Way.Y) * Skeleton!.LegLength;
        Rotation = 0;
        if (Gait is { } gait)
        {
            walker!.Advance(seconds, gait, Drive, Shuffle);
            way += walker.Gone * own;
            Rotation = walker.Turned * own;
        }

        if (Culled) (way, Rotation) = (Vector3.Zero, 0);
        way = Vector3.Transform(way * Transform.LocalScale, Transform.LocalRotation);
        Displacement = Object.Parent is { } parent ? Vector3.TransformNormal(way, parent.Transform.ToWorld) : way;
        if (!MovesObject) return;
        if (way != Vector3.Zero) Transform.LocalPosition += way;
        if (Rotation != 0)
            Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Rotation * MathF.PI / 180) * Transform.LocalRotation;
    }

    private void LayOut(float seconds)
    {
        posture!.Rest();
        if (Gait is { } gait) walker!.Mix(posture, gait);
        var carried = posture.Stance;
        foreach (var layer in layers) layer.Mix(posture, Skeleton!);
        posture.KeepAfloat(carried);

        Vector3? target = LookTarget is { } point ? Transform.ToLocal(point) : null;
        // What is of one piece is a thing, and doesn't breathe.
        if (Skeleton!.Bones.Count > 1) reflexes!.Move(posture, swing!, seconds, target, Stares, 1 - layers[0].Cover * 0.7f);
        CarryOn(seconds);
        posture.Settle(swing!);
        PlacePoints();
    }

    /// <summary>Ears and tails feel every move of the object, whoever makes it.</summary>
    private void CarryOn(float seconds)
    {
        var (here, facing) = (Transform.Position, Transform.Yaw);
        var gone = Vector3.Transform(here - place, Matrix4x4.CreateRotationY(-yaw * MathF.PI / 180));
        swing!.Begin(seconds, gone / Math.Max(Transform.LocalScale.Y, 1e-3f), facing - yaw);
        (place, yaw) = (here, facing);
    }

    private void PlacePoints()
    {
        for (var i = points.Count - 1; i >= 0; i--)
        {
            var (point, bone) = points[i];
            if (!point.Exists())
            {
                points.RemoveAt(i);
                continue;
            }
            var move = posture!.Bones[bone];
            point.Transform.LocalPosition = Vector3.Transform(Skeleton!.Bones[bone].Pivot, move);
            point.Transform.LocalRotation = Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(move));
        }
    }
}
