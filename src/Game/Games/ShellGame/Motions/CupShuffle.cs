/*
 * Swaps two cups by running moves and zooms side by side in one sequence. Both cups move for 0.75
 * seconds, and the caller is told once all of it is done.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Games.ShellGame.Motions;

/// <summary>Lets two cups change places: one passes in front and looks larger, the other one behind.</summary>
public static class CupShuffle
{
    /// <summary>
    /// The first zoom ends at 0.375 seconds; the way back runs from 0.65 to 1.025, so it outlasts
    /// the move by 0.275 seconds.
    /// </summary>
    private const float MoveTime = 0.75f, ScaleTime = MoveTime * 0.5f, ScaleBackAt = 0.65f, Nearer = 1.2f, Farther = 0.8f;

    public static Sequence ShuffleTween(Element behind, Element inFront, Action completed)
    {
        (behind.Object.Index, inFront.Object.Index) = (0, int.MaxValue);
        var tweens = behind.World.System<Tweens>();
        // Both places are read before anything moves, so each cup heads for where the other one
        // stood.
        var (one, other) = (behind.Position, inFront.Position);
        var sequence = new Sequence(tweens);
        Move(behind, one, other);
        Move(inFront, other, one);
        Scale(behind, 1, Farther, 0);
        Scale(inFront, 1, Nearer, 0);
        Scale(behind, Farther, 1, ScaleBackAt);
        Scale(inFront, Nearer, 1, ScaleBackAt);
        return sequence.OnDone(completed);

        void Move(Element cup, Vector2 from, Vector2 to) => sequence.Insert(
            0, tweens.Start(cup, MoveTime, share => cup.Position = Vector2.Lerp(from, to, share)).Ease(Easing.InOutSine));

        void Scale(Element cup, float from, float to, float at) =>
            sequence.Insert(at, tweens.Start(cup, from, to, ScaleTime, size => cup.Zoom = size).Ease(Easing.InOutSine));
    }
}
