/*
 * Published by AnimalCatchModule.Catch, it counts as one job of CatchAnimalsGame and names the
 * animal to strike from ToFind.
 */
using System.Numerics;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Games.Minigames.CatchAnimals;

/// <summary>A runaway has been caught.</summary>
public sealed class AnimalCatchedMessage(object sender, Vector3 worldPos, GameEntity animal) : MinigameJobMessage(sender, worldPos, animal)
{
    public GameEntity Animal => Entity;
}
