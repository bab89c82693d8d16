/*
 * Checks that the manager finds entities by cell, kind and layer, keeps up when they move, and
 * tells the bus of those who come and go. Create builds an entity with a place, a layer and
 * perhaps a kind; Add also hands it to the manager. Entities and manager share one bus. Removing
 * an entity, or disposing of its manager, disposes of the entity too.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;

namespace Halvorn.Tests.Core.Entities;

public sealed class EntityManagerTests
{
    private readonly MessageBus bus = new();
    private readonly EntityManager manager;

    public EntityManagerTests() => manager = new(bus);

    [Fact]
    public void Entities_are_found_by_cell_kind_and_layer()
    {
        // The ground covers 0,0 to 3,3, the lion 1,1 and 2,1. The visitor stands in the middle of
        // 2,1 but occupies no cell.
        var ground = Add(SilentEntityManager.LAYER_GROUND, 0, 0, 4, 4);
        var lion = Add(SilentEntityManager.LAYER_GAME_OBJECT, 1, 1, 2, 1, Kind.Animals);
        var shop = Add(SilentEntityManager.LAYER_GAME_OBJECT, 2, 2, 1, 1, Kind.Buildings);
        var visitor = AddAgent(2, 1);

        Assert.Equal([ground, lion, shop, visitor], manager.GetEntities());
        Assert.Equal([ground, lion], manager.GetEntitiesAt(At(2, 1)));
        // GetEntitiesAt goes by occupied cells and misses the visitor; this finds it too, unless
        // agents are to be ignored.
        Assert.Equal([lion, visitor], manager.GetNonGroundEntitiesAt(At(2, 1), ignoreAgents: false));
        Assert.Equal([lion], manager.GetNonGroundEntitiesAt(At(2, 1), ignoreAgents: true));
        Assert.Equal([lion], manager.GetNonGroundEntitiesAtOfTypes(At(2, 1), Kind.Buildings, Kind.Animals));
        Assert.Equal([ground], manager.GetLayerEntitiesAt(At(2, 1), SilentEntityManager.LAYER_GROUND));
        Assert.Same(ground, manager.GetGroundEntity(At(0, 0)));
        // Ground is found by its anchor alone: 1,1 is covered by it, yet gives null.
        Assert.Null(manager.GetGroundEntity(At(1, 1)));
        // The order is that of the kinds asked for, not that of adding.
        Assert.Equal([shop, lion], manager.GetEntitiesOfTypes(Kind.Buildings, Kind.Animals));
        // An entity added without a kind is Unknown; one the manager never got, as below, gives
        // null.
        Assert.Equal((Kind.Animals, Kind.Unknown), (manager.GetGameEntityType(lion), manager.GetGameEntityType(ground)));

        Assert.Empty(manager.GetEntitiesAt(At(50, 50)));
        Assert.Empty(manager.GetEntitiesOfRendererLayer("nothing"));
        Assert.Empty(manager.GetEntitiesOfTypes());
        Assert.Null(manager.GetGameEntityType(new GameEntity()));
    }

    [Fact]
    public void Two_grounds_on_one_anchor_are_an_error()
    {
        Add(SilentEntityManager.LAYER_GROUND, 0, 0, 1, 1);
        Add(SilentEntityManager.LAYER_GROUND, 0, 0, 1, 1);
        // Adding the second is accepted; only the question for the one ground fails.
        Assert.Throws<InvalidOperationException>(() => manager.GetGroundEntity(At(0, 0)));
    }

    [Fact]
    public void An_entity_that_moves_turns_or_grows_is_found_where_it_is()
    {
        var lion = Add(SilentEntityManager.LAYER_GAME_OBJECT, 0, 0, 2, 1, Kind.Animals);
        var tiger = Add(SilentEntityManager.LAYER_GAME_OBJECT, 5, 5, 1, 1, Kind.Animals);

        // Each check also names cells just left, as an entity may still be listed at its old ones.
        lion.Spatial.Move(10, 0);
        AssertCovers(lion, "10,0 11,0", "0,0 1,0");
        lion.Spatial.Rotation = 90;
        AssertCovers(lion, "10,0 10,1", "11,0");
        lion.Spatial.AddGlobalOccupiedCells(new CellSet(11, 0, 1, 1));
        AssertCovers(lion, "10,0 10,1 11,0", "0,0");
        // A silent move is not passed on: the manager still finds the lion at its old cells, not
        // at 20,20.
        lion.Spatial.SilentMoveTo(20, 20);
        AssertCovers(lion, "10,0 10,1 11,0", "20,20");

        Assert.Equal([lion, tiger], manager.GetEntities());
        // Its moves have put the lion behind the tiger in the list of its kind, while the list of
        // all keeps the order of adding.
        Assert.Equal([tiger, lion], manager.GetEntitiesOfType(Kind.Animals));
    }

    [Fact]
    public void Everyone_hears_of_a_batch_while_it_is_in_the_park()
    {
        // The counts are taken while the message is being handled. Those added can already be
        // found then, and those leaving still belong to the manager and are not yet disposed, so a
        // listener may still use them.
        var heard = new List<string>();
        bus.Subscribe<EntitiesAddedMessage>(message =>
            heard.Add($"{message.Entities.Count(manager.GetEntities().Contains)} added to {message.Layer}"));
        bus.Subscribe<EntitiesRemovedMessage>(message =>
            heard.Add($"{message.Entities.Count(entity => entity.EntityManager == manager && !entity.Disposed)} leave"));

        GameEntity[] batch = [Create("GameObject", 0, 0, 1, 1), Create("GameObject", 1, 0, 1, 1)];
        manager.AddEntities(batch, "GameObject");
        manager.RemoveEntities(manager.GetEntities());
        // An empty batch is announced as well.
        manager.AddEntities([], "Path");
        Assert.Equal(["2 added to GameObject", "2 leave", "0 added to Path"], heard);
        Assert.Empty(manager.GetEntities());
        Assert.Empty(manager.GetEntitiesAt(At(0, 0)));
        Assert.All(batch, entity => Assert.True(entity.Disposed));
    }

    [Fact]
    public void Another_park_is_silent_and_keeps_to_itself()
    {
        bus.Subscribe<EntitiesAddedMessage>(_ => Assert.Fail("It should be silent."));
        var other = new SilentEntityManager(bus);
        var guest = Create("GameObject", 0, 0, 1, 1);
        other.AddEntity(guest);
        // Adding it again must not list it twice.
        other.AddEntity(guest);
        // Both managers share the bus, but only the one that has the guest may take note of its
        // move.
        guest.Spatial.Move(3, 0);
        Assert.Empty(manager.GetEntitiesAt(At(3, 0)));
        Assert.Equal([guest], other.GetEntitiesAt(At(3, 0)));
        Assert.Equal([guest], other.GetEntities());

        other.Dispose();
        Assert.True(guest.Disposed);
        // Disposing ends the entities but does not empty the list.
        Assert.Equal([guest], other.GetEntities());
    }

    private GameEntity Add(string layer, int x, int y, int width, int height, Kind? kind = null)
    {
        var entity = Create(layer, x, y, width, height, kind);
        manager.AddEntity(entity);
        return entity;
    }

    /// <summary>
    /// Replaces the place made by Create with a simple one without cells, in the middle of the
    /// given cell: 2,1 becomes 2.5,1.5.
    /// </summary>
    private GameEntity AddAgent(int x, int y)
    {
        var agent = Create(SilentEntityManager.LAYER_AGENT, 0, 0, 0, 0);
        agent.Spatial = new SimpleSpatialModule(agent);
        agent.Spatial.Init(x + 0.5f, y + 0.5f, new CellSet(0, 0, 0, 0));
        manager.AddEntity(agent);
        return agent;
    }

    /// <summary>
    /// The cells are given from 0,0 and moved by x and y. Without a kind the entity gets no
    /// Kind.Module.
    /// </summary>
    private GameEntity Create(string layer, int x, int y, int width, int height, Kind? kind = null)
    {
        var entity = new GameEntity { Renderer = new SpriteRenderModule { Layer = layer } };
        entity.Spatial = new SpatialModule(entity);
        entity.Spatial.Init(x, y, new CellSet(0, 0, width, height));
        entity.AddModule(new SpatialStatePublisherModule(bus));
        if (kind is not null) entity.AddModule(new Kind.Module(kind));
        return entity;
    }

    private void AssertCovers(GameEntity entity, string cells, string others)
    {
        Assert.All(Cells(cells), cell => Assert.Contains(entity, manager.GetEntitiesAt(cell)));
        Assert.All(Cells(others), cell => Assert.DoesNotContain(entity, manager.GetEntitiesAt(cell)));
    }

    private static IEnumerable<Cell> Cells(string cells) =>
        cells.Split(' ').Select(cell => At(int.Parse(cell.Split(',')[0]), int.Parse(cell.Split(',')[1])));

    private static Cell At(int x, int y) => Cell.GetCell(x, y);
}
