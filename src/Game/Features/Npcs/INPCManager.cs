using Halvorn.Core.Entities;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Knows the characters that the player has.</summary>
public interface INPCManager
{
    /// <summary>The park has as many of them as it can show.</summary>
    bool CapReached { get; }

    /// <param name="entity">A guest who is in the park on the screen now.</param>
    /// <param name="addToOwn">He is new among the player's own.</param>
    void AddNPC(GameEntity entity, bool addToOwn);
}
