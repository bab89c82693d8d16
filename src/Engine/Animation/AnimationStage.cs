using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>Moves all figures of a world, once a frame. What is far away or out of sight gets its bones laid out less often.</summary>
public sealed class AnimationStage
{
    /// <summary>Up to this distance from a camera a figure is laid out in every frame, up to twice as far in every second one.</summary>
    private const float Near = 20;

    private const int WhenFar = 4, WhenUnseen = 10;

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
        figure.Advance(seconds, layOut: (turn + figure.Number) % TurnsOf(figure) == 0);

    private int TurnsOf(Animator figure)
    {
        if (cameras.Count == 0) return 1;
        var (turns, place) = (WhenUnseen, figure.Transform.Position);
        foreach (var (sight, eye) in cameras)
            if (sight.Sees(place, figure.Reach))
                turns = Math.Min(turns, Math.Min((int)(Vector3.Distance(eye, place) / Near) + 1, WhenFar));
        return turns;
    }
}
