using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Tells which entity a scene object shows.</summary>
public class GameEntityComponent : Component
{
    public virtual GameEntity GameEntity { get; set; } = null!;
}
