namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>A gesture that somebody makes in passing. Visitors make them all day, so one that is over serves whoever is next.</summary>
public sealed class GestureJob : SpecialAnimationJob
{
    private static readonly Dictionary<string, Stack<GestureJob>> Over = [];

    private readonly Stack<GestureJob> alike;

    private GestureJob(string animation, Stack<GestureJob> alike) : base(animation) => this.alike = alike;

    public static GestureJob Of(string animation)
    {
        if (!Over.TryGetValue(animation, out var alike)) Over[animation] = alike = [];
        return alike.TryPop(out var job) ? job : new(animation, alike);
    }

    public override void Release()
    {
        base.Release();
        // The figure of one that was cut short may still tell it of its end.
        if (!JobStarted || DoneForced) return;
        Again();
        alike.Push(this);
    }
}
