using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>
/// Moves all figures of a world, once a frame. Those that are far away or out of sight get their bones laid out less often. A thing of one
/// piece costs little: it is laid out whenever it is seen, and else not at all.
/// </summary>
public sealed class AnimationStage
{
    /// <summary>Up to this distance from a camera a figure is laid out in every frame, up to twice as far in every second one.</summary>
    private const float Near = 20;

    private const int WhenFar = 4, WhenUnseen = 10, Never = 0;

    private readonly Roll figures = new();
    private readonly List<(Frustum Sight, Vector3 Eye)> cameras = [];
    private readonly Action<Component, float> advance;
    private int turn;

    public AnimationStage() => advance = (figure, seconds) => Advance((Animator)figure, seconds);

    public void Advance(float seconds)
    {
        turn++;
        cameras.Clear();
        var views = World.Current.System<RenderStage>().Cameras;
        for (var i = 0; i < views.Count; i++) cameras.Add((views[i].Frustum, views[i].Eye));
        figures.Call(advance, seconds);
    }

    internal void Join(Animator figure) => figures.Add(figure);

    internal void Leave(Animator figure) => figures.Remove(figure);

    private void Advance(Animator figure, float seconds) =>
        figure.Advance(seconds, layOut: TurnsOf(figure) is not Never and var turns && (turn + figure.Number) % turns == 0);

    private int TurnsOf(Animator figure)
    {
        if (cameras.Count == 0) return 1;
        var (turns, place, whole) = (WhenUnseen, figure.Transform.Position, figure.Skeleton is { Bones.Count: 1 });
        foreach (var (sight, eye) in cameras)
        {
            if (!sight.Sees(place, figure.Reach)) continue;
            if (whole) return 1;
            turns = Math.Min(turns, Math.Min((int)(Vector3.Distance(eye, place) / Near) + 1, WhenFar));
        }
        return whole ? Never : turns;
    }
}
