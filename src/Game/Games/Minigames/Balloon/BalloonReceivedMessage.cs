/*
 * Reports a served child as one finished job, which BalloonGame counts through its subscription in
 * CountJobs.
 */
using System.Numerics;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>A child has got a balloon.</summary>
public sealed class BalloonReceivedMessage(object sender, Vector3 worldPos, GameEntity child) : MinigameJobMessage(sender, worldPos, child)
{
    public GameEntity Child => Entity;
}
