/*
 * Times lookups and moves in a park of 50 by 50 ground tiles, each with a smaller object on it.
 * Setup builds the entities through Add, which gives them publishers on the same bus as the
 * manager. The benchmarks then query one fixed cell or move the last object added.
 */
using BenchmarkDotNet.Attributes;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;

namespace Halvorn.Benchmarks;

/// <summary>Finds and moves entities in a park of 5,000.</summary>
[ShortRunJob, MemoryDiagnoser]
public class EntityBenchmarks
{
    private readonly MessageBus bus = new();
    /// <summary>
    /// Column 30, row 20 of the grid, so i = 1030: a tile and an object both begin at this cell,
    /// and EntityAtCell can rely on a first element.
    /// </summary>
    private readonly Cell cell = Cell.GetCell(120, 80);
    private SilentEntityManager manager = null!;
    private GameEntity walker = null!;

    [GlobalSetup]
    public void FillPark()
    {
        manager = new SilentEntityManager(bus);
        for (var i = 0; i < 2500; i++)
        {
            Add(SilentEntityManager.LAYER_GROUND, i % 50 * 4, i / 50 * 4, 4);
            // Overwritten in each round, so the walker ends up as the object of i = 2499, at (196,
            // 196).
            walker = Add(SilentEntityManager.LAYER_GAME_OBJECT, i % 50 * 4, i / 50 * 4, 2);
        }
    }

    [Benchmark]
    public GameEntity EntityAtCell() => manager.GetEntitiesAt(cell)[0];

    [Benchmark]
    public GameEntity? GroundAtCell() => manager.GetGroundEntity(cell);

    [Benchmark]
    public int ObjectsAtCell()
    {
        var count = 0;
        foreach (var _ in manager.GetNonGroundEntitiesAt(cell, ignoreAgents: true)) count++;
        return count;
    }

    [Benchmark]
    public void MoveByOneCellAndBack()
    {
        walker.Spatial.Move(1, 0);
        // Moving back lets each call start from the same cell.
        walker.Spatial.Move(-1, 0);
    }

    private GameEntity Add(string layer, int x, int y, int size)
    {
        var entity = new GameEntity { Renderer = new SpriteRenderModule { Layer = layer } };
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(x, y, new CellSet(0, 0, size, size));
        entity.AddModule(new SpatialStatePublisherModule(bus));
        manager.AddEntity(entity);
        return entity;
    }
}
