using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Knows the characters that the player has.</summary>
public interface INPCManager
{
    /// <summary>The park has as many of them as it can show.</summary>
    bool CapReached { get; }
}
