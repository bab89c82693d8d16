using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>How high things are drawn in the park on the screen. Models, pins, effects and the pointer all ask here.</summary>
public static class ParkHeights
{
    /// <summary>The floors of enclosures. Indoors they stand on plinths.</summary>
    public static float EnclosureFloor => Park.EnclosureGroundHeight();

    /// <summary>Paths. At sea they are jetties.</summary>
    public static float Paths => Park.GroundHeightOffset();

    /// <summary>Land that rises out of the sea.</summary>
    public static float Islands => Park.ObjectHeightOffset();

    private static Ground? Ground => World.Current.System<RenderStage>().Ground;

    private static ParkType Park => ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ShownType;

    /// <summary>What one stands on at a place: land, path, the floor of an enclosure or the bed of a pond.</summary>
    public static float GroundAt(Vector3 place) => Ground?.HeightAt(place.X, place.Z) ?? 0;

    /// <summary>The surface of the pond, the sea or the tank at a place; none where one stands dry.</summary>
    public static float? WaterAt(Vector3 place) => Ground?.WaterAt(place.X, place.Z);

    /// <summary>A place, moved up or down onto the water or else the ground.</summary>
    public static Vector3 OnSurface(Vector3 place) => place with { Y = WaterAt(place) ?? GroundAt(place) };

    /// <summary>Where a ray meets the ground or the plinth of an enclosure; none if it looks away.</summary>
    public static Vector3? Under(Ray ray) => Ground is { } ground ? ground.Hit(ray) : ray.Ground();

    /// <summary>
    /// The level of an entity. What belongs into an enclosure is as high as its floor wherever it is, so that it doesn't jump while it is
    /// carried there. The enclosure itself stands on the land.
    /// </summary>
    public static float Of(GameEntity entity)
    {
        if (entity.GetModule<IEnclosureObjectModule>() is { StandsOnFloor: true }) return EnclosureFloor;
        if (!Park.Supports3DTerrain() || entity.HasModule<EnclosureDataProvider>()) return 0;
        if (entity.Renderer.Layer == SilentEntityManager.LAYER_AGENT || IsPaved(entity)) return Paths;
        return ServiceLocator.GetService<ITerrainManager>().AreCells3DTerrain(entity.Spatial.OccupiedCells) ? Islands : 0;
    }

    private static bool IsPaved(GameEntity entity) =>
        entity.EntityManager?.GetEntitiesAt(entity.Spatial.Cell).Any(GroundRenderComponent.IsPath) == true;
}
