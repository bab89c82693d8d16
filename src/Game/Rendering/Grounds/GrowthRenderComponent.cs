/*
 * Grows plants on cells where nothing stands, one at most on each. Draw clears a cell and plants
 * it anew if PlantFor names a model, and DrawAll does so for the whole ground. Everything that
 * looks random comes from Luck, which depends only on the cell and a question number, so redrawing
 * a cell gives the same plant again.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>
/// Lets grass, flowers and trees grow wherever nothing stands, the same each time. They are no part of the park: they give way to whatever
/// is built, and come back.
/// </summary>
public sealed class GrowthRenderComponent : ParkCellsComponent
{
    /// <summary>How much denser the wood is where no park can ever be.</summary>
    private const float Depth = 2.5f;

    /// <summary>
    /// Holds what grows on each cell, so that Draw and DrawAll can destroy it before they plant
    /// again.
    /// </summary>
    private readonly Dictionary<Cell, SceneObject> plants = [];
    private ITerrainManager terrain = null!;
    private IExtensionManager extensions = null!;
    private GroundMaterialRepository materials = null!;

    protected override void Init()
    {
        terrain = ServiceLocator.GetService<ITerrainManager>();
        extensions = ServiceLocator.GetService<IExtensionManager>();
        materials = ServiceLocator.GetService<GroundMaterialRepository>();
        ListenTo<TerrainChangedMessage>(message => SetDirty(message.Cells));
        base.Init();
    }

    /// <summary>
    /// Agents and animals don't count, so plants neither vanish nor are redrawn when these pass.
    /// IsFree asks the same question.
    /// </summary>
    protected override bool Concerns(GameEntity entity) =>
        entity.Renderer.Layer != SilentEntityManager.LAYER_AGENT && !entity.HasModule<AnimalDataProvider>();

    protected override void DrawAll(Ground ground)
    {
        foreach (var plant in plants.Values) plant.Destroy();
        plants.Clear();
        var (left, front) = ((int)ground.Origin.X, (int)ground.Origin.Y);
        for (var x = 0; x < ground.Width; x++)
        for (var y = 0; y < ground.Depth; y++)
            Draw(ground, Cell.GetCell(left + x, front + y));
    }

    protected override void Draw(Ground ground, Cell cell)
    {
        // The old plant goes first, so each early return below leaves the cell bare.
        if (plants.Remove(cell, out var old)) old.Destroy();
        if (PlantFor(cell) is not { } model) return;
        var place = new Vector3(cell.X + Luck(cell, 1), 0, cell.Y + Luck(cell, 2));
        // Asked at the shifted place rather than at the corner of the cell. Ground below zero gets
        // no plant.
        if (ground.HeightAt(place.X, place.Z) < 0) return;

        var plant = plants[cell] = Object.Create(model);
        (plant.Transform.Position, plant.Transform.Yaw) = (place, 360 * Luck(cell, 3));
        plant.Transform.LocalScale = new Vector3(0.9f + 0.4f * Luck(cell, 4));
        var renderer = plant.Add(new ModelRenderer { Tint = new Vector3(0.9f + 0.2f * Luck(cell, 5)) });
        // The plant may be destroyed before its mesh is ready, hence the check in the callback.
        World.System<ModelStore>().Load(model, Plants.Bush).WhenPressed(World, mesh =>
        {
            if (renderer.Exists()) renderer.Mesh = mesh;
        });
    }

    private string? PlantFor(Cell cell)
    {
        // Locked land is wild: there the eight cells around have to be free as well, while on
        // unlocked land the cell itself is enough.
        var wild = !extensions.IsPositionUnlocked(cell.X, cell.Y);
        // Trees need room: of four cells, one can have them.
        if (wild && (cell.X % 2 != 0 || cell.Y % 2 != 0) || !IsFree(cell, wild ? 1 : 0)) return null;
        if (terrain.GetTerrainAt(cell.X, cell.Y).TerrainDefinition is not { } definition || materials.Find(definition.MaterialId) is not { } material)
            return null;
        // The shares are taken off the draw in turn, and the first to bring it below zero wins:
        // with shares of 0.1 and 0.2, a draw of 0.25 falls to 0.15 and then to -0.05, so the
        // second model grows. Beyond the accessible bounds the draw is made smaller first, 0.6
        // becoming 0.24, so more cells get a plant.
        var draw = Luck(cell, 0) / (wild && !extensions.GetAccessibleBounds().Contains(cell) ? Depth : 1);
        foreach (var (model, share) in wild ? material.WildPlants : material.Plants)
            if ((draw -= share) < 0) return model;
        return null;
    }

    private bool IsFree(Cell cell, int around)
    {
        for (var x = cell.X - around; x <= cell.X + around; x++)
        for (var y = cell.Y - around; y <= cell.Y + around; y++)
        {
            var here = Instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y));
            for (var i = 0; i < here.Count; i++)
                if (Concerns(here[i])) return false;
        }
        return true;
    }

    /// <summary>From 0 to 1, always the same for a cell and a question, and never alike for neighbours.</summary>
    private static float Luck(Cell cell, uint question)
    {
        // Question 0 picks the model, 1 and 2 the place, 3 the turn, 4 the size and 5 the tint. A
        // new use needs a number of its own, or it would vary in step with one of these.
        var mixed = (uint)cell.X * 0x9E3779B1 ^ (uint)cell.Y * 0x85EBCA77 ^ question * 0xC2B2AE3D;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6D;
        mixed = (mixed ^ mixed >> 12) * 0x297A2D39;
        return (mixed ^ mixed >> 15) / (float)uint.MaxValue;
    }
}
