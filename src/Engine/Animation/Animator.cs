using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>
/// Moves the bones of a figure: its gait goes where it is driven, clips play over it in layers, little motions keep it alive.
/// </summary>
public sealed class Animator : Component
{
    private readonly List<AnimationLayer> layers = [new(null)];
    private readonly List<(SceneObject Point, int Bone)> points = [];
    private readonly Action<ClipEvent> raise;
    private Posture? posture;
    private Walker? walker;
    private Reflexes? reflexes;
    private Swing? swing;
    private float sinceLaidOut, yaw;
    private Vector3 place;

    public Animator() => raise = happening => Happened?.Invoke(this, happening);

    /// <summary>Raised when a playing clip passes one of its events.</summary>
    public event Action<Animator, ClipEvent>? Happened;

    public Skeleton? Skeleton
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            (posture, walker, reflexes, swing) = value is null ? default : (new Posture(value), new Walker(value), new Reflexes(value), new Swing(value));
        }
    }

    /// <summary>How it stands and walks while no clip is played.</summary>
    public Gait? Gait { get; set; }

    /// <summary>Where it wants to go.</summary>
    public Drive Drive { get; set; }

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

    /// <summary>The first one moves the whole body, those after it what they are made for.</summary>
    public IReadOnlyList<AnimationLayer> Layers => layers;

    /// <summary>Where the bones are: from rest to now, in the space of the model.</summary>
    public Matrix4x4[]? Bones => posture?.Bones;

    /// <summary>Plays a clip in place of what the layer plays now.</summary>
    /// <param name="ended">Called once, whatever becomes of the figure; at once if it isn't running.</param>
    /// <param name="rounds">How often; 0 for ever. Without a number, loops go on for ever and other clips are played once.</param>
    public Playback Play(
        Clip clip, Action<Ending>? ended = null, int? rounds = null, float fade = AnimationLayer.Fade, AnimationLayer? layer = null)
    {
        var playback = new Playback(clip, fade, rounds ?? (clip.Loops ? 0 : 1), ended);
        if (Running) (layer ?? layers[0]).Start(playback, fade);
        else playback.End(Ending.Interrupted, 0);
        return playback;
    }

    public void Stop(float fade = AnimationLayer.Fade, AnimationLayer? layer = null) => (layer ?? layers[0]).Stop(fade);

    /// <summary>Adds a layer that moves only some bones and what hangs on them, such as the arms of somebody who carries a box.</summary>
    public AnimationLayer AddLayer(params ReadOnlySpan<string> bones)
    {
        var skeleton = Skeleton ?? throw new InvalidOperationException($"{Object} has no bones yet.");
        var mask = new float[skeleton.Bones.Count];
        foreach (var name in bones)
            for (var bone = 0; bone < mask.Length; bone++)
                if (skeleton.Find(name) is >= 0 and var above && skeleton.IsBelow(bone, above)) mask[bone] = 1;
        layers.Add(new AnimationLayer(mask));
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
    internal int Number { get; } = Random.Shared.Next(1 << 20);

    /// <summary>Goes on by a time. Bones of what is far away are laid out less often.</summary>
    internal void Advance(float seconds, bool layOut)
    {
        seconds *= Speed;
        for (var i = 0; i < layers.Count; i++) layers[i].Advance(seconds, raise);
        // Whoever heard of an end may have hidden the figure.
        if (!Running || posture is null) return;

        Step(seconds);
        sinceLaidOut += seconds;
        if (!layOut) return;
        LayOut(sinceLaidOut);
        sinceLaidOut = 0;
    }

    protected internal override void OnEnable() => World.System<AnimationStage>().Join(this);

    protected internal override void OnDisable()
    {
        World.System<AnimationStage>().Leave(this);
        for (var i = 0; i < layers.Count; i++) layers[i].Clear();
    }

    private void Step(float seconds)
    {
        var own = 1 - layers[0].Cover;
        var way = new Vector3(layers[0].Way.X, 0, layers[0].Way.Y) * Skeleton!.LegLength;
        Rotation = 0;
        if (Gait is { } gait)
        {
            walker!.Advance(seconds, gait, Drive);
            way += walker.Gone * own;
            Rotation = walker.Turned * own;
        }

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
        foreach (var layer in layers) layer.Mix(posture);

        Vector3? target = LookTarget is { } point ? Transform.ToLocal(point) : null;
        reflexes!.Move(posture, swing, seconds, target, 1 - layers[0].Cover * 0.7f);
        CarryOn(seconds);
        posture.Settle(swing);
        PlacePoints();
    }

    /// <summary>Ears and tails feel every move of the object, whoever makes it.</summary>
    private void CarryOn(float seconds)
    {
        var (here, facing) = (Transform.Position, Transform.Yaw);
        var gone = Vector3.Transform(here - place, Matrix4x4.CreateRotationY(-yaw * MathF.PI / 180)) / Math.Max(Transform.LocalScale.Y, 1e-3f);
        swing!.Begin(seconds, gone, facing - yaw);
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
