/*
 * Keeps one list in joining order and three indexes beside it, by cell, type name and layer. Add
 * files an entity in all of them and records in an Entry where it went; Remove and the message
 * handlers work from that record, not from the entity's present state. Rotation, move and
 * deformation messages lead to OnCellsChanged, which refiles the cells. The indexes must change
 * together, since removal looks up the recorded keys without checking that they exist.
 */
using System.Collections;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Lists;
using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>
/// Entities in the order in which they joined, found by cell, kind and layer. It hears on the bus when they change their cells.
/// </summary>
public sealed class EntityCollection : ICollection<GameEntity>, IDisposable
{
    private const string UnknownType = "unknown";

    private readonly List<GameEntity> entities = [];
    /// <summary>
    /// Decides membership: Contains, Remove and the message handler ask here, which spares a search
    /// through the list.
    /// </summary>
    private readonly Dictionary<GameEntity, Entry> entries = [];
    private readonly Dictionary<Cell, List<GameEntity>> byCell = [];
    private readonly Dictionary<string, OrderedSet<GameEntity>> byType = [];
    private readonly Dictionary<string, HashSet<GameEntity>> byLayer = [];
    private readonly MessageSubscriptionToken[] subscriptionTokens;
    private bool disposed;

    public EntityCollection(IMessageBus messageBus) => subscriptionTokens =
    [
        messageBus.Subscribe<EntityRotatedMessage>(message => OnCellsChanged(message.Entity)),
        messageBus.Subscribe<EntityMovedMessage>(message => OnCellsChanged(message.Entity)),
        messageBus.Subscribe<EntityDeformedMessage>(message => OnCellsChanged(message.Entity)),
    ];

    public int Count => entities.Count;
    public bool IsReadOnly => false;

    /// <summary>Needs a place and a look. An entity that is here already changes nothing.</summary>
    public void Add(GameEntity entity)
    {
        if (Contains(entity)) return;
        // Type and layer are read once, on joining. A later change of either on the entity does
        // not refile it.
        var type = entity.GetModule<ITemplateNameProviderModule>()?.GameEntityType.TypeString ?? UnknownType;
        var entry = new Entry(type, entity.Renderer.Layer);
        Cover(entity, entry);
        entries.Add(entity, entry);
        entities.Add(entity);
        SetOf(byType, type).Add(entity);
        SetOf(byLayer, entry.Layer).Add(entity);
    }

    public bool Remove(GameEntity entity)
    {
        if (!entries.Remove(entity, out var entry)) return false;
        Uncover(entity, entry);
        entities.Remove(entity);
        byType[entry.Type].Remove(entity);
        byLayer[entry.Layer].Remove(entity);
        return true;
    }

    public bool Contains(GameEntity entity) => entries.ContainsKey(entity);

    public void Clear()
    {
        // Walks a copy, because Remove takes entities out of the list being cleared.
        foreach (var entity in entities.ToArray()) Remove(entity);
    }

    /// <summary>
    /// Hands out the index's own list, not a copy, so a caller that moves or removes entities while
    /// looping over it must copy it first.
    /// </summary>
    public IReadOnlyList<GameEntity> GetEntitiesOccupying(Cell cell) => byCell.TryGetValue(cell, out var found) ? found : [];

    public IReadOnlyCollection<GameEntity> GetEntitiesOfRendererLayer(string layer) =>
        byLayer.TryGetValue(layer, out var found) ? found : [];

    /// <summary>Those that have changed their cells come last.</summary>
    public IReadOnlyCollection<GameEntity> GetEntitiesOfTypeName(GameEntityType type) =>
        byType.TryGetValue(type.TypeString, out var found) ? found : [];

    /// <summary>
    /// Null means the entity is not here; one that joined without a type name gives the type made
    /// from "unknown".
    /// </summary>
    public GameEntityType? GetTypeOfEntity(GameEntity entity) =>
        entries.TryGetValue(entity, out var entry) ? (GameEntityType)entry.Type : null;

    public void CopyTo(GameEntity[] array, int arrayIndex) => entities.CopyTo(array, arrayIndex);

    public List<GameEntity>.Enumerator GetEnumerator() => entities.GetEnumerator();
    IEnumerator<GameEntity> IEnumerable<GameEntity>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Disposes the entities too. They can still be found.</summary>
    public void Dispose()
    {
        if (disposed) return;
        foreach (var token in subscriptionTokens) token.Dispose();
        foreach (var entity in entities.ToArray()) entity.Dispose();
        disposed = true;
    }

    /// <summary>
    /// The entry still holds the old cells when the message arrives. An entity going from cells A
    /// and B to B and C leaves A and B, then joins B and C, so in B it now stands behind the
    /// others. Its place in the joining order stays.
    /// </summary>
    private void OnCellsChanged(GameEntity entity)
    {
        if (!entries.TryGetValue(entity, out var entry)) return;
        Uncover(entity, entry);
        Cover(entity, entry);
        byType[entry.Type].MoveToEnd(entity);
    }

    private void Cover(GameEntity entity, Entry entry)
    {
        foreach (var cell in entity.Spatial.OccupiedCells)
        {
            entry.Cells.Add(cell);
            if (!byCell.TryGetValue(cell, out var here)) byCell.Add(cell, here = []);
            here.Add(entity);
        }
    }

    private void Uncover(GameEntity entity, Entry entry)
    {
        // The lookup can't miss, as Cover made a list for each recorded cell and emptied lists
        // stay in the dictionary.
        foreach (var cell in entry.Cells) byCell[cell].Remove(entity);
        entry.Cells.Clear();
    }

    private static TSet SetOf<TSet>(Dictionary<string, TSet> sets, string name) where TSet : new()
    {
        if (!sets.TryGetValue(name, out var set)) sets.Add(name, set = new());
        return set;
    }

    /// <summary>Under what an entity was filed, so that it is found there again whatever became of it.</summary>
    private sealed class Entry(string type, string layer)
    {
        public string Type => type;
        public string Layer => layer;
        public List<Cell> Cells { get; } = [];
    }
}
