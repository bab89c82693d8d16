using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Animation;

/// <summary>Moves all figures of a world, once a frame.</summary>
public sealed class AnimationStage
{
    /// <summary>Up to this distance from the eye, the bones of a figure are laid out in every frame; up to twice as far in every second one.</summary>
    private const float Near = 20;

    private const int Seldom = 4;

    private readonly Roll figures = new();
    private readonly Action<Component, float> advance;
    private long turn;

    public AnimationStage() => advance = (figure, seconds) => Advance((Animator)figure, seconds);

    /// <summary>From where the player looks at the world; without it all figures count as near.</summary>
    public Vector3? Eye { get; set; }

    public void Advance(float seconds)
    {
        turn++;
        figures.Call(advance, seconds);
    }

    internal void Join(Animator figure) => figures.Add(figure);

    internal void Leave(Animator figure) => figures.Remove(figure);

    private void Advance(Animator figure, float seconds)
    {
        var away = Eye is { } eye ? Vector3.Distance(eye, figure.Transform.Position) : 0;
        var every = Math.Clamp((int)(away / Near) + 1, 1, Seldom);
        figure.Advance(seconds, layOut: (turn + figure.Number) % every == 0);
    }
}
