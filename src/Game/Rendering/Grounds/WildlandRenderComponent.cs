/*
 * Grows trees on land that isn't unlocked, at most one for every four cells. Draw removes the tree
 * of a cell, checks whether the cell may have one, lets Choose pick a model by the shares of the
 * material there, and then places it. The base class calls it for changed cells, and DrawAll calls
 * it for the whole ground after removing all trees.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>
/// Lets trees grow on land that the player doesn't own, the same each time. They are no part of the park: they give way to whatever comes.
/// </summary>
public sealed class WildlandRenderComponent : ParkCellsComponent
{
    /// <summary>How much denser the wood is where no park can ever be.</summary>
    private const float Depth = 2.5f;

    /// <summary>How many cells around the sign on land for sale stay open.</summary>
    private const float Glade = 4.5f;

    /// <summary>
    /// Each tree is kept under its cell rather than its shifted place, so that Draw finds it again.
    /// </summary>
    private readonly Dictionary<Cell, SceneObject> trees = [];
    private ITerrainManager terrain = null!;
    private IExtensionManager extensions = null!;
    private GroundMaterialRepository materials = null!;

    protected override void Init()
    {
        // Concerns asks the extensions for each entity message, so the services are set before
        // base.Init subscribes to those.
        terrain = ServiceLocator.GetService<ITerrainManager>();
        extensions = ServiceLocator.GetService<IExtensionManager>();
        materials = ServiceLocator.GetService<GroundMaterialRepository>();
        ListenTo<TerrainChangedMessage>(message => SetDirty(message.Cells));
        base.Init();
    }

    /// <summary>
    /// Only entities whose own cell is on locked land mark cells as dirty here; agents never do.
    /// </summary>
    protected override bool Concerns(GameEntity entity) =>
        entity.Renderer.Layer != SilentEntityManager.LAYER_AGENT
        && !extensions.IsPositionUnlocked(entity.Spatial.Cell.X, entity.Spatial.Cell.Y);

    protected override void DrawAll(Ground ground)
    {
        foreach (var tree in trees.Values) tree.Destroy();
        trees.Clear();
        var (left, front) = ((int)ground.Origin.X, (int)ground.Origin.Y);
        for (var x = left; x < left + ground.Width; x++)
        for (var y = front; y < front + ground.Depth; y++)
            Draw(ground, Cell.GetCell(x, y));
    }

    protected override void Draw(Ground ground, Cell cell)
    {
        // Removed before any check, so a cell that may no longer have a tree ends up empty.
        if (trees.Remove(cell, out var old)) old.Destroy();
        // They need room: of four cells, one can have a tree.
        if (cell.X % 2 != 0 || cell.Y % 2 != 0 || extensions.IsPositionUnlocked(cell.X, cell.Y) || !IsFree(cell)) return;
        // The draws are taken in a fixed order: model, x, z, turn, size, tint. Another draw in
        // between would shift those after it and change how the trees look.
        var chance = new CellChance(cell.X, cell.Y);
        if (Choose(cell, chance.Next()) is not { } model) return;
        var place = new Vector3(cell.X + chance.Next(), 0, cell.Y + chance.Next());
        // The height is taken where the tree will stand, after the shift within the cell; below
        // zero nothing grows.
        place.Y = ParkHeights.GroundAt(place);
        if (place.Y < 0 || HidesSign(cell)) return;

        var tree = trees[cell] = Object.Create(model);
        (tree.Transform.Position, tree.Transform.Yaw) = (place, 360 * chance.Next());
        tree.Transform.LocalScale = new Vector3(0.9f + 0.4f * chance.Next());
        var renderer = tree.Add(new ModelRenderer { Tint = new Vector3(0.9f + 0.2f * chance.Next()) });
        // A tree can be gone by the time its mesh is ready, so the callback asks whether the
        // renderer still exists.
        World.System<ModelStore>().Load(model).WhenPressed(World, mesh =>
        {
            if (renderer.Exists()) renderer.Mesh = mesh;
        });
    }

    private string? Choose(Cell cell, float chance)
    {
        if (terrain.GetTerrainAt(cell.X, cell.Y).TerrainDefinition is not { } definition) return null;
        if (materials.Find(definition.MaterialId) is not { } material) return null;
        // Dividing the chance makes each share count 2.5 times. With a share of 0.04, a chance of
        // 0.09 leaves 0.05 within the bounds and no tree; beyond them it becomes 0.036, falls
        // below zero and gives one.
        if (!extensions.GetAccessibleBounds().Contains(cell)) chance /= Depth;
        // Each model takes its share off what is left, so the shares add up, and what remains
        // above their sum is bare land.
        foreach (var (model, share) in material.Trees)
            if ((chance -= share) < 0) return model;
        return null;
    }

    /// <summary>
    /// Applies only to cells that belong to an extension. With its middle at height 0, a cell 3
    /// away along both axes is at about 4.24 and stays open, while one at 4 and 3 is at 5 and may
    /// have a tree.
    /// </summary>
    private bool HidesSign(Cell cell) =>
        extensions.GetExtensionAt(cell.X, cell.Y) is { } land && Vector3.Distance(land.Middle, new(cell.X, 0, cell.Y)) < Glade;

    private bool IsFree(Cell cell)
    {
        // Looks at the cell and its eight neighbours; a single entity on any of them keeps the
        // tree away.
        for (var x = cell.X - 1; x <= cell.X + 1; x++)
        for (var y = cell.Y - 1; y <= cell.Y + 1; y++)
            if (Instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y)).Count > 0) return false;
        return true;
    }
}
