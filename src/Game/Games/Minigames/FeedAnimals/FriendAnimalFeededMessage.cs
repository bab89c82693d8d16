/*
 * Sent by FeedFriendAnimalModule.Feed, it tells FeedFriendAnimalsGame which animal to satisfy and
 * count as one job.
 */
using System.Numerics;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>A hungry animal has been fed.</summary>
public sealed class FriendAnimalFeededMessage(object sender, Vector3 worldPos, GameEntity animal)
    : MinigameJobMessage(sender, worldPos, animal)
{
    public GameEntity Animal => Entity;
}
