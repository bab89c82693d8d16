using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The base of the messages by which somebody in the park says that the player has done a job of a little game with him.</summary>
public abstract class MinigameJobMessage(object sender, Vector3 worldPos, GameEntity entity) : MessageBase(sender)
{
    public Vector3 WorldPos => worldPos;

    /// <summary>Whom it concerns. He may be gone by now.</summary>
    public GameEntity Entity => entity;
}
