namespace Halvorn.Core.Entities.Modules;

/// <summary>How an entity looks.</summary>
public interface IRenderModule
{
    string SpriteName { get; set; }

    /// <summary>The layer by which managers group entities; <see cref="SilentEntityManager"/> has the names.</summary>
    string Layer { get; set; }

    /// <summary>The name of the look that it has at present; none for the plain one.</summary>
    string? State { get; set; }

    bool HasState(string state);

    GameEntity Owner { get; set; }

    /// <summary>There is something to see.</summary>
    bool VisualizationLoaded { get; }
}
