using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>Lets the advisor stroll through the player's own parks.</summary>
public interface IHintsManager
{
    /// <summary>None before the first park.</summary>
    GameEntity? Advisor3D { get; }
}
