using System.Numerics;

namespace Halvorn.Fennic.Input.Park;

/// <summary>Lets the view coast after a drag, as fast as it was dragged last.</summary>
/// <param name="dragNormPerSecond">The share of its speed that it loses in a second.</param>
/// <param name="dtMax">How many seconds of the drag count for the speed.</param>
public sealed class InertiaScrolling(float dragNormPerSecond, float dtMax)
{
    private readonly Queue<(double Time, Vector3 Velocity)> samples = [];
    private double time;
    private bool dragging;
    private Vector3 velocity;

    /// <returns>How far the view moves in this frame.</returns>
    public Vector3 Advance(bool dragging, Vector3 drag, float seconds)
    {
        time += seconds;
        if (dragging) samples.Enqueue((time, drag / seconds));
        while (samples.TryPeek(out var oldest) && oldest.Time < time - dtMax) samples.Dequeue();

        var released = this.dragging && !dragging;
        if (released) velocity = TakeMean();
        else if (!dragging) ApplyDrag(seconds);
        this.dragging = dragging;
        return dragging ? drag : velocity * seconds;
    }

    /// <summary>Slows the coasting down.</summary>
    public void ApplyDrag(float seconds) => velocity *= MathF.Max(0, 1 - dragNormPerSecond * seconds);

    public void Reset() => velocity = Vector3.Zero;

    private Vector3 TakeMean()
    {
        var sum = Vector3.Zero;
        foreach (var sample in samples) sum += sample.Velocity;
        var mean = samples.Count > 0 ? sum / samples.Count : Vector3.Zero;
        samples.Clear();
        return mean;
    }
}
