using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>The player has placed something.</summary>
public sealed class GameEntityBuiltMessage(object sender, GameEntity gameEntity) : GameEntityMessage(sender, gameEntity);
