/*
 * Starts one routine when the popup is initialised. It creates a rocket after each gap and gives
 * every rocket its own routine to remove it, so that waiting for one doesn't hold up the next.
 * With 0.4 seconds between rockets and 1.6 seconds of life, about four are there at once.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.LevelUps;

/// <summary>Celebrates a friendship that has reached a new level, with a firework around it.</summary>
public sealed class FriendLevelUpNotification : AbstractNotification<FriendLevelUpNotificationData>
{
    private const float Gap = 0.4f, BurstTime = 1.6f;

    /// <summary>On which side of the popup each rocket bursts.</summary>
    private static readonly Vector2[] Sides = [new(-1, -1), new(1, 1), new(-1, 1), new(1, -1), new(1, 1), new(-1, 1), new(-1, -1), new(1, 1), new(-1, 1)];

    public Template Firework = null!;

    protected override void LateInit()
    {
        base.LateInit();
        StartRoutine(Burst());
    }

    private IEnumerator Burst()
    {
        foreach (var side in Sides)
        {
            yield return Wait.Seconds(Gap);
            var rocket = Firework.Create(Object);
            // The side gives only the signs: (-1, 1) with draws of 300 and 150 puts the rocket at
            // (-300, 150).
            rocket.Transform.LocalPosition = new(side.X * Dice.Shared.Next(200, 600), side.Y * Dice.Shared.Next(100, 300), 0);
            StartRoutine(Fade(rocket));
        }
    }

    private static IEnumerator Fade(Engine.Scene.SceneObject rocket)
    {
        yield return Wait.Seconds(BurstTime);
        rocket.Destroy();
    }
}
