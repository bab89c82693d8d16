namespace Halvorn.Engine.Tweening;

/// <summary>All changes over time: of the canvas, of the camera and of the scene. They follow game time.</summary>
public sealed class Tweens
{
    private readonly List<Tween> running = [], arrived = [];
    private int known;

    /// <summary>Calls a step in each frame with how much of the change is done, from 0 to 1 and, with some easings, beyond.</summary>
    /// <param name="owner">By whom it can be cancelled. It ends with the object or component that this is.</param>
    public Tween Start(object? owner, float seconds, Action<float> step) => Add(new Tween(owner, seconds, step));

    /// <summary>Leads a value from one number to another.</summary>
    public Tween Start(object? owner, float from, float to, float seconds, Action<float> step) =>
        Start(owner, seconds, share => step(from + (to - from) * share));

    /// <summary>Calls something later.</summary>
    public Tween Call(object? owner, float seconds, Action call) => Add(new Tween(owner, seconds, null).OnDone(call));

    /// <param name="callDone">What was to happen at their ends happens now.</param>
    public void Cancel(object owner, bool callDone = false)
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i].Owner == owner) running[i].Cancel(callDone);
    }

    public bool Any(object owner)
    {
        foreach (var tween in running)
            if (tween.Owner == owner && !tween.Done) return true;
        return false;
    }

    /// <summary>Called once a frame.</summary>
    public void Advance(float seconds)
    {
        // First all take their step, then those that have arrived call back: each finds the others where they belong.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].Advance(i < known ? seconds : 0)) arrived.Add(running[i]);
        foreach (var tween in arrived) tween.CallDone();
        arrived.Clear();
        // What was started meanwhile shows its beginning in this frame already.
        for (; count < running.Count; count++) running[count].Advance(0);
        running.RemoveAll(static tween => tween.Done);
        known = running.Count;
    }

    private Tween Add(Tween tween)
    {
        running.Add(tween);
        return tween;
    }
}
