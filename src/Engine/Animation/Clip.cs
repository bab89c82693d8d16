using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>
/// A named motion of bones, the same for all figures that have bones of these names. It is described by what a figure looks like at each
/// moment from 0 to 1, and drawn into even frames when it is first played.
/// </summary>
public sealed class Clip(string name, float seconds, Action<Moment, float> draw)
{
    public const float FrameRate = 30;

    private readonly Lazy<ClipFrames> frames = new(() => new ClipFrames(seconds, draw));

    public string Name => name;
    public float Seconds => seconds;

    /// <summary>Its end goes over into its beginning.</summary>
    public bool Loops { get; init; }

    /// <summary>Seconds in which a figure goes over into it and out of it.</summary>
    public float Fade { get; init; } = 0.22f;

    /// <summary>What happens in it, in order: a foot hits the ground, a tool appears.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    internal ClipFrames Frames => frames.Value;

    /// <summary>Draws its frames ahead of the first time that it is played. Any thread may do it.</summary>
    public void Draw() => _ = frames.Value;

    /// <summary>How far it has carried a figure at a moment from 0 to 1, sideways and ahead, in leg lengths.</summary>
    public Vector2 GoneAt(float progress) => Frames.GoneAt(progress);

    public override string ToString() => name;
}
