using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Tells the parts of a model what the entity is like.</summary>
public interface IVisualGameEntityBinding
{
    bool HasStateFlag(string flag);

    GameEntity? Entity { get; }
}
