using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>The park on the screen, as it looks to an entity that wants a place in it.</summary>
/// <param name="placed">It isn't in its own way.</param>
/// <param name="within">Nor is the enclosure that it goes into.</param>
public sealed class ParkSite(GameEntity placed, GameEntity? within = null) : ISite
{
    private readonly IInstanceManager instances = ServiceLocator.GetService<IInstanceManager>();
    private readonly IExtensionManager extensions = ServiceLocator.GetService<IExtensionManager>();
    private readonly ITerrainManager terrain = ServiceLocator.GetService<ITerrainManager>();

    public bool IsUnlocked(int x, int y) => extensions.IsPositionUnlocked(x, y);

    public bool IsWater(int x, int y) => terrain.IsCellWater(x, y);

    public Occupants OccupantsAt(int x, int y)
    {
        // Debris may lie anywhere on land that was just bought, until the server has said where.
        var occupants = BuyExtensionRequest.IsAwaited(x, y) ? Occupants.Thing : Occupants.None;
        var here = instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y));
        for (var i = 0; i < here.Count; i++)
            if (here[i] != placed && here[i] != within) occupants |= KindOf(here[i]);
        return occupants;
    }

    /// <summary>Animals are in nobody's way.</summary>
    private Occupants KindOf(GameEntity other)
    {
        if (other.Renderer.Layer == SilentEntityManager.LAYER_GROUND)
            return other.Renderer.SpriteName == placed.Renderer.SpriteName ? Occupants.Path | Occupants.SamePath : Occupants.Path;

        var type = other.GetModule<ITemplateNameProviderModule>()?.GameEntityType;
        if (type == GameEntityTypeZaz.ANIMALS) return Occupants.None;
        if (type == GameEntityTypeZaz.WASTE) return Occupants.Litter;
        if (type == GameEntityTypeZaz.ENCLOSURE_OBJECTS || type == GameEntityTypeZaz.ENCLOSURE_DECO) return Occupants.Furnishing;

        return other.Renderer.Layer == SilentEntityManager.LAYER_GAME_OBJECT ? Occupants.Thing : Occupants.People;
    }
}
