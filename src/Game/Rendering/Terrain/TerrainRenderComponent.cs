using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Houses;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>Shows the land of the park: what the player owns is tended, the rest is wild. All other grounds lie on it.</summary>
public sealed class TerrainRenderComponent : GroundRenderComponent
{
    /// <summary>How far the land is known beyond what can be bought, in cells. Farther away it goes on as it is there.</summary>
    private const int Outskirts = 24;

    private ITerrainManager terrain = null!;
    private IExtensionManager extensions = null!;
    private Ground? ground;
    private float islands;

    protected override GroundLayer Layer => GroundLayer.Land;

    protected override void Init()
    {
        base.Init();
        terrain = ServiceLocator.GetService<ITerrainManager>();
        extensions = ServiceLocator.GetService<IExtensionManager>();
        ListenTo<TerrainChangedMessage>(message => SetDirty(message.Cells));
        ListenTo<SettingsChangedMessage>(message => Clear(message.Settings));
    }

    protected override void SubScribeEntities() { }

    /// <summary>Each park has a ground of its own size.</summary>
    protected override void Resume()
    {
        base.Resume();
        ground?.Object.Destroy();
        islands = ParkHeights.Islands;
        var bounds = extensions.GetAccessibleBounds();
        var sheet = Object.Create("Ground");
        sheet.Transform.Position = new Vector3(0, 0, -Outskirts);
        ground = sheet.Add(new Ground(bounds.X2 + Outskirts, bounds.Y2 + 2 * Outskirts, MaterialAt(0, -Outskirts)!));
        Clear(ServiceLocator.GetService<ISettingsManager>().Settings);
    }

    protected override GroundKind? MaterialAt(int x, int y)
    {
        var land = terrain.GetTerrainAt(x, y);
        if (land.TerrainDefinition is null or { Invisible: true }) land = terrain.GetBaseTerrain();
        if (land.TerrainDefinition is not { } definition) return null;
        if (Materials.Of(definition, land.Is3DTerrain ? islands : definition.YOffset) is not { } material) return null;
        if (extensions.IsPositionUnlocked(x, y)) return material.Kind;
        return material.Outside is { } outside && !IsInHouse(x, y) ? outside : material.Wild;
    }

    private bool IsInHouse(int x, int y) => (extensions.GetExtensionAt(x, y) ?? extensions.GetExtensionAt(x, y + House.Foyer)) is not null;

    private void Clear(ISettings settings) => World.System<RenderStage>().ClearWater = settings.MoreTransparentWater ? 1 : 0;
}
