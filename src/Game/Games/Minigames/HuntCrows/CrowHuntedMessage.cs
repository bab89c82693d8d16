using System.Numerics;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Games.Minigames.HuntCrows;

/// <summary>A crow has been chased away.</summary>
public sealed class CrowHuntedMessage(object sender, Vector3 worldPos, GameEntity crow) : MinigameJobMessage(sender, worldPos, crow)
{
    public GameEntity Crow => Entity;
}
