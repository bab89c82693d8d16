using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Stands pillars at the corners of paths that lead over the sea.</summary>
public sealed class SupportRenderComponent : ParkCellsComponent
{
    /// <summary>How far from the corner of its cell a pillar stands, along both sides.</summary>
    private const float Inset = 0.1f;

    private static readonly (int X, int Y)[] Corners = [(-1, -1), (1, -1), (1, 1), (-1, 1)];

    private readonly Dictionary<Cell, SceneObject> pillars = [];
    private ITerrainManager terrain = null!;

    /// <summary>The model of a pillar.</summary>
    public string PillarTemplate { get; set; } = "";

    protected override void Init()
    {
        terrain = ServiceLocator.GetService<ITerrainManager>();
        ListenTo<TerrainChangedMessage>(message => SetDirty(message.Cells));
        base.Init();
    }

    protected override bool Concerns(GameEntity entity) => ParkType == ParkType.Ocean && GroundRenderComponent.IsPath(entity);

    protected override void DrawAll(Ground ground)
    {
        foreach (var pillar in pillars.Values) pillar.Destroy();
        pillars.Clear();
        if (ParkType != ParkType.Ocean) return;
        foreach (var tile in Instances.Current.EntityManager.GetEntitiesOfRendererLayer(SilentEntityManager.LAYER_GROUND))
        foreach (var cell in tile.Spatial.OccupiedCells)
            HandleSupports(cell);
    }

    /// <summary>A tile makes and takes the corners of those beside it too.</summary>
    protected override void Draw(Ground ground, Cell cell)
    {
        if (ParkType != ParkType.Ocean) return;
        for (var i = 0; i < 9; i++) HandleSupports(Cell.GetCell(cell.X + i % 3 - 1, cell.Y + i / 3 - 1));
    }

    private void HandleSupports(Cell cell)
    {
        var place = PillarAt(cell);
        if (pillars.TryGetValue(cell, out var old))
        {
            if (old.Transform.Position == place) return;
            pillars.Remove(cell);
            old.Destroy();
        }
        if (place is null) return;
        var pillar = pillars[cell] = Object.Create(PillarTemplate);
        pillar.Transform.Position = place.Value;
        var renderer = pillar.Add<ModelRenderer>();
        World.System<ModelStore>().Load(PillarTemplate).WhenPressed(World, mesh =>
        {
            if (renderer.Exists()) renderer.Mesh = mesh;
        });
    }

    /// <summary>At an outer corner the path ends on both sides, at an inner one only across the corner.</summary>
    private Vector3? PillarAt(Cell cell)
    {
        if (!cell.InPark() || !IsPaved(0, 0) || terrain.GetTerrainAt(cell.X, cell.Y).Is3DTerrain) return null;
        foreach (var (x, y) in Corners)
            if (IsPaved(x, 0) ? IsPaved(0, y) && !IsPaved(x, y) : !IsPaved(0, y))
                return new Vector3(cell.X + 0.5f + x * (0.5f - Inset), ParkHeights.Paths, cell.Y + 0.5f + y * (0.5f - Inset));
        return null;

        bool IsPaved(int x, int y) => SeenAt(Cell.GetCell(cell.X + x, cell.Y + y)) is not null;
    }
}
